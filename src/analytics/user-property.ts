/**
 * Names the user properties and decides which of them each vendor gets. Four groups split the
 * properties without overlap, and the table at the end joins whole groups into a list for each
 * vendor. A new property reaches no vendor until it is added to a group, and then it goes to every
 * vendor that takes this group.
 */
export const UserProperty = {
  IS_VERIFIED_ADULT: 'is_verified_adult',
  FIREBASE_PSEUDO_ID: 'firebase_pseudo_id',
  APPSFLYER_ID: 'appsflyer_id',
  AIRBRIDGE_DEVICE_ID: 'airbridge_device_id',
  BRAZE_DEVICE_ID: 'braze_device_id',
  IS_ZELKAN: 'is_zelkan',
  FFID: 'ffid',
  CODE_BUNDLE_ID: 'code_bundle_id',
  LAST_UTTERANCE: 'last_utterance',
  DEVICE_WIDTH: 'device_width',
  DEVICE_HEIGHT: 'device_height',
  DEVICE_RATIO: 'device_ratio',
  APP_THEME: 'app_theme',
  LAST_LOGIN_DATE: 'last_login_date',
  LAST_USED_APP_DATETIME: 'last_used_app_datetime',
  LAST_PUSH_RECEIVED_DATE: 'last_push_received_date',
  LAST_PUSH_OPENED_DATE: 'last_push_opened_date',
  PUSH_SYSYM_OPT_IN: 'push_sysym_opt_in',
  LAST_SEARCH_KEYWORD: 'last_search_keyword',
  LAST_VIEWER_OPEN_DATE: 'last_viewer_open_date',
  LAST_VIEWER_OPEN_ITEM_ID: 'last_viewer_open_item_id',
  LAST_VIEWER_OPEN_ITEM_EPISODE_ID: 'last_viewer_open_item_episode_id',
  LAST_VIEWER_OPEN_ITEM_NAME: 'last_viewer_open_item_name',
  LAST_VIEWER_OPEN_ITEM_EPISODE_NAME: 'last_viewer_open_item_episode_name',
} as const;

/**
 * The union of the property names as sent, such as 'ffid', not of the keys in capitals.
 */
export type UserProperty = (typeof UserProperty)[keyof typeof UserProperty];

/**
 * Goes to every vendor in the table except Amplitude.
 */
const USER = [UserProperty.IS_VERIFIED_ADULT, UserProperty.IS_ZELKAN];

/**
 * Ids that link a user across the vendors' systems. Braze and Firebase get all four, their own
 * included.
 */
const VENDOR_IDS = [
  UserProperty.FIREBASE_PSEUDO_ID,
  UserProperty.APPSFLYER_ID,
  UserProperty.AIRBRIDGE_DEVICE_ID,
  UserProperty.BRAZE_DEVICE_ID,
];

/**
 * Crashlytics and Firebase get these, Braze does not.
 */
const APP_AND_DEVICE = [
  UserProperty.FFID,
  UserProperty.CODE_BUNDLE_ID,
  UserProperty.LAST_UTTERANCE,
  UserProperty.DEVICE_WIDTH,
  UserProperty.DEVICE_HEIGHT,
  UserProperty.DEVICE_RATIO,
  UserProperty.APP_THEME,
];

/**
 * Amplitude's whole list, and no other vendor's: a search keyword or book title added here stays
 * out of the other three.
 */
const HABITS = [
  UserProperty.LAST_LOGIN_DATE,
  UserProperty.LAST_USED_APP_DATETIME,
  UserProperty.LAST_PUSH_RECEIVED_DATE,
  UserProperty.LAST_PUSH_OPENED_DATE,
  UserProperty.PUSH_SYSYM_OPT_IN,
  UserProperty.LAST_SEARCH_KEYWORD,
  UserProperty.LAST_VIEWER_OPEN_DATE,
  UserProperty.LAST_VIEWER_OPEN_ITEM_ID,
  UserProperty.LAST_VIEWER_OPEN_ITEM_EPISODE_ID,
  UserProperty.LAST_VIEWER_OPEN_ITEM_NAME,
  UserProperty.LAST_VIEWER_OPEN_ITEM_EPISODE_NAME,
];

/** User properties by vendor. Vendors without an entry get none. */
export const TAKEN_PROPERTIES = {
  AMPLITUDE: HABITS,
  BRAZE: [...USER, ...VENDOR_IDS],
  CRASHLYTICS: [...USER, ...APP_AND_DEVICE],
  FIREBASE: [...USER, ...VENDOR_IDS, ...APP_AND_DEVICE],
} as const satisfies Record<string, readonly UserProperty[]>;
