import { useEffect, useRef } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { useIsAppBecomeActiveState } from '#/context/useIsAppBecomeActiveState';
import { useStableCallback } from '#/hooks/useStableCallback';

interface Options {
  /** Whether the list is in front. */
  isCurrent: boolean;
  screenName: string;
  target: 'interest' | 'recent_read';
}

/** Records each time that the user comes to the list, but not the way back from its own sheets and edit screen. */
export function useLogListView({ isCurrent, screenName, target }: Options) {
  const isBackFromOwnScreen = useRef(false);
  const logView = () => Analytics.logEvent(screenName, 'view', target);
  const noteShown = useStableCallback(() => {
    if (!isCurrent) return;
    if (!isBackFromOwnScreen.current) logView();
    isBackFromOwnScreen.current = false;
  });
  useEffect(() => noteShown(), [isCurrent, noteShown]);
  const isAppBackInFront = useIsAppBecomeActiveState();
  const noteAppShown = useStableCallback(() => {
    if (isAppBackInFront && isCurrent) logView();
  });
  useEffect(() => noteAppShown(), [isAppBackInFront, noteAppShown]);

  return {
    logView,
    /** Must be called before one of the list's own screens opens. */
    noteOwnScreen: () => {
      isBackFromOwnScreen.current = true;
    },
  };
}
