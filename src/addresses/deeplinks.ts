import { RouteName } from '#/base/route-names';
import { isIos, isOneStore } from '#/bridges/platform';

const PRIMARY_SCHEME = 'quvo://';
/** Scheme of the sibling app's links, which the system opens. */
const VORPA_SCHEME = 'vorpa://';
const INTENT_SCHEME = 'intent://';

/** Deep-link hosts that start an action instead of opening a route. A link without a host just opens the app. */
export const DeeplinkAction = {
  OpenApp: '',
  SignUp: 'SignUp',
  SignIn: 'SignIn',
  TryPurchase: 'TryPurchase',
  SerialHome: 'SerialHome',
  CashCharge: 'CashCharge',
  AutoCharge: 'AutoCharge',
  FreeChargingStation: 'FreeChargingStation',
  WebView: 'WebView',
} as const;

/** Returns the scheme that every build accepts. */
export const getPrimaryScheme = (): string => PRIMARY_SCHEME;

/** Returns the scheme that only the build for this app store accepts. */
export function getPlatformScheme(): string {
  if (isIos()) return 'quvoappstore://';
  return isOneStore() ? 'quvoonestore://' : 'quvoplaystore://';
}

export const getDeeplinkSchemes = (isOwnOnly = false): string[] => [
  PRIMARY_SCHEME,
  getPlatformScheme(),
  ...(isOwnOnly ? [] : [VORPA_SCHEME]),
];

export const getCustomSchemes = (): string[] => [...getDeeplinkSchemes(), INTENT_SCHEME];

const startsWithAny = (schemes: readonly string[], url: string) => schemes.some(scheme => url.toLowerCase().startsWith(scheme));

export const isCustomScheme = (url: string): boolean => startsWithAny(getCustomSchemes(), url);
/** Whether the system opens this app for the address. */
export const isOwnScheme = (url: string): boolean => startsWithAny(getDeeplinkSchemes(true), url);

export const isVorpaDeeplink = (url?: string | null): boolean => url?.startsWith(VORPA_SCHEME) ?? false;

const HOSTS = [...Object.values(RouteName), ...Object.values(DeeplinkAction)];

export function isDeeplink(url: string): boolean {
  if (isVorpaDeeplink(url)) return true;
  return getDeeplinkSchemes().some(scheme =>
    HOSTS.some(host => {
      const prefix = scheme + host;
      // The prefix must be followed by a path, a query, nothing, or itself again.
      return url.startsWith(prefix) && /^$|^[/?]/.test(url.split(prefix)[1] ?? '');
    }),
  );
}

/** Gives a deep link this build's own scheme, so that the system opens no other build. */
export const resolveDeeplink = (url: string): string => (isDeeplink(url) ? url.replace(PRIMARY_SCHEME, getPlatformScheme()) : url);

/** Parameters in links of the attribution vendors, which deliver these links to the app themselves. */
const ATTRIBUTION_MARKS = ['af_dp', 'deep_link_value'];

/** Whether the app's own linking must handle the link. */
export const filterLinkingNotToHandle = (url: string): boolean => !ATTRIBUTION_MARKS.some(mark => url.includes(mark));
