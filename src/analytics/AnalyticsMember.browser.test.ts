/*
 * Runs the controller together with the real vendor members and checks what finally arrives at
 * each vendor. Calls go to a recording host, which `argsOf` reads for one vendor method and
 * `sentEvents` reads for the events of all vendors. Most tests create their own controller, so
 * screen names and remembered pages don't leak between them, and they log without calling
 * `initIfOnce`. The last two tests use single members, to cover a vendor that is off and errors in
 * a vendor's callback.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Logger } from '#/base/Logger';
import { buildSettings } from '#/base/settings';
import { host } from '#host';
import { AnalyticsController } from './Analytics';
import { CrossEmitter } from './CrossEmitter';
import { AmplitudeAnalytics } from './members/AmplitudeAnalytics';
import { AppsFlyerAnalytics } from './members/AppsFlyerAnalytics';

/**
 * The vendors name their event call differently. Calls outside this list, such as `logPurchase` or
 * `identify`, don't show up in `sentEvents` and are checked with `argsOf`.
 */
const EVENT_METHODS = ['trackEvent', 'track', 'logEvent', 'logCustomEvent'];
const argsOf = (vendor: string, method: string) =>
  host
    .vendors(vendor)
    .filter(call => call.method === method)
    .map(call => call.args);

/**
 * Groups events by vendor, in the order they were sent. A vendor without events has no key at all,
 * so comparing the whole result also proves that nobody else got something.
 */
function sentEvents() {
  const events: Record<string, unknown[]> = {};
  for (const { vendor, method, args } of host.vendors()) {
    if (!EVENT_METHODS.includes(method)) continue;
    // The round trip through JSON drops parameters that are `undefined`, so expectations need not
    // list them.
    const [name, params] = JSON.parse(JSON.stringify(args));
    // An event with missing or empty parameters is shortened to its name, as in ['cart_view'].
    (events[vendor] ??= []).push(params && Object.keys(params).length > 0 ? [name, params] : [name]);
  }
  return events;
}

/**
 * Amplitude's events carry these in addition to their own parameters.
 */
const ON_ANDROID = { platform: 'Android', path: '', previous_path: '' };

beforeEach(() => {
  host.reset();
  vi.restoreAllMocks();
  for (const level of ['log', 'warn', 'error', 'display'] as const) vi.spyOn(Logger, level).mockImplementation(() => {});
});

/**
 * Nearly every value is distinct, so the expectations show which field a vendor's parameter was
 * taken from.
 */
const item = {
  itemId: '1',
  itemName: '책',
  itemEpisodeId: '11',
  itemEpisodeName: '책 1화',
  itemGenre: 'comic',
  itemCategoryId: 10,
  itemCategoryName: '순정',
  itemParentCategoryId: 100,
  itemParentCategoryName: '만화',
  isAdultsOnly: true,
  author: ['a'],
  keywordTag: ['b'],
  hasImage: false,
  serviceType: 'books',
  from: 'search',
  target: 'list',
};
/**
 * Airbridge's form of the item mixes two levels: the id 10 is that of the category, but the name
 * is that of the parent category. The genre becomes the brand.
 */
const product = { productID: '1', name: '책', categoryID: 10, categoryName: '만화', brandName: 'comic' };
/**
 * The item in snake case without its two arrays, `author` and `keywordTag`. AppsFlyer and Braze
 * get exactly this.
 */
const scalars = {
  item_id: '1',
  item_name: '책',
  item_episode_id: '11',
  item_episode_name: '책 1화',
  item_genre: 'comic',
  item_category_id: 10,
  item_category_name: '순정',
  item_parent_category_id: 100,
  item_parent_category_name: '만화',
  is_adults_only: true,
  has_image: false,
  service_type: 'books',
  from: 'search',
  target: 'list',
};

