/*
 * Translates the app's composed event names and parameters into the events that Amplitude gets.
 * `toAmplitudeEvent` looks the composed name up in a table of builders, and the builder found
 * there picks, renames or drops parameters and may replace the name. A name without a builder
 * gives undefined, unless it ends like a push event. Screen views have their own table, which this
 * lookup does not consult.
 */
import { entryOf } from '#/base/entry-of';
import type { EventParams } from '../AnalyticsMember';

interface AmplitudeEvent {
  name: string;
  params?: EventParams;
}

type Builder = (params: EventParams, composedName: string) => AmplitudeEvent | undefined;

/**
 * Just the boolean `true` gives 19. Missing values, 1 and 'true' all give 0.
 */
export const toAgeLimit = (isAdult: unknown) => (isAdult === true ? 19 : 0);

/** Names of screen view events, by screen. The first four screens are the host's. */
export const SCREEN_VIEW_EVENTS: Partial<Record<string, string>> = {
  login: 'login_view',
  sign_up: 'sign_up_view',
  cash_charge: 'cash_charge_view',
  free_charging: 'free_charging_view',
  search: 'search_landing_view',
  notification: 'notification_view',
  zedare: 'zedare_view',
  category_list: 'category_list_view',
  all_comments: 'all_comments_view',
};

/**
 * Passes on exactly these six keys, so a new parameter of a move event is dropped until it is
 * named both in the pattern and in `params`.
 */
const homeMove: Builder = ({ currentGenre, currentSubTab, currentTab, genre, subTab, tab }, name) => ({
  name,
  params: { currentGenre, currentSubTab, currentTab, genre, subTab, tab },
});

/**
 * A section type listed here changes the parameters of its event as well as the name, see
 * `sectionItem`.
 */
const SECTIONS_OF_OWN_NAME: Partial<Record<string, string>> = {
  top_carousel_cover: 'genre_home_select_banner',
  quick_menu: 'genre_home_select_quickmenu',
};

const sectionItem: Builder = (params, name) => {
  const { currentGenre, currentSubTab, currentTab, index, landingUrl, itemId, title, sectionTitle, type } = params;
  // Without a type there is no event at all: the undefined goes out through `toAmplitudeEvent`,
  // just as for an unknown name.
  if (!type) return undefined;
  const place = { currentGenre, currentSubTab, currentTab, index };
  const ownName = SECTIONS_OF_OWN_NAME[type];
  // With type 'quick_menu' and title 'A' the event is 'genre_home_select_quickmenu' with `name:
  // 'A'`. It carries the landing URL but neither the item's id nor the section.
  if (ownName) return { name: ownName, params: { ...place, landingUrl, name: title } };
  return { name, params: { ...place, itemId, itemName: title, sectionName: sectionTitle, sectionType: type } };
};

/** Builders of Amplitude events, by the composed name of the app's event. */
const BUILDERS: Partial<Record<string, Builder>> = {
  genre_home_view: ({ currentGenre, currentSubTab, currentTab }, name) => ({
    name,
    params: { currentGenre, currentSubTab, currentTab },
  }),
  genre_home_select_navigation_top: homeMove,
  genre_home_select_tab: homeMove,
  genre_home_select_sub_tab: homeMove,
  genre_home_select_section_item: sectionItem,
  notification_select_filter: ({ value }) => ({ name: 'notification_select_tab', params: { tabName: value } }),
  notification_select_item: ({ tabTitle, index, landingUrl, id, title, tag }, name) => ({
    name,
    params: { currentTab: tabTitle, index, landingUrl, messageId: id, messageName: title, messageType: tag },
  }),
  // Shares its event name with the instant items below. `sectionName` tells the two apart, and the
  // null index marks an entry without a place in the list.
  search_select_result_shortcut: ({ keyword }) => ({
    name: 'search_typing_select_item',
    params: { itemIndex: null, keyword, sectionName: 'SRP바로가기' },
  }),
  search_select_instant_item: ({ isAdultOnly, authorNames, itemId, itemIndex, itemName, keyword }) => ({
    name: 'search_typing_select_item',
    params: {
      ageLimit: toAgeLimit(isAdultOnly),
      author: authorNames,
      itemId,
      itemIndex,
      itemName,
      keyword,
      sectionName: '작품',
    },
  }),
  search_select_banner: ({ mainText }) => ({
    name: 'search_landing_select_item',
    params: { itemName: mainText, sectionName: '이벤트 배너' },
  }),
};

/** Builds the event for a push that is opened on any screen. */
const pushOpen: Builder = ({ pushUrl, pushId, title, pushCategory }) => ({
  name: 'push_open',
  params: { landingUrl: pushUrl, messageId: pushId, messageName: title, messageType: pushCategory },
});

export function toAmplitudeEvent(composedName: string, params: EventParams = {}): AmplitudeEvent | undefined {
  const build = entryOf(BUILDERS, composedName);
  if (build) return build(params, composedName);
  // The table comes first, so a builder for one screen's push event would win over this suffix
  // rule.
  return composedName.endsWith('select_app_push') ? pushOpen(params, composedName) : undefined;
}
