/*
 * Lets the user follow a book and switch its notifications, and shows a number of followers that
 * moves with the user's own presses. The status comes from `useInterestContentsStatus`; the number
 * starts at the store's count and is adjusted here once a change is reported, instead of being
 * loaded again.
 */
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
  /** The store's last count of followers, with or without this user. */
  interestCount: number;
  screenName: string;
}

/** Adds or removes one follower, but never moves more than one away from the store's count. */
const moveCount = (shown: number, counted: number, isFollowing: boolean): number =>
  Math.min(Math.max(shown + (isFollowing ? 1 : -1), counted - 1), counted + 1);

type Follow = Pick<
  BookPageProps,
  'interestBookStatus' | 'interestCount' | 'isLoadingInterestStatus' | 'onPressInterestContents' | 'onPressNotification'
>;

export function useFollow({ book: { bookId, isUseSeries, serial }, interestCount, screenName }: Options): Follow {
  const client = useQueryClient();
  const status = useInterestContentsStatus({ bookId, isUseSeries, serialId: serial?.serialId });
  const { interestBookStatus, isLoadingInterestStatus, onPressInterestContents, onPressNotification } = status;
  const { isNotificationOn, isUserInterestBook } = interestBookStatus;
  // `interestCount` is just the starting value. A later one moves the limits used by `moveCount`,
  // but doesn't replace the number shown.
  const [shownCount, setShownCount] = useState(interestCount);

  // The cleanup runs when the page unmounts or its `bookId` changes. `exact` limits it to the
  // follow query of this one book.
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
      // With a store count of 10 the number stays between 9 and 11: following shows 11, and
      // unfollowing returns it to 10. Without a reported change it stays as it is, although the
      // press has been logged.
      if (hasChanged) setShownCount(shown => moveCount(shown, interestCount, isFollowing));
      return hasChanged;
    }),
    onPressNotification: useStableCallback(isOn => {
      Analytics.logEvent(screenName, 'select', 'notification', { itemId: bookId, value: isOn });
      return onPressNotification(isOn);
    }),
  };
}
