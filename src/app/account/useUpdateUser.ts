import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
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
import { useVisit } from '#/store/late-answers';
import { initialAccountState } from '#/store/slices';
import { useSlice } from '#/store/useQuerySelector';
import { onNetworkReturn } from '#/ui/network-error/on-network-return';

function useRefreshProfile() {
  const account = useSlice('Account');
  const { data: lastLoaded, refetchMe } = useLazyLoadMe();
  const hasFailed = useRef(false);

  const keep = (loaded: NonNullable<typeof lastLoaded>, linksBefore: Record<string, string>) => {
    const { user } = account.read();
    // The profile is ignored until its user's sign-in is handled, which loads it again.
    if (user !== undefined && user?.idx !== loaded.user.idx) return;
    // The host has failed to tell who is signed in.
    if (AccountBridge.userIdx === undefined) AccountBridge.userIdx = loaded.user.idx;
    const { adultVerification, ...profile } = loaded;
    const adultVerificationStatus = adultVerification?.status;
    const isVerifiedAdult = adultVerificationStatus === AdultVerificationStatus.Verified;
    void Analytics.setUserProperty(UserProperty.IS_VERIFIED_ADULT, String(isVerifiedAdult));
    account.write(current => {
      // Social accounts linked or unlinked while the profile loaded are newer than the response.
      const { socialAccountStatus } = current.socialAccountStatus === linksBefore ? profile : current;
      // `user` must always be a new object, since that makes the app request the feature flags again.
      return { ...current, ...profile, adultVerificationStatus, socialAccountStatus, user: { ...profile.user } };
    });
  };

  // If the last load failed here, takes the profile that another screen loads later.
  const catchUp = useStableCallback(() => {
    if (!lastLoaded || !hasFailed.current) return;
    hasFailed.current = false;
    keep(lastLoaded, account.read().socialAccountStatus);
  });
  useEffect(() => catchUp(), [lastLoaded, catchUp]);

  return async () => {
    const { socialAccountStatus: linksBefore } = account.read();
    const { data, isSuccess } = await refetchMe();
    hasFailed.current = !isSuccess;
    if (isSuccess && data) keep(data, linksBefore);
  };
}

/** Keeps the `Account` slice in step with the host, which handles sign-in. */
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
  useEffect(() => onNetworkReturn(refreshOnReturn), [refreshOnReturn]);

  const followChange = (user: HostUser | null | undefined, isUserChanged: boolean) => {
    const last = account.read().user;
    // The account is reset before any new request, so that no late response counts as the new user's.
    if (!user || !last || isUserChanged) {
      account.write({ ...initialAccountState, user: user ?? null });
      // The host may report the same user again, but open pages must reload only after a change.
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

  const visit = useVisit();
  return async () => {
    const isMounted = visit.follow();
    let hasChanged = false;
    listenToAccount((user, isUserChanged) => {
      hasChanged = true;
      if (user) Analytics.setUserId(String(user.idx));
      // Rendering every screen again at once would disturb the closing of the login.
      requestIdleCallback(() => followChange(user, isUserChanged), { timeout: 1000 });
    });

    const loadUserData = () => {
      fire(refreshProfile());
      fire(updateUnreadCount());
    };
    const user = await AccountBridge.getUser().catch((error: unknown) => {
      // The store may still know who is signed in.
      if (isMounted()) loadUserData();
      throw error;
    });
    // If the user has changed since the request, the response is outdated. A closed app has emptied its cache.
    if (hasChanged || !isMounted()) return;
    if (user) Analytics.setUserId(String(user.idx));
    account.write(current => ({ ...current, user: user ?? null }));
    if (user) loadUserData();
  };
}

let subscription: EmitterSubscription | undefined;

/** Keeps one account listener for the life of the process. A remounted root replaces it. */
function listenToAccount(listener: Parameters<typeof AccountBridge.addListener>[0]) {
  subscription?.remove();
  subscription = AccountBridge.addListener(listener);
}
