import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { EmitterSubscription } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { UserProperty } from '#/analytics/user-property';
import { AdultVerificationStatus } from '#/api/graphql/enums';
import { AccountBridge } from '#/bridges/AccountBridge';
import type { HostUser } from '#/bridges/host-contract';
import { fire } from '#/bridges/host-module';
import { useIsAppBecomeActiveState } from '#/context/useIsAppBecomeActiveState';
import { useStableCallback } from '#/hooks/useStableCallback';
import { forgetUser } from '#/models/account/forget-user';
import { useUpdateNotificationUnreadCount } from '#/models/account/notification-count';
import { useLazyLoadMe } from '#/models/account/useLazyLoadMe';
import { useResetInterestContents } from '#/models/library/followed-titles/useResetInterestContents';
import { useResetRecentRead } from '#/models/library/recently-read/useResetRecentRead';
import { initialAccountState } from '#/store/slices';
import { useSlice } from '#/store/useQuerySelector';

/** Merges the server's profile of the signed-in user into the `Account` slice. */
function useRefreshProfile() {
  const account = useSlice('Account');
  const { refetchMe } = useLazyLoadMe();
  return async () => {
    const { socialAccountStatus: linksBefore } = account.read();
    const { data, isSuccess } = await refetchMe();
    if (!isSuccess || !data) return;
    const { user } = account.read();
    // Somebody signed in behind the app's back: their profile is asked for again once the host has told of them.
    if (user !== undefined && user?.idx !== data.user.idx) return;
    const { adultVerification, ...profile } = data;
    const adultVerificationStatus = adultVerification?.status;
    const isVerifiedAdult = adultVerificationStatus === AdultVerificationStatus.Verified;
    void Analytics.setUserProperty(UserProperty.IS_VERIFIED_ADULT, String(isVerifiedAdult));
    account.write(current => {
      // A link that was made or taken back while the profile loaded is newer than the answer.
      const { socialAccountStatus } = current.socialAccountStatus === linksBefore ? profile : current;
      // An equal answer keeps its identity, and the flags are asked for with each new record of the user.
      return { ...current, ...profile, adultVerificationStatus, socialAccountStatus, user: { ...profile.user } };
    });
  };
}

/** Keeps the app's picture of the account in step with the host, which owns the sign-in. */
export function useUpdateUser() {
  const client = useQueryClient();
  const account = useSlice('Account');
  const { write: setUnreadCount } = useSlice('NotificationUnreadCount');
  const refreshProfile = useRefreshProfile();
  const updateUnreadCount = useUpdateNotificationUnreadCount();
  const { resetInterestContentsData } = useResetInterestContents();
  const { resetRecentHomeData } = useResetRecentRead();

  const isBack = useIsAppBecomeActiveState();
  const refreshOnReturn = useStableCallback(() => fire(refreshProfile()));
  useEffect(() => {
    if (isBack) refreshOnReturn();
  }, [isBack, refreshOnReturn]);

  const followChange = (user: HostUser | null | undefined, isUserChanged: boolean) => {
    const last = account.read().user;
    // Before anything is asked for the new user: an answer to the last one, or to nobody, must not count as the new one's.
    if (!user || !last || isUserChanged) {
      account.write({ ...initialAccountState, user: user ?? null });
      // The phone may say again what is known, and open pages load anew only after a change.
      if (last === undefined || last?.idx !== user?.idx) forgetUser(client);
      setUnreadCount(0);
      resetRecentHomeData();
      resetInterestContentsData();
    } else {
      account.write(current => ({ ...current, user }));
    }
    fire(updateUnreadCount());
    if (user) fire(refreshProfile());
    fire(AccountBridge.getFeatureFlagId().then(Analytics.setFfid));
  };

  return async () => {
    let hasChanged = false;
    listenToAccount((user, isUserChanged) => {
      hasChanged = true;
      if (user) Analytics.setUserId(String(user.idx));
      // Redrawing every screen must not disturb the closing of the login.
      requestIdleCallback(() => followChange(user, isUserChanged), { timeout: 1000 });
    });

    const user = await AccountBridge.getUser();
    // Somebody else signed in, or out, before the answer came.
    if (hasChanged) return;
    if (user) Analytics.setUserId(String(user.idx));
    account.write(current => ({ ...current, user: user ?? null }));
    if (user) {
      fire(refreshProfile());
      fire(updateUnreadCount());
    }
  };
}

let subscription: EmitterSubscription | undefined;

/** For the life of the process. A root that is drawn anew takes over from the one before. */
function listenToAccount(listener: Parameters<typeof AccountBridge.addListener>[0]) {
  subscription?.remove();
  subscription = AccountBridge.addListener(listener);
}
