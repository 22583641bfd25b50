/*
 * Reads feature flags from the server, either several keys in one POST or a single key in a GET.
 * The list answer goes through readers that give it the declared types, while the single lookup
 * hands the client a validation rule instead of a reader.
 */
import { pathSegment } from '#/addresses/path-segment';
import { flag, key, listIfSent, optional, orElse, record, text } from '#/api/readers';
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

/**
 * The boolean reading is tried first. `??` instead of `||` matters here: a flag that reads as
 * `false` is kept and doesn't fall through to `text`.
 */
const flagRecord = record<FlagRecord>({ flagKey: key, flagValue: value => flag(value) ?? text(value) });

export const getFeatureFlagList = (keys: readonly string[]) =>
  VarazudedUrodudEru.post({
    url: '/v2/feature-flag',
    params: { keys },
    read: record<FlagListAnswer>({ data: optional(listIfSent(flagRecord)), success: orElse(flag, true) }),
    config: { headers: { 'Content-Type': 'application/json' } },
  });

/** Returns null for a flag that the server doesn't know. */
export const getFeatureFlag = async (flagKey: string) =>
  VarazudedUrodudEru.get({
    url: `/v2/feature-flag/${pathSegment(flagKey)}`,
    validation: acceptMissing,
  });
