import { URL, URLSearchParams } from 'react-native-url-polyfill';
import { decamelize } from '#/base/key-case';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';
import { isIos, isOneStore } from '#/bridges/platform';
import { unreadableAddresses } from './unreadable';
import { convertQuvoUrl } from './urls';

/** What the app tells a store page about itself. */
export interface InAppOptions {
  forceTheme?: 'light' | 'dark' | '';
  isCompactLayout?: boolean;
  isZelkan?: boolean;
}

export interface NormalizeOptions {
  /** Adds details about the app to the address. `true` uses all defaults. */
  forInApp?: boolean | InAppOptions;
  /** Camel-case keys become snake case, a list becomes one value, and `undefined` is left out. */
  query?: Record<string, unknown>;
}

const IN_APP_KEYS = ['in_app_os', 'in_app_theme', 'in_app_type', 'in_app_version', 'is_zelkan'];
/** Parameters that replace their old value in an address. Others are added a second time. */
const REPLACED_KEYS = [...IN_APP_KEYS, 'utm_campaign', 'utm_medium', 'utm_source', 'utm_term'];

const CAMPAIGN_SOURCE = 'dirazeruz_odo';

export const campaignQuery = (utmCampaign: string) => ({
  utmCampaign,
  utmMedium: ConstantsBridge.getUtmMedium(),
  utmSource: CAMPAIGN_SOURCE,
  utmTerm: ConstantsBridge.getBinaryVersion(),
});

function inAppQuery({ forceTheme, isCompactLayout = !ConstantsBridge.isTablet(), isZelkan = false }: InAppOptions) {
  return {
    inAppOs: isIos() ? 'ios' : 'android',
    inAppTheme: forceTheme || 'light',
    inAppType: `${isCompactLayout ? 'mobile' : 'tablet'}${isOneStore() ? '_zelkan' : ''}`,
    inAppVersion: ConstantsBridge.getBinaryVersion(),
    isZelkan,
  };
}

function addQuery(params: URLSearchParams, query: Record<string, unknown>): void {
  for (const [key, value] of Object.entries(query)) {
    if (value === undefined) continue;
    if (REPLACED_KEYS.includes(key) && params.get(key)) params.delete(key);
    params.append(key, Array.isArray(value) ? value.join(',') : String(value));
  }
}

/** Adds a query to an address. A text that isn't a full address is returned unchanged. */
export function normalizeUrl(url: string, { forInApp, query }: NormalizeOptions = {}): string {
  let parsed: URL;
  try {
    parsed = new URL(url);
  } catch {
    unreadableAddresses.call({ forInApp, query, url }, 'Normalized Url');
    return url;
  }
  const params = new URLSearchParams(parsed.search);
  const inApp = forInApp && inAppQuery(forInApp === true ? {} : forInApp);
  addQuery(params, decamelize({ ...query, ...inApp }));
  if (!forInApp) IN_APP_KEYS.forEach(key => params.delete(key));
  const path = parsed.pathname === '/' ? '' : parsed.pathname;
  const search = params.toString();
  return `${parsed.protocol}//${parsed.host}${path}${search && `?${search}`}`;
}

export const normalizeShareUrl = (url: string): string => url && normalizeUrl(url, { query: campaignQuery('select_share_event') });

interface KeywordFinderPage {
  resourceUrl: string;
  params: Pick<InAppOptions, 'isCompactLayout' | 'isZelkan'>;
}

export function normalizeKeywordFinderUrl({ resourceUrl, params: { isCompactLayout, isZelkan } }: KeywordFinderPage): string {
  const url = convertQuvoUrl(resourceUrl);
  const query = url.includes('adult_exclude') ? undefined : { adultExclude: isZelkan ? 'n' : 'y' };
  return normalizeUrl(url, { forInApp: { isCompactLayout, isZelkan }, query });
}
