import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { Analytics } from '#/analytics/Analytics';
import { getUserAgreement, type MarketingAgreement, updateUserAgreement } from '#/api/marketing-agreement';
import { useUserIdx } from '#/models/account/useUserIdx';
import { MarketingPushSettingMenu } from '#/models/settings/settings-menu';
import { changeLoaded } from '#/store/change-loaded';
import { isSignedInAs } from '#/store/late-answers';
import { QueryKey } from '#/store/QueryKey';
import { MarketingContent } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { type Consent, CONSENT_FIELDS, getConsentToast, withConsent } from './consents';

const ROWS: { consent: Consent; menu: string; logGiven: () => void; logRefused: () => void }[] = [
  {
    consent: 'BenefitAlarm',
    menu: 'benefit_alarm',
    logGiven: () => Analytics.logEnrollMarketingPushAgreement(),
    logRefused: () => Analytics.logUnenrollMarketingPushAgreement(),
  },
  {
    consent: 'NightAlarm',
    menu: 'night_alarm',
    logGiven: () => Analytics.logEnrollNightPushAgreement(),
    logRefused: () => Analytics.logUnenrollNightPushAgreement(),
  },
  {
    consent: 'EmailAlarm',
    menu: 'email_alarm',
    logGiven: () => Analytics.logEnrollEmailAgreement(),
    logRefused: () => Analytics.logUnenrollEmailAgreement(),
  },
];

interface Change {
  /** The user who pressed. A queued update runs with the latest render's function, which may be another user's. */
  userIdx: number | undefined;
  row: (typeof ROWS)[number];
  isGiven: boolean;
  /** The agreement whose row was pressed. */
  shown: MarketingAgreement;
}

function showConsent(before: MarketingAgreement, { consent }: Change['row'], isGiven: boolean) {
  const type = getConsentToast(before, consent, isGiven);
  const date = new Date().toLocaleDateString();
  ToastHandler.showToast(type, { text: `${MarketingContent[type]} (${isGiven ? '동의일' : '거부일'}: ${date})` });
}

/** Returns the user's consents as menu rows, or no rows until they are loaded. */
export function useUserMarketingAgreement(screenName: string) {
  const client = useQueryClient();
  const userIdx = useUserIdx();
  const { data, isFetching, isSuccess } = useQuery({
    queryKey: QueryKey.UserAgreement(userIdx),
    queryFn: async () => (await getUserAgreement())?.data ?? null,
  });
  // Cached consents are not shown, since they may have changed elsewhere.
  const userAgreement = isSuccess && !isFetching ? data : null;

  const { mutate } = useMutation({
    mutationKey: QueryKey.UpdateUserAgreement,
    // Each update sends the whole agreement, so a simultaneous second one would undo the first.
    scope: { id: 'userAgreement' },
    async mutationFn({ userIdx, row, isGiven, shown }: Change) {
      const queryKey = QueryKey.UserAgreement(userIdx);
      const held = client.getQueryData<MarketingAgreement | null>(queryKey);
      if (!held || !isSignedInAs(userIdx)) return;
      const agreement = withConsent(held, row.consent, isGiven);
      await updateUserAgreement(agreement);
      await changeLoaded(client, queryKey, () => agreement);
      if (!isSignedInAs(userIdx)) return;
      Analytics.logEvent(screenName, 'select', 'menu', { menu: row.menu, value: Number(isGiven) });
      if (isGiven) row.logGiven();
      else row.logRefused();
      // The second of two quick presses on a row changes nothing, and shows the same toast as the first.
      showConsent(held[CONSENT_FIELDS[row.consent]] === isGiven ? shown : held, row, isGiven);
    },
  });

  const menuItems = userAgreement
    ? ROWS.map(row => {
        const value = userAgreement[CONSENT_FIELDS[row.consent]];
        const onPress = () => mutate({ userIdx, row, isGiven: !value, shown: userAgreement });
        return { ...MarketingPushSettingMenu.Items[row.consent], value, onPress };
      })
    : [];
  return { menuItems, userAgreement };
}
