import type { SectionGroup } from '#/api/store-home-views';
import type { MagicBook } from '#/models/book/magic-book';
import type {
  CarouselItem,
  EventItem,
  LandingItem,
  OnePickItem,
  QuickMenuItem,
  SelectionCarouselItem,
} from '#/models/store-home/section-items';
import type { GenreHomeSection, GroupSectionType } from '#/models/store-home/sections';

/** The fields of a section that press handlers and events receive. */
export type SectionName = Pick<GenreHomeSection, 'id' | 'layout' | 'title'>;

type Params = Record<string, unknown>;

interface PressedSlot {
  bookId: string;
  title: string;
}

/** Handlers for every press and event in a page's sections. They log first and then act; sections do neither. */
export interface SectionProps {
  logCarouselViewEvent(page: number, layout: string): void;
  logGroupSectionTabEvent(unit: SectionGroup['groupUnit'], type: GroupSectionType, sectionId: number): void;
  logSwipeEvent(target: string, params: Params): void;
  logTabViewDetailTab(params: Params): void;
  logTabViewFilter(params: Params): void;
  logTabViewOrder(params: Params): void;
  onPressBanner(item: CarouselItem, index: number, section: SectionName): void;
  onPressBook(book: MagicBook, index: number, section: SectionName): void;
  onPressCarousel(item: SelectionCarouselItem, index: number, section: SectionName): void;
  onPressCompanyInfo(isOpen: boolean): void;
  onPressCover(item: CarouselItem, index: number, section: SectionName): void;
  onPressCustomerCenter(): void;
  onPressEvent(item: EventItem & { layout: string }, index: number, section: SectionName): void;
  onPressEventHeader(header: SectionName & Pick<LandingItem, 'landingUrl'>): void;
  /** `group` is the selected group of a group section. */
  onPressHeader(section: GenreHomeSection, group?: SectionGroup): void;
  onPressImageGradientBanner(banner: { landingPath: string; sectionId: number; sectionTitle: string }): void;
  onPressKeyword(keyword: { url: string; headerTitle: string; analyticsParams: Params }): void;
  onPressKeywordMore(keyword: { url: string; headerTitle: string; sectionId: number; keywordId?: number }): void;
  onPressOnePick(item: OnePickItem, index: number, section: SectionName): void;
  onPressOnePickEvent(item: OnePickItem, index: number, section: SectionName): void;
  onPressQuickMenu(item: QuickMenuItem, index: number, section: SectionName): void;
  onPressSlot(slot: PressedSlot, index: number, section: SectionName): void;
  onPressTermsOfPrivacy(): void;
  onPressTermsOfUse(): void;
  onPressVerticalScrollWithOptionedTabBook(
    book: MagicBook,
    index: number,
    place: { section: SectionName; analyticsParams: { detailTab: string; filter: string; order: string } },
  ): void;
}

/** Reports a section's height in points, which is an estimate until the section has been laid out. */
export type ReportSectionHeight = (section: GenreHomeSection, height: number, isEstimated?: boolean) => void;

/** The visible part of a page. The thresholds are its edges, relative to the scroll offset. */
export interface SectionViewport {
  height: number;
  upperThreshold: number;
  lowerThreshold: number;
}

/** Keeps the scroll offsets of the lists on a page by section id, so that a list restores its offset when mounted again. */
export interface ScrollEventContext {
  offsetMapRef: { readonly current: Map<number, number> };
  onScroll(sectionId: number, offset: number): void;
}

/** Lets a page control its top carousel. */
export interface TopCarouselHandle {
  handleAutoplay(command: 'start' | 'stop'): void;
  handleViewable(isViewable: boolean): void;
}
