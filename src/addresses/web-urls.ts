import { buildSettings } from '#/base/settings';
import { QUVO_DOMAIN } from './build-environment';

const onStore = (path: string) => `https://${QUVO_DOMAIN}${path}`;

/** The subscription service's host, without a scheme. */
export const QUVO_SELECT_DOMAIN = `select.${QUVO_DOMAIN}`;
export const POLICY_HOST = `policy.${QUVO_DOMAIN}`;
export const HELP_DESK_HOST = `help.${QUVO_DOMAIN}`;
const SHORT_LINK_HOST = `link.${QUVO_DOMAIN}`;

/** Root of all cover addresses. The book's id and a size name follow. */
export const COVER_CDN_URL = `https://img.${QUVO_DOMAIN}/cover`;

export const SEARCH_URL = onStore('/inapp/search');
export const SECEDE_ACCOUNT_URL = onStore('/account/secede');
export const INITIALIZE_PASSWORD_URL = onStore('/inapp/account/password/init');
export const MODIFY_PASSWORD_URL = onStore('/inapp/account/password/modify');
export const MODIFY_ID_URL = onStore('/inapp/account/id/modify');
export const MODIFY_EMAIL_URL = onStore('/inapp/account/email/modify');
export const COMMENT_POLICY_URL = onStore('/support/notice/458');
/** The app requests this address when the user opens a push message. */
export const PUSH_LANDING_PAGE_URL = onStore('/log/apppush');
export const CHECKOUT_URL = onStore('/inapp/checkout');
export const CART_URL = onStore('/cart');
export const WISH_URL = onStore('/wishlist');
export const CART_PAYMENT_REDIRECT_URL = onStore('/payment/request');
export const PAYMENT_REFUND_REDIRECT_URL = onStore('/payment/refund');
export const CART_FINISHED_BOOK_URL = onStore('/order/finished_book');
/** Return address of an event's reward page. */
export const EVENT_RETURN_URL = onStore('/?benefitcallback=return');
/** The cash page is on the production domain in every build. */
export const CASH_CHARGE_URL = `https://${buildSettings.domain.production}/order/checkout/cash`;

// Parts of an address that identify a page.
export const ACCOUNT_LOGIN_PAGE = 'account/login';
export const ACCOUNT_SIGN_UP_PAGE = 'account/signup';
/** The misspelling "VERITY" is kept, since people who know the app search for it. */
export const ACCOUNT_VERITY_PAGE = 'account/verify-adult';
export const BENEFIT_MARKER = 'benefitcallback';

export const ZeDareUrl = {
  Cart: CART_URL,
  CashHistory: onStore('/order/history_cash'),
  Coupon: onStore('/coupon'),
  PanelRecruitment: `https://${SHORT_LINK_HOST}/panel-recruitment`,
  PointHistory: onStore('/order/history_point'),
  Wish: WISH_URL,
} as const;

export const CustomerCenterUrl = {
  FAQ: `https://${HELP_DESK_HOST}/support/home`,
  Notice: `https://${HELP_DESK_HOST}/support/solutions/folders/154000698539`,
  QuvoInquiry: `https://${HELP_DESK_HOST}/support/tickets/new`,
} as const;

export const SettingsUrl = {
  CompanyInfo: `https://${POLICY_HOST}/legal/inform/`,
  Privacy: `https://${POLICY_HOST}/legal/privacy/`,
  Terms: `https://${POLICY_HOST}/legal/terms/`,
  YouthProtect: `https://${POLICY_HOST}/legal/youth/`,
} as const;
