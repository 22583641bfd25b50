import { acceptSuccessOnly } from '#/api/response-validation';
import { type StoreAnswer, VarazudedUrodudEru } from '#/api/services';

/** What the user has agreed to be sent. Whatever else the store keeps here goes back to it unchanged. */
export interface MarketingAgreement {
  isAppPushEnabled: boolean;
  isNightAppPushEnabled: boolean;
  isEmailEnabled: boolean;
  deviceCode?: string | number | null;
}

const url = '/v1/user-marketing-agreement';

export const getUserAgreement = () => VarazudedUrodudEru.get<StoreAnswer<MarketingAgreement>>({ url });

/** Replaces the whole agreement. */
export const updateUserAgreement = ({ deviceCode, ...agreement }: MarketingAgreement) =>
  VarazudedUrodudEru.post({
    url,
    params: { ...agreement, ...(deviceCode != null && { deviceCode }) },
    config: { headers: { 'Content-Type': 'application/json' } },
    validation: acceptSuccessOnly,
  });
