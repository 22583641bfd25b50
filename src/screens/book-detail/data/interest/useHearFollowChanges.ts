/*
 * Keeps the cached follow status of an open page in step with changes announced through the
 * library bridge. A change to the page's own title replaces the cached entry, one to another
 * episode of its series only sets the notification switch, and others are ignored.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import {
  type UserInterestBookByBookQuery,
  type UserInterestBookEntry,
  useUserInterestBookByBookQuery,
} from '#/api/graphql/followed-titles';
import { type InterestBookChange, LibraryBridge } from '#/bridges/LibraryBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import { getTargetBookId } from '#/models/library/followed-titles/items';

interface Page {
  bookId: string;
  serialId?: string;
}

/** Updates the page's follow status after a change on any screen. */
export function useHearFollowChanges({ bookId, serialId }: Page): void {
  const client = useQueryClient();
  const follow = useStableCallback((change: InterestBookChange) => {
    const changed = (change.interestBook ?? null) as UserInterestBookEntry | null;
    // Without the Boolean check, two missing series ids would count as equal.
    const isOfSeries = Boolean(serialId) && change.seriesId === serialId;
    // A series is followed as a whole, whichever of its episodes the page was opened with.
    const isOwn = getTargetBookId(change) === bookId || (isOfSeries && change.isUseSeries);
    if (!isOwn && !isOfSeries) return;
    client.setQueryData<UserInterestBookByBookQuery>(useUserInterestBookByBookQuery.getKey({ bookId }), known => {
      if (isOwn) return { userInterestBookByBook: changed };
      const entry = known?.userInterestBookByBook;
      // A muted episode turns a followed page's switch off; a page without an entry stays not
      // followed.
      return entry ? { userInterestBookByBook: { ...entry, isNotificationOn: changed?.isNotificationOn ?? false } } : known;
    });
  });
  // The effect returns what the bridge returns, which React calls as cleanup.
  useEffect(() => LibraryBridge.addLastModifiedInterestBookListener(bookId, change => follow(change)), [bookId, follow]);
}
