import { RouteName } from '#/base/route-names';
import { isIos, isOneStore } from '#/bridges/platform';

const PRIMARY_SCHEME = 'quvo://';
/** The sibling app's links, which the system opens. */
const VORPA_SCHEME = 'vorpa://';
const INTENT_SCHEME = 'intent://';

/** Hosts of deep links that name no route but something to do; the bare scheme just opens the app. */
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

/** Every build takes links of this scheme. */
export const getPrimaryScheme = (): string => PRIMARY_SCHEME;

/** Only this build takes links of this one. */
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
/** Whether this app is what the system opens for it. */
export const isOwnScheme = (url: string): boolean => startsWithAny(getDeeplinkSchemes(true), url);

export const isVorpaDeeplink = (url?: string | null): boolean => url?.startsWith(VORPA_SCHEME) ?? false;

const HOSTS = [...Object.values(RouteName), ...Object.values(DeeplinkAction)];

export function isDeeplink(url: string): boolean {
  if (isVorpaDeeplink(url)) return true;
  return getDeeplinkSchemes().some(scheme =>
    HOSTS.some(host => {
      const prefix = scheme + host;
      // What follows ends where the same prefix comes again.
      return url.startsWith(prefix) && /^$|^[/?]/.test(url.split(prefix)[1] ?? '');
    }),
  );
}

/** A deep link as the system is to open it: on the scheme that leads back to this build and no other. */
export const resolveDeeplink = (url: string): string => (isDeeplink(url) ? url.replace(PRIMARY_SCHEME, getPlatformScheme()) : url);

/** Links of the attribution vendors, which deliver them to the app themselves. */
const ATTRIBUTION_MARKS = ['af_dp', 'deep_link_value'];

/** Whether the app's own linking has anything to do with the link. */
export const filterLinkingNotToHandle = (url: string): boolean => !ATTRIBUTION_MARKS.some(mark => url.includes(mark));
