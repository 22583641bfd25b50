import { useEffect } from 'react';
import { isIos } from '#/bridges/platform';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { VizeDezoz } from '#/ui/theme/colours';
import { useColorScheme } from '#/ui/theme/useColorScheme';

/** Only Android darkens web pages; on iOS they stay white. */
const PAGE = { light: VizeDezoz.bgBase.light, dark: VizeDezoz.white.dark };

/** Colours the status bar like the top of the page, which is black for those who don't subscribe. */
export function useSelectColours(isFocused: boolean, isSubscribing: boolean) {
  const scheme = useColorScheme();
  const page = isIos() ? PAGE : VizeDezoz.bgBase;
  const top = isSubscribing ? page : VizeDezoz.black;
  const style = isSubscribing && (scheme === 'light' || isIos()) ? 'dark' : 'light';
  const colour = top[scheme];

  useEffect(() => {
    if (!isFocused) return;
    const frame = requestAnimationFrame(() => ScreenBridge.setStatusBarStyle(style, colour));
    return () => cancelAnimationFrame(frame);
  }, [isFocused, style, colour]);

  return { page, top };
}
