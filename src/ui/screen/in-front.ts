import type { ViewProps } from 'react-native';

/**
 * For the outermost view of what lies over a screen: VoiceOver stays in it, and its gesture for "back" leaves it. Other
 * screen readers know by the window, or by the screens below, which the navigator hides from them.
 */
export const inFront = (leave: () => void) => ({ accessibilityViewIsModal: true, onAccessibilityEscape: leave }) satisfies ViewProps;
