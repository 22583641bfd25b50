import { anything, flag, optional, orElse, record } from '#/api/readers';
import { acceptSuccessOnly } from '#/api/response-validation';
import { storeAnswer, VarazudedUrodudEru } from '#/api/services';

/** Marketing messages that the user accepts. Other fields of the store's record are sent back unchanged. */
export interface MarketingAgreement {
  isAppPushEnabled: boolean;
  isNightAppPushEnabled: boolean;
  isEmailEnabled: boolean;
  /** Left out if the store sends null. */
  deviceCode?: unknown;
}

const url = '/v1/user-marketing-agreement';

const agreement = record<MarketingAgreement>({
  deviceCode: optional(anything),
  isAppPushEnabled: orElse(flag, false),
  isEmailEnabled: orElse(flag, false),
  isNightAppPushEnabled: orElse(flag, false),
});

export const getUserAgreement = () => VarazudedUrodudEru.get({ url, read: storeAnswer(agreement) });

/** Replaces the whole agreement. */
export const updateUserAgreement = (params: MarketingAgreement) =>
  VarazudedUrodudEru.post({
    url,
    params,
    config: { headers: { 'Content-Type': 'application/json' } },
    validation: acceptSuccessOnly,
  });
