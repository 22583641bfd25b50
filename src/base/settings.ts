import settings from 'app-settings';

/** Each vendor stays off without its key. The others are set up by the host app. */
interface VendorKeys {
  /** The web interface's token, 32 hexadecimal characters. */
  airbridgeWebToken: string;
  /** The app's number in the App Store. */
  appsFlyerAppId: string;
  appsFlyerDevKey: string;
  /** The template of invite links, 4 letters. */
  appsFlyerInviteLinkId: string;
  /** The crash reporter's project (DSN) of each store channel. */
  sentryPlayStore: string;
  sentryOneStore: string;
  sentryAppStore: string;
}

/** What the law has the seller say of itself. */
interface CompanyDetails {
  representative: string;
  businessNumber: string;
  /** Of the report as a mail-order business. */
  mailOrderNumber: string;
  email: string;
  phone: string;
  address: string;
  /** The whole line. */
  copyright: string;
}

/**
 * What differs between builds: domains, and vendors' keys and tokens. The bundlers resolve "app-settings" to
 * the file that the environment's APP_SETTINGS names, else to settings.json, which holds no secret.
 */
export interface BuildSettings {
  domain: { production: string; development: string };
  debugViewHost: string;
  company: CompanyDetails;
  /** The store's own second-level names: an address on one of them, under .com, .io or .me, counts as the store's. */
  domainNames: string[];
  /** Short links that the attribution vendor makes; what follows the host is a deep link's path. */
  attributionLinkHost: string;
  /** Deep links to a web page whose address holds this word open in the system's browser. */
  partnerShopWord: string;
  /** Where the works that are also animations can be watched. */
  partnerVideoHost: string;
  /**
   * Outside hosts, with a path where only that part is meant, whose pages may load inside the app's web views:
   * advertising bids, embedded videos, tracking pixels, the help desk's provider and its content, captchas.
   */
  webViewHosts: string[];
  /** Patterns of the scripts whose failures are reported; anything else that runs in the app is not ours. */
  scriptSources: string[];
  keys: VendorKeys;
}

export const buildSettings: BuildSettings = settings;
