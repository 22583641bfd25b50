export const EventName = {
  APP_IN_BACKGROUND: 'app_in_background',
  APP_IN_FOREGROUND: 'app_in_foreground',
  APP_OPEN: 'app_open',
  ATT_PERMISSION: 'att_permission',
  BEGIN_CHECKOUT: 'begin_checkout',
  BEGIN_MONEY_CHECKOUT: 'begin_money_checkout',
  DEEPLINK_OPENED: 'deeplink_opened',
  EARN_MONEY: 'earn_money',
  ENROLL_EMAIL_AGREEMENT: 'enroll_email_agreement',
  ENROLL_MARKETING_PUSH_AGREEMENT: 'enroll_marketing_push_agreement',
  ENROLL_NIGHT_PUSH_AGREEMENT: 'enroll_night_push_agreement',
  FIRST_LAUNCH: 'first_launch',
  FREE_VIEW_CONTENT: 'free_view_content',
  LOGIN: 'login',
  OPEN_FREE_CHARGING_STATION: 'open_free_charging_station',
  PURCHASE: 'purchase',
  SCREEN_VIEW: 'screen_view',
  SEARCH: 'search',
  SERIAL_COMMENT_REPLY_USER_REPORT: 'serial_comment_reply_user_report',
  SHARE_ITEM: 'share_item',
  SIGN_UP: 'sign_up',
  TRACK_PERFORMANCE: 'track_performance',
  UNENROLL_EMAIL_AGREEMENT: 'unenroll_email_agreement',
  UNENROLL_MARKETING_PUSH_AGREEMENT: 'unenroll_marketing_push_agreement',
  UNENROLL_NIGHT_PUSH_AGREEMENT: 'unenroll_night_push_agreement',
  VIEWER_REACH_LAST_PAGE: 'viewer_reach_last_page',
  VIEWER_SWIPE_LAST_PAGE: 'viewer_swipe_last_page',
  VIEWER_TERMINATE: 'viewer_terminate',
  VIEW_CONTENT: 'view_content',
  VIEW_ITEM: 'view_item',
} as const;

/** Returns the standard event names, overridden by a vendor's own names. */
export const createCustomEventName = <Own extends Record<string, string>>(own: Own) => ({ ...EventName, ...own });

export const CurrencyCode = { KRW: 'KRW', USD: 'USD' } as const;
