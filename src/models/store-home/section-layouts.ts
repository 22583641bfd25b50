import { getSnakeCase } from '#/base/name-case';

/** The layouts of store-home sections, as the server names them. */
export const SectionLayout = {
  TopCarouselCover: 'TopCarouselCover',
  TopCarouselBook: 'TopCarouselBook',
  TopCarouselBanner: 'TopCarouselBanner',
  // Spacers that the app adds below a carousel at the top of a page.
  TopCarouselCoverBump: 'TopCarouselCoverBump',
  TopCarouselBookBump: 'TopCarouselBookBump',
  TopCarouselBannerBump: 'TopCarouselBannerBump',
  QuickMenu: 'QuickMenu',
  ReadingBook: 'ReadingBook',
  Bestseller: 'Bestseller',
  Selection: 'Selection',
  SelectionHookingSentence: 'SelectionHookingSentence',
  SelectionCarousel: 'SelectionCarousel',
  NewRelease: 'NewRelease',
  AiRecommendation: 'AiRecommendation',
  SelectionMultiline: 'SelectionMultiline',
  Keyword: 'Keyword',
  RecentRead: 'RecentRead',
  SelectionPreview: 'SelectionPreview',
  SelectionCover: 'SelectionCover',
  EventVertical: 'EventVertical',
  EventHorizontal: 'EventHorizontal',
  SelectionOriginal: 'SelectionOriginal',
  Group: 'Group',
  Footer: 'Footer',
  OnePick: 'OnePick',
  ImageGradientBanner: 'ImageGradientBanner',
  VerticalScrollWithOptionedTab: 'VerticalScrollWithOptionedTab',
  PreExclusive: 'PreExclusive',
} as const;
export type SectionLayout = (typeof SectionLayout)[keyof typeof SectionLayout];

export const SectionItemLayout = {
  SelectionCarouselBookCover: 'SelectionCarouselBookCover',
  SelectionCarouselCharacter: 'SelectionCarouselCharacter',
} as const;
export type SectionItemLayout = (typeof SectionItemLayout)[keyof typeof SectionItemLayout];

/** Section ids of the spacers; a layout with an entry here is never reported as viewed. */
export const DummySectionIds: { readonly [layout in SectionLayout]?: number } = {
  TopCarouselCoverBump: -1,
  TopCarouselBookBump: -2,
  TopCarouselBannerBump: -3,
};

type SectionHeights = { Mobile: number | 'auto'; Tablet: number | 'auto' };

/**
 * Section heights on compact (`Mobile`) and wider (`Tablet`) windows. "auto" heights are measured after rendering.
 * Layouts that this app doesn't know yet are missing.
 */
export const GenreHomeSectionLayoutScheme: Readonly<Record<string, SectionHeights>> = {
  AI_RECOMMENDATION: { Mobile: 'auto', Tablet: 'auto' },
  BESTSELLER: { Mobile: 397, Tablet: 397 },
  EVENT_HORIZONTAL: { Mobile: 168, Tablet: 168 },
  EVENT_VERTICAL: { Mobile: 'auto', Tablet: 'auto' },
  FOOTER: { Mobile: 'auto', Tablet: 'auto' },
  GROUP: { Mobile: 371, Tablet: 371 },
  IMAGE_GRADIENT_BANNER: { Mobile: 58, Tablet: 58 },
  KEYWORD: { Mobile: 'auto', Tablet: 'auto' },
  NEW_RELEASE: { Mobile: 331, Tablet: 331 },
  ONE_PICK: { Mobile: 468, Tablet: 468 },
  PRE_EXCLUSIVE: { Mobile: 'auto', Tablet: 'auto' },
  QUICK_MENU: { Mobile: 127, Tablet: 127 },
  READING_BOOK: { Mobile: 397, Tablet: 397 },
  RECENT_READ: { Mobile: 'auto', Tablet: 'auto' },
  SELECTION: { Mobile: 331, Tablet: 331 },
  SELECTION_CAROUSEL: { Mobile: 274, Tablet: 274 },
  SELECTION_COVER: { Mobile: 408, Tablet: 408 },
  SELECTION_HOOKING_SENTENCE: { Mobile: 292, Tablet: 292 },
  SELECTION_MULTILINE: { Mobile: 'auto', Tablet: 'auto' },
  SELECTION_ORIGINAL: { Mobile: 'auto', Tablet: 'auto' },
  SELECTION_PREVIEW: { Mobile: 'auto', Tablet: 'auto' },
  TOP_CAROUSEL_BANNER: { Mobile: 216, Tablet: 256 },
  TOP_CAROUSEL_BANNER_BUMP: { Mobile: 26, Tablet: 26 },
  TOP_CAROUSEL_BOOK: { Mobile: 286, Tablet: 286 },
  TOP_CAROUSEL_BOOK_BUMP: { Mobile: 8, Tablet: 8 },
  TOP_CAROUSEL_COVER: { Mobile: 492, Tablet: 492 },
  TOP_CAROUSEL_COVER_BUMP: { Mobile: 16, Tablet: 16 },
  VERTICAL_SCROLL_WITH_OPTIONED_TAB: { Mobile: 'auto', Tablet: 'auto' },
};

/** Sections that are mounted at any distance from the visible part of the page. */
export const FORCE_MOUNT_SECTIONS: readonly SectionLayout[] = [
  SectionLayout.AiRecommendation,
  SectionLayout.Keyword,
  SectionLayout.VerticalScrollWithOptionedTab,
  SectionLayout.Footer,
];

export const LAZY_MOUNT_SECTIONS: readonly SectionLayout[] = [SectionLayout.AiRecommendation, SectionLayout.PreExclusive];

/** Placeholder sections for a loading sub-tab without layouts from the server. */
export const FALLBACK_SKELETONS: readonly SectionLayout[] = [
  SectionLayout.TopCarouselCover,
  SectionLayout.TopCarouselCoverBump,
  SectionLayout.EventVertical,
  SectionLayout.SelectionMultiline,
];
export const FALLBACK_VIEWABLE_SECTION_LAYOUTS = FALLBACK_SKELETONS.map(layout => ({ layout }));

export const transformPascalToUpperCase = (text: string) => getSnakeCase(text).toUpperCase();

/** The key of a layout in the height table. */
export const getSectionLayoutsKey = (layout: string) => transformPascalToUpperCase(layout);

export const isGroupSection = (section: { layout: string }) => section.layout === SectionLayout.Group;

export const isVerticalScrollWithOptionedTabSection = (section: { layout: string }) =>
  section.layout === SectionLayout.VerticalScrollWithOptionedTab;

export const notEmptyFilter = <T>(value: T): value is NonNullable<T> => value != null;
