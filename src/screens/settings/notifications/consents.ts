import type { MarketingAgreement } from '#/api/marketing-agreement';
import type { ToastType } from '#/ui/toast/contents';

/** Keys of the consents' rows in `MarketingPushSettingMenu`. */
export type Consent = 'BenefitAlarm' | 'NightAlarm' | 'EmailAlarm';

export const CONSENT_FIELDS = {
  BenefitAlarm: 'isAppPushEnabled',
  NightAlarm: 'isNightAppPushEnabled',
  EmailAlarm: 'isEmailEnabled',
} as const satisfies Record<Consent, keyof MarketingAgreement>;

/** Night pushes are benefit pushes too: agreeing to night pushes turns on both, and refusing benefit pushes turns off both. */
export function withConsent(agreement: MarketingAgreement, consent: Consent, isGiven: boolean): MarketingAgreement {
  const { isAppPushEnabled, isNightAppPushEnabled } = agreement;
  if (consent === 'EmailAlarm') return { ...agreement, isEmailEnabled: isGiven };
  if (consent === 'NightAlarm') return { ...agreement, isNightAppPushEnabled: isGiven, isAppPushEnabled: isGiven || isAppPushEnabled };
  return { ...agreement, isAppPushEnabled: isGiven, isNightAppPushEnabled: isGiven && isNightAppPushEnabled };
}

/** Returns the toast for a change, which may have changed the other push consent too. */
export function getConsentToast(before: MarketingAgreement, consent: Consent, isGiven: boolean) {
  if (isGiven && consent === 'NightAlarm' && !before.isAppPushEnabled) return 'EnableNightWithBenefitAlarm';
  if (!isGiven && consent === 'BenefitAlarm' && before.isNightAppPushEnabled) return 'DisableBenefitWithNightAlarm';
  return `${isGiven ? 'Enable' : 'Disable'}${consent}` satisfies ToastType;
}
