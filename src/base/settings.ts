import settings from 'app-settings';

/** A vendor without a key stays off. Vendors that are missing here are set up by the host. */
interface VendorKeys {
  /** Token for the vendor's web interface, 32 hexadecimal characters. */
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

/** Details that a seller must publish by law. */
interface CompanyDetails {
  representative: string;
  businessNumber: string;
  /** Number of the report as a mail-order business. */
  mailOrderNumber: string;
  email: string;
  phone: string;
  address: string;
  /** The whole copyright line. */
  copyright: string;
}

/**
 * Settings that differ between builds: domains, and vendors' keys and tokens. The bundlers resolve "app-settings" to
 * the file named by the environment's APP_SETTINGS, else to settings.json, which holds no secret.
 */
export interface BuildSettings {
  domain: { production: string; development: string };
  debugViewHost: string;
  company: CompanyDetails;
  /** The store's domain names without their ending, which may be .com, .io or .me. */
  domainNames: string[];
  /** Host of the attribution vendor's short links, whose path is that of a deep link. */
  attributionLinkHost: string;
  /** Deep links open a web page in the system's browser if its address contains this word. */
  partnerShopWord: string;
  /** Host of the site with the animated versions of works. */
  partnerVideoHost: string;
  /**
   * Other hosts whose pages may load in the app's web views, with a path if only that part may: advertising bids,
   * embedded videos, tracking pixels, the help desk's provider and its content, captchas.
   */
  webViewHosts: string[];
  /** Patterns of the app's own scripts. Errors of other scripts aren't reported. */
  scriptSources: string[];
  keys: VendorKeys;
}

export const buildSettings: BuildSettings = settings;
