import { useEffect } from 'react';
import { isIos } from '#/bridges/platform';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { VizeDezoz } from '#/ui/theme/colours';
import { useColorScheme } from '#/ui/theme/useColorScheme';

/** Only Android darkens web pages; on iOS they stay white. */
const PAGE = { light: VizeDezoz.bgBase.light, dark: VizeDezoz.white.dark };

/**
 * Colours the status bar like what is below it: the app's header, or else the top of the page, which is black for those who
 * don't subscribe.
 */
export function useSelectColours(isFocused: boolean, isSubscribing: boolean, hasHeader: boolean) {
  const scheme = useColorScheme();
  const page = isIos() ? PAGE : VizeDezoz.bgBase;
  const pageTop = isSubscribing ? page : VizeDezoz.black;
  const top = hasHeader ? VizeDezoz.bgBase : pageTop;
  const isBright = scheme === 'light' || (isIos() && !hasHeader);
  const style = isBright && top !== VizeDezoz.black ? 'dark' : 'light';
  const colour = top[scheme];

  useEffect(() => {
    if (!isFocused) return;
    const frame = requestAnimationFrame(() => ScreenBridge.setStatusBarStyle(style, colour));
    return () => cancelAnimationFrame(frame);
  }, [isFocused, style, colour]);

  return { page, top };
}
