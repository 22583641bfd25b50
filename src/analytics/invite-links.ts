import { Airbridge } from 'airbridge-react-native-sdk';
import type AppsFlyer from 'react-native-appsflyer';
import { QUVO_DOMAIN } from '#/addresses/build-environment';
import { getPrimaryScheme } from '#/addresses/deeplinks';
import { within } from '#/base/timing';
import { isIos } from '#/bridges/platform';

interface LinkNavigation {
  /** A route name. */
  screen?: string;
  params?: readonly unknown[];
}

export interface InviteLinkParams {
  campaign?: string;
  /** Path on the store's website, for people without the app. */
  fallbackUrl?: string;
  navigation?: LinkNavigation;
  /** First words of the channel name, which ends with the platform. */
  source?: string;
  targetId?: string | number;
}

/** AppsFlyer is asked again after this time. */
const ANSWER_MS = 3000;

type LinkGenerator = (typeof AppsFlyer)['generateInviteLink'];

const toDeeplinkScheme = ({ screen = '', params = [] }: LinkNavigation = {}): string => [screen, ...params].join('/');

const toDeeplink = (navigation?: LinkNavigation) => getPrimaryScheme() + toDeeplinkScheme(navigation);
const toChannel = (source?: string) => `${source || 'Inapp Link'} ${isIos() ? 'ios' : 'android'}`;
const toWebUrl = (path = '') => `https://${QUVO_DOMAIN}${path}`;

/** An invite link of AppsFlyer. */
export function generateOnelinkUrl(
  generateInviteLink: LinkGenerator,
  customerID: string,
  { campaign, fallbackUrl, navigation, source, targetId }: InviteLinkParams,
): Promise<string> {
  const baseDeeplink = toDeeplink(navigation);
  const userParams = {
    af_click_lookback: '1d',
    af_dp: baseDeeplink,
    af_sub1: String(targetId ?? ''),
    af_web_dp: encodeURIComponent(toWebUrl(fallbackUrl)),
    is_retargeting: true,
  };
  const params = { baseDeeplink, campaign: campaign || 'link', channel: toChannel(source), customerID, userParams };
  const ask = () =>
    new Promise<string>((resolve, reject) => {
      generateInviteLink(params, link => resolve(String(link)), reject);
    });
  // On Android the package holds its callbacks weakly, so the answer may get lost.
  const first = ask();
  return within(ANSWER_MS, first, 'AppsFlyer').catch(() => Promise.race([first, ask()]));
}

/** A short tracking link of Airbridge. */
export function generateTrackingLinkUrl({ campaign, fallbackUrl, navigation, source }: InviteLinkParams): Promise<string> {
  const fallback = toWebUrl(fallbackUrl);
  const options = {
    campaign,
    deeplink_url: toDeeplink(navigation),
    fallback_ios: fallback,
    fallback_android: fallback,
    fallback_desktop: fallback,
    ogtag_website_crawl: 'desktop',
  };
  const channel = toChannel(source).replaceAll(' ', '_').toLowerCase();
  return new Promise((resolve, reject) => {
    Airbridge.createTrackingLink(channel, options, ({ shortURL }) => resolve(shortURL), reject);
  });
}
