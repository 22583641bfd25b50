/*
 * Frames my page as a tab screen, with a title bar that has no back button. The error boundary
 * encloses only the body, so the bar stays if the body fails to render.
 */
import { useScreenName } from '#/context/route';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { TabBarName } from '#/models/store-home/genres';
import { FatalErrorBoundary } from '#/ui/errors/FatalErrorBoundary';
import { TAB_BAR_HEIGHT } from '#/ui/layout/sizes';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { useNotifyRenderFinishedEffect, useNotifyRenderStarted } from '#/ui/screen/render-time';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { MyPageBody } from './MyPageBody';

/** The my-page tab. */
export function ZeDare() {
  const screenName = useScreenName();
  const { bottom } = useSafeAreaInsets();
  useNotifyRenderStarted(screenName);
  useNotifyRenderFinishedEffect({ key: screenName });
  // The toast has to clear the tab bar: with a bottom inset of 34 it sits 34 + 6 = 40 above
  // `TAB_BAR_HEIGHT`.
  return (
    <ScreenFrame statusBarColor="transparent" toastPosition={{ bottom: TAB_BAR_HEIGHT + bottom + 6 }}>
      <NavigationBar title={TabBarName.ZeDare} isBackButtonVisible={false} />
      <FatalErrorBoundary screenName={screenName}>
        <MyPageBody screenName={screenName} />
      </FatalErrorBoundary>
    </ScreenFrame>
  );
}
