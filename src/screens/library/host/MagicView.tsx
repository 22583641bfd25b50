import { useIsFocused } from '@react-navigation/native';
import { type PropsWithChildren, useLayoutEffect, useRef } from 'react';
import { PixelRatio, StyleSheet } from 'react-native';
import { isIos } from '#/bridges/platform';
import { useWindowInfo } from '#/context/WindowInfo';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { LIBRARY_TAB_HEIGHT } from '#/ui/layout/sizes';
import { NeedAuthorization } from '#/ui/login/NeedAuthorization';
import { LazyView, type LazyViewHandle } from '#/ui/pager/LazyView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

const getBarHeight = (isCompactLayout: boolean) =>
  isIos() ? LIBRARY_TAB_HEIGHT : PixelRatio.roundToNearestPixel(LIBRARY_TAB_HEIGHT + (isCompactLayout ? 12 : 20));

interface Props {
  isShown: boolean;
  screenName: string;
}

/**
 * Lays one of the app's lists over the host's library, below its tab bar. The content mounts when first shown. When the
 * user leaves the library, it unmounts if it is hidden or nobody is signed in.
 */
export function MagicView({ children, isShown, screenName }: PropsWithChildren<Props>) {
  const isFocused = useIsFocused();
  const isLoggedIn = useIsLoggedIn();
  const { insets, isCompactLayout } = useWindowInfo();
  const backgroundColor = useThemeColor(VizeDezoz.bgBase);
  const contents = useRef<LazyViewHandle>(null);

  useLayoutEffect(() => {
    if (isFocused && isShown) contents.current?.handleLazyLoad(true);
    else if (!isFocused && !(isShown && isLoggedIn)) contents.current?.handleLazyLoad(false);
  }, [isFocused, isLoggedIn, isShown]);

  const top = getBarHeight(isCompactLayout) + insets.top;
  return (
    <LazyView ref={contents} aria-hidden={!isShown} style={[styles.view, { backgroundColor, top, zIndex: isShown ? 99 : -1 }]}>
      {isLoggedIn ? children : <NeedAuthorization screenName={screenName} />}
    </LazyView>
  );
}

const styles = StyleSheet.create({
  view: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
