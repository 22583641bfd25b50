/*
 * Collects the figures of my page and decides when to fetch them again. `reload` covers what
 * belongs to the user; `renew` adds the app's features and settings. Focus and a change of user
 * run `renew`, while a return of the app or the network runs only `reload`.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { AccountBridge } from '#/bridges/AccountBridge';
import { fire } from '#/bridges/host-module';
import { useLoadCartItemCount } from '#/cart/useLoadCartItemCount';
import { useLoadWishItemCount } from '#/cart/useLoadWishItemCount';
import { useIsAppBecomeActiveState } from '#/context/useIsAppBecomeActiveState';
import { useUpdateAppFeature } from '#/context/useUpdateAppFeature';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useUserIdx } from '#/models/account/useUserIdx';
import { useReadSettings } from '#/models/settings/useReadSettings';
import { onNetworkReturn } from '#/ui/network-error/on-network-return';
import { useLazyLoadChargeSubscription } from './wallet/useLazyLoadChargeSubscription';
import { useLazyLoadWallet } from './wallet/useLazyLoadWallet';
import { useLoadEventsSchedule } from './wallet/useLoadEventsSchedule';

/** The user's data, reloaded on each return to the tab or the app, and when the network returns. */
export function useMyPageData() {
  const userIdx = useUserIdx();
  const isFocused = useIsFocused();
  const isBack = useIsAppBecomeActiveState();
  const updateAppFeature = useUpdateAppFeature();
  const readSettings = useReadSettings();
  const { wallet, refetchWallet } = useLazyLoadWallet();
  const { cartItemCount, refetchCartItemCount } = useLoadCartItemCount();
  const { wishItemCount, refetchWishItemCount } = useLoadWishItemCount();
  const { isDoublePoint, retryEventsSchedule } = useLoadEventsSchedule();
  const { refetchChargeSubscription, ...subscription } = useLazyLoadChargeSubscription();

  const reload = useStableCallback(() => {
    // The effects call this without looking at the login, so this line keeps a logged-out visitor
    // from sending requests for user data.
    if (!userIdx) return;
    void refetchWallet();
    // The counts of the cart and the wish list may already be loading.
    void refetchCartItemCount({ cancelRefetch: false });
    void refetchWishItemCount({ cancelRefetch: false });
    refetchChargeSubscription();
    retryEventsSchedule();
  });
  // The features and settings are renewed even when `reload` stops early for lack of a user.
  const renew = useStableCallback(() => {
    reload();
    fire(updateAppFeature());
    fire(readSettings());
  });

  // The host checks whether the session is still valid.
  useEffect(() => fire(AccountBridge.getUser()), []);
  // `userIdx` is listed although the effect does not read it: a login while the tab is in front
  // must load the new user's figures.
  useEffect(() => {
    if (isFocused) renew();
  }, [isFocused, userIdx, renew]);
  // What `onNetworkReturn` gives back serves as the cleanup, so the listener lasts only while the
  // tab is focused.
  useEffect(() => {
    if (isFocused) return onNetworkReturn(reload);
  }, [isFocused, reload]);
  useEffect(() => {
    if (isBack) reload();
  }, [isBack, reload]);

  return {
    ...subscription,
    cartItemCount,
    isDoublePoint,
    wallet,
    wishItemCount,
    // Fetches the wallet and the subscription but leaves the cart and wish counts alone, as a
    // charge does not alter them.
    reloadAfterCharge() {
      void refetchWallet();
      refetchChargeSubscription();
    },
  };
}
