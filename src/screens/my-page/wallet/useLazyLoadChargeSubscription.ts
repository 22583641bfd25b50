/*
 * Combines two lazily loaded subscriptions, a feature flag and the platform into the flags that
 * show or hide the automatic charge controls.
 */
import { FlagKey } from '#/api/feature-flags';
import { getBalanceBasedChargeSubscription, getPeriodChargeSubscription } from '#/api/wallet';
import { isIos } from '#/bridges/platform';
import { useFeatureFlag } from '#/context/useFeatureFlag';
import { useUserIdx } from '#/models/account/useUserIdx';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';

/** The user's automatic charges, loaded at each `refetchChargeSubscription`, and which buttons to show for them. */
export function useLazyLoadChargeSubscription() {
  const isEnabled = useFeatureFlag(FlagKey.AppAutoChargeEnabled);
  const userIdx = useUserIdx();
  // With a `gcTime` of 0 the cached answer is dropped as soon as no component uses it, and the
  // user index in the key keeps one user's answer from another.
  const [, period] = useLazyQuery(QueryKey.PeriodChargeSubscription(userIdx), getPeriodChargeSubscription, { gcTime: 0 });
  const [, balance] = useLazyQuery(QueryKey.BalanceBasedChargeSubscription(userIdx), getBalanceBasedChargeSubscription, { gcTime: 0 });

  const hasPeriodSubscription = Boolean(period.data?.subscription);
  // A cancelled subscription still comes back as data, so `canceledAt` must be empty too.
  const hasBalanceBasedSubscription = Boolean(balance.data && !balance.data.canceledAt);
  const hasSubscription = hasPeriodSubscription || hasBalanceBasedSubscription;
  // With the feature on, iOS without a subscription gets both the button and the settings. Other
  // platforms get neither until a subscription exists. An existing one leaves just the settings,
  // whatever the platform.
  return {
    hasBalanceBasedSubscription,
    hasPeriodSubscription,
    showAutoChargeButton: isEnabled && isIos() && !hasSubscription,
    showAutoChargeSettings: isEnabled && (isIos() || hasSubscription),
    refetchChargeSubscription() {
      void period.refetch();
      void balance.refetch();
    },
  };
}
