/*
 * Checks the rules that tie the marketing consents together, and the toast that tells the user
 * about each change. Every case starts from three flags and one pressed row, and the same press
 * goes through both functions.
 */
import { expect, test } from 'vitest';
import { type Consent, CONSENT_FIELDS, getConsentToast, withConsent } from './consents';

/** Consents to benefit pushes, night pushes and e-mails. */
type Flags = [0 | 1, 0 | 1, 0 | 1];

const CASES: [before: Flags, pressed: Consent, after: Flags, toast: string][] = [
  [[0, 0, 0], 'BenefitAlarm', [1, 0, 0], 'EnableBenefitAlarm'],
  [[0, 1, 0], 'BenefitAlarm', [1, 1, 0], 'EnableBenefitAlarm'],
  [[1, 0, 1], 'BenefitAlarm', [0, 0, 1], 'DisableBenefitAlarm'],
  [[1, 1, 1], 'BenefitAlarm', [0, 0, 1], 'DisableBenefitWithNightAlarm'],
  [[0, 0, 0], 'NightAlarm', [1, 1, 0], 'EnableNightWithBenefitAlarm'],
  [[1, 0, 0], 'NightAlarm', [1, 1, 0], 'EnableNightAlarm'],
  [[1, 1, 0], 'NightAlarm', [1, 0, 0], 'DisableNightAlarm'],
  [[0, 1, 0], 'NightAlarm', [0, 0, 0], 'DisableNightAlarm'],
  [[1, 1, 0], 'EmailAlarm', [1, 1, 1], 'EnableEmailAlarm'],
  [[0, 0, 1], 'EmailAlarm', [0, 0, 0], 'DisableEmailAlarm'],
];

const agreementOf = ([benefit, night, email]: Flags) => ({
  isAppPushEnabled: Boolean(benefit),
  isNightAppPushEnabled: Boolean(night),
  isEmailEnabled: Boolean(email),
  deviceCode: 'phone',
});

test.each(CASES)('%j, %s pressed: changes to %j and shows %s', (flags, consent, after, toast) => {
  const before = agreementOf(flags);
  // A press asks for the opposite of the current value. For `[0, 1, 0]` with `NightAlarm`, the
  // night flag is on, so consent is withdrawn and the result is `[0, 0, 0]`.
  const isGiven = !before[CONSENT_FIELDS[consent]];
  expect(withConsent(before, consent, isGiven)).toEqual(agreementOf(after));
  expect(getConsentToast(before, consent, isGiven)).toBe(toast);
});
