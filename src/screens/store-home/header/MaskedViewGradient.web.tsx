import { View, type ViewStyle } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { GENRE_HOME_TAB_SUBTAB_MASKED_VIEW_WIDTH as FADE_WIDTH } from '#/ui/layout/sizes';
import { FADE_STEPS, type FadeProps } from './fade';

/** Uses `maskImage`, since browsers can't mask with a view. */
export function MaskedViewGradient({ children, height, isFading, visibleWidth }: FadeProps) {
  const { width } = useWindowInfo();
  const stops = FADE_STEPS.map((opacity, index) => {
    const place = visibleWidth - FADE_WIDTH + (FADE_WIDTH * index) / (FADE_STEPS.length - 1);
    return `rgba(0, 0, 0, ${opacity}) ${place}px`;
  });
  const mask = { maskImage: isFading ? `linear-gradient(90deg, ${stops.join()})` : 'none' } as ViewStyle;
  return <View style={[{ height, width }, mask]}>{children}</View>;
}