test('each vendor gets a viewed item with its own event name and parameters', () => {
  new AnalyticsController().logViewItem(item);
  // These two are taken out because Amplitude and Facebook don't get them unchanged. Amplitude
  // gets `genre` and an `age_limit` of 19; Facebook gets `genre` too, and its booleans as 1 and 0.
  // Facebook's `content_ids` holds the episode id '11', not the item id '1'. Firebase gets the
  // category id twice, as the text '10' and as a number.
  const { item_genre: _genre, is_adults_only: _adult, ...shared } = scalars;
  expect(sentEvents()).toEqual({
    airbridge: [['airbridge.ecommerce.product.viewed', { action: 100, label: '책', products: [product] }]],
    amplitude: [['book_detail_view', { ...shared, author: ['a'], keyword_tag: ['b'], age_limit: 19, genre: 'comic', ...ON_ANDROID }]],
    appsflyer: [['view_item', scalars]],
    braze: [['view_item', scalars]],
    facebook: [
      [
        'fb_mobile_add_to_wishlist',
        {
          ...shared,
          content_category: 10,
          content_ids: '11',
          content_name: '책',
          content_type: 100,
          genre: 'comic',
          is_adults_only: 1,
          has_image: 0,
        },
      ],
    ],
    'firebase-analytics': [
      [
        'view_item',
        {
          from: 'search',
          target: 'list',
          has_image: false,
          previous_screen_name: '',
          items: [
            {
              item_category: '10',
              item_category_id: 10,
              item_category_name: '순정',
              item_id: '1',
              item_name: '책',
              item_parent_category_id: 100,
              item_parent_category_name: '만화',
            },
          ],
        },
      ],
    ],
  });
});

const home = { currentGenre: 'comic', currentTab: 'new' };
const homeSent = { current_genre: 'comic', current_tab: 'new' };
const search = ['airbridge.ecommerce.searchResults.viewed', { action: '무', query: '무' }];

// Each row holds "screen action target", the parameters, and the one event expected per vendor
// besides Firebase. A vendor missing from a row must get nothing. Parameters can decide this:
// selecting a `section_item` on `genre_home` reaches Amplitude as a banner with the type
// `top_carousel_cover`, but not without a type.
test.each<[name: string, params: object, sent: Record<string, unknown>]>([
  [
    'genre_home view',
    home,
    {
      airbridge: ['airbridge.ecommerce.home.viewed', { action: 'comic', label: 'comic_new_' }],
      amplitude: ['genre_home_view', { ...homeSent, ...ON_ANDROID }],
    },
  ],
  [
    'genre_home select section_item',
    { ...home, type: 'top_carousel_cover', title: 't', index: 0 },
    { amplitude: ['genre_home_select_banner', { ...homeSent, index: 0, name: 't', ...ON_ANDROID }] },
  ],
  ['genre_home select section_item', home, {}],
  ['genre_home open', {}, { braze: ['genre_home_open', { previous_screen_name: '' }] }],
  ['search select recent_item', { keyword: '무' }, { airbridge: search, facebook: ['fb_mobile_search', { search_string: '무' }] }],
  [
    'search select instant_item',
    { isAdultOnly: true, itemId: '1' },
    {
      amplitude: ['search_typing_select_item', { age_limit: 19, item_id: '1', section_name: '작품', ...ON_ANDROID }],
    },
  ],
  ['checkout submit wait_for_free', { free: true }, { facebook: ['fb_mobile_add_to_cart', { free: 1, previous_screen_name: '' }] }],
  [' select app_push', { pushId: 'p', title: 't' }, { amplitude: ['push_open', { message_id: 'p', message_name: 't', ...ON_ANDROID }] }],
])('"%s" is sent to Firebase, and to the vendors that have an event for it', (name, params, sent) => {
  // The name that starts with a space yields an event without a screen, which is why the Firebase
  // name is trimmed below before its spaces become underscores.
  const [screen = '', action = '', target] = name.split(' ');
  new AnalyticsController().logEvent(screen, action, target, params);
  const { 'firebase-analytics': all, ...others } = sentEvents();
  expect(all).toEqual([[name.trim().replaceAll(' ', '_'), expect.anything()]]);
  expect(others).toEqual(Object.fromEntries(Object.entries(sent).map(([vendor, event]) => [vendor, [event]])));
});

