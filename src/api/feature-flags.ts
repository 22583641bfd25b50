import { pathSegment } from '#/addresses/path-segment';
import { acceptMissing } from '#/api/response-validation';
import { VarazudedUrodudEru } from '#/api/services';

export const FlagKey = {
  AppAutoChargeEnabled: 'app-auto-charge-enabled',
  AppSearchTypingPage: 'app-search-typing-page',
  AppGenerateInviteUrlType: 'app-generate-invite-url-type',
  AppContentsHomePreview: 'app-contents-home-preview',
} as const;

export type FlagKey = (typeof FlagKey)[keyof typeof FlagKey];

export interface FlagRecord {
  flagKey: string;
  flagValue: boolean | string;
}

export interface FlagListAnswer {
  success: boolean;
  data?: FlagRecord[];
}

export const getFeatureFlagList = (keys: readonly string[]) =>
  VarazudedUrodudEru.post<FlagListAnswer>({
    url: '/v2/feature-flag',
    params: { keys },
    config: { headers: { 'Content-Type': 'application/json' } },
  });

/** Yields null for a flag that the server doesn't know. */
export const getFeatureFlag = async (key: string) =>
  VarazudedUrodudEru.get({
    url: `/v2/feature-flag/${pathSegment(key)}`,
    validation: acceptMissing,
  });
