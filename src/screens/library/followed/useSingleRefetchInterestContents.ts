import { useEffect } from 'react';
import { type InterestBookChange, LibraryBridge } from '#/bridges/LibraryBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import { applyChange } from '#/models/library/followed-titles/changes';
import { useChangeFollowedTitles } from './useChangeFollowedTitles';

/** Updates the list when another screen follows, unfollows or reads a title. */
export function useSingleRefetchInterestContents({ refetchLibraryFilter }: { refetchLibraryFilter: () => Promise<unknown> }): void {
  const changeList = useChangeFollowedTitles();
  const follow = useStableCallback((change: InterestBookChange) => {
    changeList((pages, variables) => applyChange(pages, variables, change));
    // The filter holds the number of titles, and so whether there are any.
    void refetchLibraryFilter();
  });
  useEffect(() => LibraryBridge.addLastModifiedInterestBookListener('interestContents', change => follow(change)), [follow]);
}
