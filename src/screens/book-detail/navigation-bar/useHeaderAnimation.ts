/*
 * Turns a press into a request, an animation and a tooltip. Both buttons go through the same
 * wrapper, which remembers the screen, takes a lock and handles failures. The status in the props
 * remains the truth: the heart's progress may run ahead of it during a request, and is set back to
 * it if the request fails or is declined.
 */
import { useEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { sleep } from '#/base/timing';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { followScreen } from '#/store/late-answers';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { tellFailure } from '#/ui/network-error/check-network';
import { TooltipType } from '#/ui/tooltip/contents';
import { TooltipHandler } from '#/ui/tooltip/TooltipHandler';
import type { BookPageProps } from '../page-props';
import { useContentsHomeScreenSize } from '../useContentsHomeScreenSize';

export interface InterestProps extends Pick<BookPageProps, 'interestBookStatus' | 'onPressInterestContents' | 'onPressNotification'> {
  /** Whether the page shows one volume of a series. The user then follows the whole series. */
  isSeriesSingleBook: boolean;
}

const FILL_MS = 300;
const RING_MS = 500;
/** Presses closer together than this count as one. */
const PRESS_LOCK_MS = 300;

/** Handles presses on the heart and the bell, and animates both. */
export function useHeaderAnimation({
  interestBookStatus: { isNotificationOn, isUserInterestBook },
  isSeriesSingleBook,
  onPressInterestContents,
  onPressNotification,
}: InterestProps) {
  const isLoggedIn = useIsLoggedIn();
  const { top } = useSafeAreaInsets();
  const windowWidth = useWindowInfo().width;
  const [columnWidth] = useContentsHomeScreenSize();
  const once = useOnceAtATime();

  const shown = isUserInterestBook ? 1 : 0;
  const interestButtonRef = useSharedValue(shown);
  // Rests at 1, the end of the ringing, so the bell is still when the page opens.
  const notificationProgressRef = useSharedValue(1);
  // Jumps to the status without animating. The effect covers changes that come from outside, such
  // as a status that loads later.
  const showStatus = useStableCallback(() => interestButtonRef.set(shown));
  useEffect(showStatus, [shown, showStatus]);

  const showTooltip = (type: TooltipType) => {
    // Places the tooltip's right edge 14 inside the column. With a window of 1000 and a column of
    // 400, right is 614.
    const containerStyle = { right: windowWidth - columnWidth + 14, top: NAVBAR_HEIGHT + top - 4 };
    TooltipHandler.showTooltip(type, { containerStyle });
  };
  const ring = () => {
    // Without this reset, the timing would run from 1 to 1 and nothing would move.
    notificationProgressRef.set(0);
    notificationProgressRef.set(withTiming(1, { duration: RING_MS }));
  };

  const follow = async (isSameScreen: () => boolean) => {
    const isFollowing = !isUserInterestBook;
    // Only logged-in users see the heart move before the request. The wait lets the movement
    // finish, so that a new status can't cut it short.
    if (isLoggedIn) {
      interestButtonRef.set(withTiming(isFollowing ? 1 : 0, { duration: FILL_MS }));
      await sleep(FILL_MS);
    }
    // False means that the wanted state wasn't reached, so the heart goes back and no tooltip
    // appears.
    if (!(await onPressInterestContents(isFollowing))) return showStatus();
    if (isFollowing) ring();
    const name = isFollowing ? 'InterestContentsOn' : 'InterestContentsOff';
    if (isSameScreen()) showTooltip(TooltipType[isSeriesSingleBook ? (`SeriesSingleBook${name}` as const) : name]);
  };

  const notify = async (isSameScreen: () => boolean) => {
    // Nothing was animated before the request, so there is nothing to undo here.
    if (!(await onPressNotification(!isNotificationOn))) return;
    ring();
    if (isSeriesSingleBook && isSameScreen()) showTooltip(TooltipType.SeriesSingleBookNotificationModify);
  };

  const change = (run: (isSameScreen: () => boolean) => Promise<void>) => async () => {
    // Taken at the press, before any wait, so that a late answer shows no tooltip on another
    // screen.
    const isSameScreen = followScreen();
    const attempt = async () => {
      try {
        await run(isSameScreen);
      } catch {
        showStatus();
        await tellFailure();
      }
    };
    // Both buttons share one key, so a follow and a notification change can't overlap. The lock
    // lasts as long as the attempt, but at least 300 ms even if that ends at once.
    await once('change', () => Promise.all([attempt(), sleep(PRESS_LOCK_MS)]));
  };

  return {
    /** Progress of the heart's animation: 0 if the title isn't followed, 1 if it is. */
    interestButtonRef,
    /** Progress of the bell's ringing animation, from 0 to 1. */
    notificationProgressRef,
    onPressAlarmButton: change(isUserInterestBook ? notify : follow),
    onPressInterestButton: change(follow),
  };
}
