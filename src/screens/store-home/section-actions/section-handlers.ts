/*
 * Turns each press, swipe or tab change in a section into an analytics event and, where something
 * is to open, a call to one of the openers. A press is logged before its opener is called. Most
 * events pass through `logHere`, which merges in the page's parameters, and presses on items also
 * go through `logItem`, which gives them a common shape. The handlers hold no state and reach
 * navigation only through `SectionOpeners`, so they can be tested without a screen.
 */
import { SettingsUrl } from '#/addresses/web-urls';
import { Analytics } from '#/analytics/Analytics';
import { getSnakeCase } from '#/base/name-case';
import type { RouteParams } from '#/context/route-params';
import type { MagicBook } from '#/models/book/magic-book';
import { SectionLayout } from '#/models/store-home/section-layouts';
import { GroupSectionType } from '#/models/store-home/sections';
import type { SectionName, SectionProps } from '../sections/section-props';
import type { LandingLink } from './useLinkOpen';

type Params = Record<string, unknown>;

/** Actions that a press can trigger. */
export interface SectionOpeners {
  openBook(book: RouteParams['ContentsHome']): void;
  openCustomerCenter(): void;
  openHeader: SectionProps['onPressHeader'];
  openKeywordFinder(page: RouteParams['KeywordFinder']): void;
  /**
   * The `useLinkOpen` implementation calls `fallback` only if the link has no `landingUrl`.
   */
  openLink(target: string, link: LandingLink, fallback?: () => void): void;
  openViewHome(page: RouteParams['ViewHome']): void;
  /** Whether the app is in its full-edition mode. */
  isZelkan: boolean;
}

/**
 * The fields that `logItem` handles by name. Further fields of an item go into the log as they
 * are.
 */
interface Item {
  id: string | number;
  title: string;
  landingUrl?: string | null;
}

/** New releases are whole series, so a press opens the series' page. */
const getBookId = ({ bookId, delegateId }: MagicBook, layout: string) => (layout === SectionLayout.NewRelease ? delegateId : bookId);

