/*
 * Picks the two gradient colours, transparent to opaque, for the current colour scheme.
 */
import { useColorScheme } from '#/ui/theme/useColorScheme';

/**
 * Both ends share one RGB value, so only the opacity changes along the fade.
 */
const GRADIENTS = {
  light: ['rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 1)'],
  dark: ['rgba(26, 26, 26, 0)', 'rgba(26, 26, 26, 1)'],
} as const;

export const useIntroMoreGradient = () => GRADIENTS[useColorScheme()];
