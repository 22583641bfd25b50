import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { sleep } from '#/base/timing';
import { AccountBridge } from '#/bridges/AccountBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useUserIdx } from '#/models/account/useUserIdx';
import { REFRESHING_TIME_MS } from '#/store/QueryKey';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { useNetworkConnected } from '#/ui/network-error/useNetworkConnected';
import { VizeDezoz } from '#/ui/theme/colours';
import { useAdultGate } from './useAdultGate';
import { useDelegateBookObserver } from './useDelegateBookObserver';
import { useLoadContentsHome } from './useLoadContentsHome';

/** Loads a page's book, and whether the user may see it. The `bookId` of a page never changes. */
export function useContentsHomeData(screenName: string, bookId: string) {
  const navigation = useNavigation();
  const { data, dataUpdatedAt, isBadRequestError, isRefetching, isServiceError, refetch } = useLoadContentsHome(bookId);
  const { isNetworkConnected, retryNetworkCheck } = useNetworkConnected();

  // A modal may outlive its page, and its buttons must not close another screen.
  const leave = () => {
    if (navigation.isFocused()) navigation.goBack();
  };
  const { contentsAvailable, reset } = useAdultGate({
    isAdultsOnly: data?.book.isAdultsOnly,
    loadedAt: dataUpdatedAt,
    onCancel: leave,
    screenName,
  });

  // The record contains the user's coupons, so it reloads for another user.
  const userIdx = useUserIdx();
  useEffect(() => void refetch(), [refetch, userIdx]);

  const shownId = data?.book.bookId ?? bookId;
  const mirrorShownBook = useDelegateBookObserver(bookId, shownId);
  useEffect(() => (shownId === bookId ? undefined : mirrorShownBook()), [bookId, mirrorShownBook, shownId]);

  const reloadAfterLogin = useStableCallback(() => {
    reset();
    void refetch();
  });
  useEffect(() => {
    AccountBridge.setContentsHomeLoginEvent(() => reloadAfterLogin());
    return () => AccountBridge.removeContentsHomeLoginEvent();
  }, [reloadAfterLogin]);

  const showOffline = useStableCallback(() => {
    // Pages below the top one check the connection too.
    if (!navigation.isFocused()) return;
    ModalHandler.addActionButton({ text: '확인', textTheme: VizeDezoz.fillPrimary, onPress: leave }).showModal(ModalType.Offline, {
      onBackdrop: () => false,
      onBackKey: () => false,
    });
  });
  useEffect(() => {
    if (!isNetworkConnected) showOffline();
  }, [isNetworkConnected, showOffline]);

  return {
    bookData: data,
    contentsAvailable,
    isBadRequestError,
    isRefreshing: isRefetching,
    isServiceError,
    onRefresh: async (): Promise<void> => {
      await sleep(REFRESHING_TIME_MS);
      void retryNetworkCheck();
      void refetch();
    },
  };
}
