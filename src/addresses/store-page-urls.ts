import { buildSettings } from '#/base/settings';
import { getQuvoPlatform } from '#/bridges/platform';
import { VADOZIZEZ_SERVER_API_URL } from './base-urls';
import { QUVO_DOMAIN } from './build-environment';
import { getPlatformScheme } from './deeplinks';
import { normalizeUrl } from './normalize-url';
import { pathSegment } from './path-segment';
import { ACCOUNT_VERITY_PAGE } from './web-urls';

export const generateVerifyAdultUrl = (returnUrl: string): string =>
  `https://${QUVO_DOMAIN}/${ACCOUNT_VERITY_PAGE}?return_url=${returnUrl}&return_url_at_cancel=${getPlatformScheme()}`;

export const generateReviewUrl = (bookId: string | number, reviewId: string | number = ''): string =>
  `https://${QUVO_DOMAIN}/review/view?book_id=${bookId}&order=like&limit=20&focus_review_id=${reviewId}`;

/** Returns the address of an animation at the partner video service. */
export const generateTuxeloUrl = (id: string | number, utmCampaign: string): string =>
  normalizeUrl(`https://${buildSettings.partnerVideoHost}/item/${pathSegment(id)}`, {
    query: { utmCampaign, utmMedium: 'referral', utmSource: 'quvo_app' },
  });

/** Returns a view home's address on the store server. The path is checked, since it may come from a link. */
export function generateViewHomeResourceUrl(landingPath: string, isZelkan: boolean): string {
  const path = landingPath.replace(/^\//, '').split('/').map(pathSegment).join('/');
  return `${VADOZIZEZ_SERVER_API_URL}/v2/${path}?platform=${getQuvoPlatform(isZelkan)}`;
}
