import { useEffect, useRef } from 'react';
import { RouteNameEventScreenMap } from '#/analytics/names';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import { ActionSheetHandler, type ActionSheetRequest } from '#/ui/action-sheet/ActionSheetHandler';
import { useThemeConditions } from '#/ui/theme/useColorScheme';

const screenName = RouteNameEventScreenMap.GenreHome;

/** Keeps the status bar legible while the user is on the page, also after an action sheet, which changes the bar. */
export function useTransparentStatusBar(isFocusedSubTab: boolean) {
  const style = useThemeConditions('dark', 'light');
  const hasOpenedSheet = useRef(false);
  const setStatusBar = useStableCallback(() => ScreenBridge.setStatusBarStyle(style, 'transparent'));

  // The status bar isn't reset on leaving, since the next page sets its own style, perhaps for a dark cover.
  useEffect(() => {
    if (isFocusedSubTab) setStatusBar();
  }, [isFocusedSubTab, setStatusBar, style]);

  useEffect(
    () =>
      ActionSheetHandler.addHideListener(screenName, () => {
        if (hasOpenedSheet.current) setStatusBar();
        hasOpenedSheet.current = false;
      }),
    [setStatusBar],
  );

  return {
    setStatusBar,
    showActionSheet(request: Omit<ActionSheetRequest, 'screenName'>) {
      hasOpenedSheet.current = true;
      ActionSheetHandler.showActionSheet({ ...request, screenName });
    },
  };
}
