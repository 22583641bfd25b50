import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { useUserInterestBookByBookQuery } from '#/api/graphql/followed-titles';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { MagicBook } from '#/models/book/magic-book';
import { removeHiddenQueries } from '#/store/forget-queries';
import { useInterestContentsStatus } from '../data/interest/useInterestContentsStatus';
import type { BookPageProps } from '../page-props';

interface Options {
  book: MagicBook;
  /** Number of followers in the store's last count, which may or may not include this user. */
  interestCount: number;
  screenName: string;
}

/**
 * Adds one to the shown number of followers or subtracts one. Even after many presses it stays within one of the
 * store's count.
 */
const moveCount = (shown: number, counted: number, isFollowing: boolean): number =>
  Math.min(Math.max(shown + (isFollowing ? 1 : -1), counted - 1), counted + 1);

type Follow = Pick<
  BookPageProps,
  'interestBookStatus' | 'interestCount' | 'isLoadingInterestStatus' | 'onPressInterestContents' | 'onPressNotification'
>;

/** Returns whether the user follows the title and its new episodes, the press handlers for both, and the number of followers. */
export function useFollow({ book: { bookId, isUseSeries, serial }, interestCount, screenName }: Options): Follow {
  const client = useQueryClient();
  const status = useInterestContentsStatus({ bookId, isUseSeries, serialId: serial?.serialId });
  const { interestBookStatus, isLoadingInterestStatus, onPressInterestContents, onPressNotification } = status;
  const { isNotificationOn, isUserInterestBook } = interestBookStatus;
  const [shownCount, setShownCount] = useState(interestCount);

  useEffect(
    () => () => removeHiddenQueries(client, { queryKey: useUserInterestBookByBookQuery.getKey({ bookId }), exact: true }),
    [bookId, client],
  );

  return {
    interestBookStatus: { isNotificationOn, isUserInterestBook },
    isLoadingInterestStatus,
    interestCount: shownCount,
    onPressInterestContents: useStableCallback(async isFollowing => {
      Analytics.logEvent(screenName, 'select', 'interest', { itemId: bookId, value: isFollowing });
      const hasChanged = await onPressInterestContents(isFollowing);
      if (hasChanged) setShownCount(shown => moveCount(shown, interestCount, isFollowing));
      return hasChanged;
    }),
    onPressNotification: useStableCallback(isOn => {
      Analytics.logEvent(screenName, 'select', 'notification', { itemId: bookId, value: isOn });
      return onPressNotification(isOn);
    }),
  };
}
