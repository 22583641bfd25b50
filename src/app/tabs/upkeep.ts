/*
 * Holds background work for the tab shell, as hooks that render nothing. They open routes for
 * unusual links, refresh the unread count and renew a followed title after its book closes. Each
 * effect returns the function that ends its subscription, so nothing keeps listening after the
 * shell unmounts.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { followedTitleAnswer, UserInterestBookByBookDocument } from '#/api/graphql/followed-titles';
import { fetcher } from '#/api/GraphQLApi';
import type { ClosedBook } from '#/bridges/host-contract';
import { fire } from '#/bridges/host-module';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { push } from '#/context/navigate';
import { useIsAppBecomeActiveState } from '#/context/useIsAppBecomeActiveState';
import { useStableCallback } from '#/hooks/useStableCallback';
import { DeeplinkFallback, type OpenRoute } from '#/links/DeeplinkFallback';
import { useUpdateNotificationUnreadCount } from '#/models/account/notification-count';
import { followUser } from '#/store/late-answers';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { onNetworkReturn } from '#/ui/network-error/on-network-return';

/** Opens the routes of links that bypass the linking table. */
export function useDeeplinkFallback(): void {
  const navigation = useNavigation();
  useEffect(() => {
    const open: OpenRoute = (name, params) => {
      // Hidden before the push, so that the new screen doesn't open beneath the modal.
      ModalHandler.hideModal();
      push(navigation, name, params);
    };
    return DeeplinkFallback.addFallback(open);
  }, [navigation]);
}

export function useSilentlyUpdateNotificationUnreadCount(): void {
  const updateUnreadCount = useUpdateNotificationUnreadCount();
  // One stable function serves three occasions: the first mount, the return of the network and the
  // return of the app to the foreground.
  const update = useStableCallback(() => fire(updateUnreadCount()));
  const isBack = useIsAppBecomeActiveState();
  useEffect(() => update(), [update]);
  useEffect(() => onNetworkReturn(update), [update]);
  useEffect(() => {
    // The effect runs when the flag changes either way, and the guard skips the change to false.
    if (isBack) update();
  }, [isBack, update]);
}

async function renewFollowedTitle({ id, isUseSeries, seriesId }: ClosedBook): Promise<void> {
  // Must be taken before the request. If the account changes while the answer is on its way, the
  // answer belongs to the former user and is dropped.
  const isSameUser = followUser();
  const load = fetcher(UserInterestBookByBookDocument, { bookId: id }, followedTitleAnswer);
  const { userInterestBookByBook: interestBook } = await load();
  if (!isSameUser()) return;
  LibraryBridge.updateLastModifiedInterestBook({ bookId: id, interestBook, isUseSeries, seriesId });
}

/** Updates a followed title when its book closes, since reading moves the title to the top of its list. */
export function useUpdateLastModifiedInterestBook(): void {
  useEffect(() => LibraryBridge.addBookCloseEventListener(book => fire(renewFollowedTitle(book))), []);
}