/** `getPageParams` and `openers` are called at each event, so that their values are current. */
export function buildSectionHandlers(screenName: string, getPageParams: () => Params, openers: () => SectionOpeners): SectionProps {
  const log = (action: string, target: string, params?: Params) => Analytics.logEvent(screenName, action, target, params);
  // The later spread wins, so an event's `title` replaces a `title` of the page.
  const logHere = (action: string, target: string, params: Params = {}) => log(action, target, { ...getPageParams(), ...params });
  const describe = ({ id, layout, title }: SectionName) => ({ sectionId: id, sectionTitle: title, type: getSnakeCase(layout) });

  // `others` comes first, so that an item's own `index` or `type` can't replace the values set
  // here. The item's `id` is logged as `itemId`, and `type` is the section's layout in snake case.
  const logItem = ({ id, landingUrl, title, ...others }: Item, index: number, section: SectionName) =>
    logHere('select', 'section_item', { ...others, index, itemId: id, landingUrl, title, ...describe(section) });

  const openBook = (id: string, { layout }: SectionName) => openers().openBook({ from: screenName, id, target: getSnakeCase(layout) });

  const pressLanding = (item: Item & LandingLink, index: number, section: SectionName) => {
    logItem(item, index, section);
    openers().openLink(section.layout, item);
  };

  // Unlike `describe`, this logs the section's title as `title`, since the header itself is the
  // pressed element.
  const logHeader = ({ id, layout, title }: SectionName) =>
    logHere('select', 'section_header', { sectionId: id, title, type: getSnakeCase(layout) });

  const pressPolicy = (target: string, title: string, landingUrl: string) => {
    logHere('select', target);
    openers().openLink(target, { landingUrl, title });
  };

  return {
    logCarouselViewEvent: (index, layout) => logHere('view', 'carousel', { index, type: getSnakeCase(layout) }),
    // Uses `log`, so the page's parameters are not part of this event. Every section type other
    // than `Keyword` counts as a daily tab.
    logGroupSectionTabEvent: ({ id, name }, sectionType, sectionId) =>
      log('select', sectionType === GroupSectionType.Keyword ? 'keyword_tab' : 'daily_tab', { name, sectionId, sectionType, unitId: id }),
    logSwipeEvent: (target, params) => logHere('swipe', target, params),
    logTabViewDetailTab: params => logHere('select', 'detail_tab', params),
    logTabViewFilter: params => logHere('select', 'filter', params),
    logTabViewOrder: params => logHere('select', 'order', params),
    onPressBanner: pressLanding,
    onPressCover: pressLanding,
    onPressEvent: pressLanding,

    onPressBook(book, index, section) {
      // The same id must be logged and opened. For `bookId` 12 and `delegateId` 1, a new release
      // uses 1 and other layouts use 12.
      const id = getBookId(book, section.layout);
      logItem({ id, title: book.displayTitle }, index, section);
      openBook(id, section);
    },
    onPressVerticalScrollWithOptionedTabBook(book, index, { analyticsParams, section }) {
      const id = getBookId(book, section.layout);
      // `analyticsParams` comes first, so that it can't replace the book's id or title. It still
      // overrides the page's parameters of the same name.
      logItem({ ...analyticsParams, id, title: book.displayTitle }, index, section);
      openBook(id, section);
    },
    onPressSlot({ bookId, title }, index, section) {
      // A slot has no `delegateId`, so its `bookId` is used whatever the layout.
      logItem({ id: bookId, title }, index, section);
      openBook(bookId, section);
    },
    onPressOnePick({ contents: { bookId, title } }, index, section) {
      logItem({ id: bookId, title }, index, section);
      openBook(bookId, section);
    },
    onPressOnePickEvent({ contents: { bookId, event, title } }, index, section) {
      // Without an event there is nothing to open, so nothing is logged either.
      if (!event) return;
      const { landingUrl, title: eventTitle } = event;
      // Written out instead of using `logItem`, because the event mixes two things: the id and
      // title of the book, and the title and address of its event.
      logHere('select', 'section_item', { eventTitle, index, itemId: bookId, landingUrl, title, ...describe(section) });
      openers().openLink(section.layout, event);
    },
    onPressQuickMenu(item, index, section) {
      logItem(item, index, section);
      // The copy is made after logging, which keeps `isZelkan` out of the event. The flag is read
      // at the press, so it follows a change of mode.
      openers().openLink(section.layout, { ...item, isZelkan: openers().isZelkan });
    },
    onPressCarousel(item, index, section) {
      const { bookId } = item.book;
      logItem({ ...item, id: bookId }, index, section);
      // The target is in snake case here, but `pressLanding` passes the layout as it is. An item
      // without an address opens its book instead.
      openers().openLink(getSnakeCase(section.layout), item, () => openBook(bookId, section));
    },

    onPressHeader(section, group) {
      logHeader(section);
      openers().openHeader(section, group);
    },
    onPressEventHeader(header) {
      logHeader(header);
      openers().openLink(header.layout, header);
    },

    // For keywords and banners, the page's parameters override the event's own.
    onPressKeyword({ analyticsParams, headerTitle, url }) {
      log('select', 'keyword', { ...analyticsParams, ...getPageParams() });
      openers().openKeywordFinder({ headerTitle, url });
    },
    onPressKeywordMore({ headerTitle, keywordId, sectionId, url }) {
      log('select', 'keyword_more', { headerTitle, keywordId, sectionId, ...getPageParams() });
      openers().openKeywordFinder({ headerTitle, url });
    },
    onPressImageGradientBanner(banner) {
      // If the page has a `title`, it replaces the banner's in the log. The screen that opens is
      // titled with `sectionTitle` in either case.
      log('select', 'image_gradient_banner', { ...banner, ...getPageParams() });
      openers().openViewHome({ landingPath: banner.landingPath, title: banner.sectionTitle });
    },

    onPressCompanyInfo: isOpen => logHere('toggle', 'company_info', { isOpen }),
    onPressCustomerCenter() {
      logHere('select', 'customer_center');
      openers().openCustomerCenter();
    },
    // The title is passed on with the link and is not logged.
    onPressTermsOfPrivacy: () => pressPolicy('terms_of_privacy', '개인정보 처리방침', SettingsUrl.Privacy),
    onPressTermsOfUse: () => pressPolicy('terms_of_use', '이용약관', SettingsUrl.Terms),
  };
}
