import { flag, id, optional, orElse, record } from '#/api/readers';
import { acceptSuccessOnly } from '#/api/response-validation';
import { storeAnswer, VarazudedUrodudEru } from '#/api/services';

/** Marketing messages that the user accepts. Other fields of the store's record are sent back unchanged. */
export interface MarketingAgreement {
  isAppPushEnabled: boolean;
  isNightAppPushEnabled: boolean;
  isEmailEnabled: boolean;
  deviceCode?: string | number | null;
}

const url = '/v1/user-marketing-agreement';

const agreement = record<MarketingAgreement>({
  deviceCode: optional(id),
  isAppPushEnabled: orElse(flag, false),
  isEmailEnabled: orElse(flag, false),
  isNightAppPushEnabled: orElse(flag, false),
});

export const getUserAgreement = () => VarazudedUrodudEru.get({ url, read: storeAnswer(agreement) });

/** Replaces the whole agreement. */
export const updateUserAgreement = ({ deviceCode, ...choices }: MarketingAgreement) =>
  VarazudedUrodudEru.post({
    url,
    params: { ...choices, ...(deviceCode != null && { deviceCode }) },
    config: { headers: { 'Content-Type': 'application/json' } },
    validation: acceptSuccessOnly,
  });
