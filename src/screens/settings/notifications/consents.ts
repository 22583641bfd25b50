import type { MarketingAgreement } from '#/api/marketing-agreement';
import type { ToastType } from '#/ui/toast/contents';

/** By the names of their rows. */
export type Consent = 'BenefitAlarm' | 'NightAlarm' | 'EmailAlarm';

export const CONSENT_FIELDS = {
  BenefitAlarm: 'isAppPushEnabled',
  NightAlarm: 'isNightAppPushEnabled',
  EmailAlarm: 'isEmailEnabled',
} as const satisfies Record<Consent, keyof MarketingAgreement>;

/** Pushes at night are benefit pushes too: who wants them wants both, who refuses the benefits refuses both. */
export function withConsent(agreement: MarketingAgreement, consent: Consent, isGiven: boolean): MarketingAgreement {
  const { isAppPushEnabled, isNightAppPushEnabled } = agreement;
  if (consent === 'EmailAlarm') return { ...agreement, isEmailEnabled: isGiven };
  if (consent === 'NightAlarm') return { ...agreement, isNightAppPushEnabled: isGiven, isAppPushEnabled: isGiven || isAppPushEnabled };
  return { ...agreement, isAppPushEnabled: isGiven, isNightAppPushEnabled: isGiven && isNightAppPushEnabled };
}

/** What confirms a change, which may have taken the other push consent with it. */
export function getConsentToast(before: MarketingAgreement, consent: Consent, isGiven: boolean) {
  if (isGiven && consent === 'NightAlarm' && !before.isAppPushEnabled) return 'EnableNightWithBenefitAlarm';
  if (!isGiven && consent === 'BenefitAlarm' && before.isNightAppPushEnabled) return 'DisableBenefitWithNightAlarm';
  return `${isGiven ? 'Enable' : 'Disable'}${consent}` satisfies ToastType;
}