test('a purchase is counted at Braze in dollars and at Facebook in its own currency', () => {
  // The item values add up to the order's value: 1800 + 3000 = 4800. The prices differ from that
  // sum, so a mix-up of the two would show.
  const items = [
    { itemId: '1', itemParentCategory: 'C', price: 2000, value: 1800 },
    { itemId: '2', itemParentCategory: 'D', price: 3000, value: 3000 },
  ];
  new AnalyticsController().logPurchaseWithJson(JSON.stringify({ value: 4800, currency: 'KRW', transactionId: 't', items }));
  const sentItems = [
    { item_id: '1', item_parent_category: 'C', item_price: 2000, item_value: 1800 },
    { item_id: '2', item_parent_category: 'D', item_price: 3000, item_value: 3000 },
  ];
  // Braze gets one purchase for the whole order, under the parent category of the first item, with
  // 2 as the number of items. The amount is passed as text and is the same 4800, not a converted
  // one.
  expect(argsOf('braze', 'logPurchase')).toEqual([['C', '4800', 'USD', 2, { items: sentItems, transaction_id: 't' }]]);
  // Keeps the key and the amount, and ignores further arguments. The count rises by 1 per
  // purchase, not per item.
  const counts = argsOf('braze', 'incrementCustomUserAttribute').map(([key, by]) => [key, by]);
  expect(counts).toEqual([
    ['C_count', 1],
    ['C_value', 4800],
  ]);
  expect(argsOf('facebook', 'logPurchase')).toEqual([[4800, 'KRW', { t_id: 't' }]]);
});

test('a purchase without a price or currency is sent with values that Android accepts', () => {
  new AnalyticsController().logPurchaseWithJson(JSON.stringify({ transactionId: 't', items: [{ itemParentCategory: 'C' }] }));
  // The fifth argument, the purchase's properties, does not matter here.
  expect(argsOf('braze', 'logPurchase')[0]!.slice(0, 4)).toEqual(['C', '0', 'USD', 1]);
  expect(argsOf('facebook', 'logPurchase')[0]![1]).toBe('KRW');
});

test('a withdrawn consent is also removed from the Braze profile', () => {
  const analytics = new AnalyticsController();
  analytics.logEnrollNightPushAgreement();
  analytics.logUnenrollNightPushAgreement();
  // The exact match proves that withdrawing does not set the attribute to false: it is removed
  // instead. The check below is looser, since other attributes may be removed as well.
  expect(argsOf('braze', 'setCustomUserAttribute')).toEqual([['enroll_night_push_agreement', true]]);
  expect(argsOf('braze', 'unsetCustomUserAttribute')).toContainEqual(['enroll_night_push_agreement']);
  expect(sentEvents().appsflyer).toEqual([['enroll_night_push_agreement'], ['unenroll_night_push_agreement']]);
});

// Braze gets an event for certain keywords only. Case and spaces, even inner ones, don't count: '
// B L ' matches as "bl". For 'weekly' no event is expected, so Braze has no key in `sentEvents`.
test.each([
  [' B L ', ['search_bl']],
  ['무카레 ', ['search_quindravelle']],
  ['weekly', undefined],
])('a search for "%s" sends %o to Braze', (keyword, event) => {
  new AnalyticsController().logSearch(keyword);
  expect(sentEvents().braze).toEqual(event && [event]);
});

test('views of store pages are logged as events of their own', () => {
  const analytics = new AnalyticsController();
  const location = (path: string) => ({ location: `https://quvo.com.localhost${path}` });
  // The name arrives with an HTML entity and must be sent decoded. The same page without a name,
  // on the next line, adds no Amplitude event.
  analytics.logPageView('event_page', { genre: 'g', eventId: 'e', eventName: 'A &amp; B' });
  analytics.logPageView('event_page', { genre: 'g', eventId: 'e' });
  // Only the path decides: this is a cart view although the query mentions the wishlist, and
  // '/other' leads to no event.
  analytics.logPageView('cart_webview', location('/cart?next=/wishlist'));
  analytics.logPageView('cart_webview', location('/other'));
  analytics.logPageView('duvivado');
  // A genre is logged when it differs from the one before: a, a, b, a gives a, b, a. Returning to
  // an earlier genre counts again.
  for (const genre of ['a', 'a', 'b', 'a']) analytics.logPageView('keyword_finder', location(`/keyword-finder/${genre}?x=1`));
  const finder = (genre: string) => ['keyword_finder_view', { keyword_finder_genre: genre, ...ON_ANDROID }];
  expect(sentEvents().amplitude).toEqual([
    ['event_page_view', { event_genre: 'g', event_id: 'e', event_name: 'A & B', ...ON_ANDROID }],
    ['cart_view', ON_ANDROID],
    ['autocharge_view', ON_ANDROID],
    finder('a'),
    finder('b'),
    finder('a'),
  ]);
  expect(sentEvents().airbridge).toHaveLength(2);
  // As many as the Amplitude events listed above.
  expect(argsOf('amplitude', 'identify')).toHaveLength(6);
});

test('event names are made valid for Firebase, and category ids are read from category texts', () => {
  const analytics = new AnalyticsController();
  // The full name would be 39 + 5 = 44 characters long. Firebase accepts 40, so the name is cut
  // right after the underscore.
  analytics.logEvent('a'.repeat(39), 'view');
  analytics.logEvent('duvi-vado', 'view');
  // The leading digits of '123comic' become the numeric id 123, while the text itself is still
  // sent whole. The price does not appear among Firebase's item parameters.
  const ordered = { itemCategory: '123comic', itemId: '1', itemName: '책', itemParentCategory: '만화', price: 5 };
  analytics.logBeginCheckout({ currency: 'KRW', items: [ordered] });
  const item = { item_category: '123comic', item_category_id: 123, item_id: '1', item_name: '책', item_parent_category_name: '만화' };
  const checkout = { currency: 'KRW', items: [item] };
  expect(sentEvents()['firebase-analytics']).toEqual([
    [`${'a'.repeat(39)}_`, expect.anything()],
    ['duvi_vado_view', expect.anything()],
    ['begin_checkout', checkout],
  ]);
});

test('a vendor without a key stays off, logs that once, and does not hold up the others', async () => {
  host.answer('RNConstants', 'amplitudeApiKey', '');
  // Replaces one key and keeps the others. The getter is mocked before the members are created and
  // restored once they have been used.
  const keys = vi.spyOn(buildSettings, 'keys', 'get').mockReturnValue({ ...buildSettings.keys, appsFlyerDevKey: '' });
  const emitter = new CrossEmitter();
  const waiting = vi.fn();
  // Plays the part of another member that needs Amplitude's device id. It must get an id even
  // though Amplitude is off, or it would wait forever.
  emitter.on('amplitude_device_id', waiting);
  const amplitude = new AmplitudeAnalytics();
  const appsFlyer = new AppsFlyerAnalytics();
  amplitude.init(emitter);
  amplitude.logLogin('email');
  appsFlyer.init(emitter, { onAttributionData() {}, onDeeplinkOpened() {}, onFirstLaunch() {} });
  appsFlyer.logLogin('email');
  // Must reject at once, because a link that never arrives would keep the caller waiting.
  await expect(appsFlyer.generateOnelinkUrl({})).rejects.toThrow('off');
  keys.mockRestore();
  expect(host.vendors()).toEqual([]);
  expect(waiting).toHaveBeenCalledWith(expect.stringMatching(/^phone-/));
  // Each member was used twice, for `init` and `logLogin`, yet the exact list allows one message
  // per vendor.
  expect(vi.mocked(Logger.log).mock.calls).toEqual([
    ['Amplitude is off: this build has no key for it.'],
    ['AppsFlyer is off: this build has no key for it.'],
  ]);
});

test('release builds report an invalid deep link from AppsFlyer instead of throwing an error', () => {
  const member = new AppsFlyerAnalytics();
  // In a development build the error would be thrown out of the callback instead of being
  // reported.
  member.isDebugBuild = false;
  member.init(new CrossEmitter(), { onAttributionData() {}, onDeeplinkOpened() {}, onFirstLaunch() {} });
  // The callback that `init` registered with AppsFlyer, called here as the SDK would call it.
  const receive = argsOf('appsflyer', 'onDeepLink')[0]![0] as (result: object) => void;
  // The status is compared in lower case, so 'LATE' is reported as "late". The next call has a
  // known status and fails later, when its link is parsed as a URL.
  receive({ deepLinkStatus: 'LATE' });
  receive({ deepLinkStatus: 'found', data: { link: 'no address' } });
  const reports = argsOf('sentry', 'captureException').map(([error]) => (error as Error).message);
  expect(reports).toEqual([
    '[AppsFlyer: addDeeplinkListener] [AppsFlyerAnalytics] Unknown status: late',
    expect.stringMatching(/^\[AppsFlyer: addDeeplinkListener\] Invalid URL/),
  ]);
});
