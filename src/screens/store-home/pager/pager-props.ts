import type { RefObject } from 'react';
import type { SubTab } from '#/models/store-home/navigation-record';
import type { SectionProps } from '../sections/section-props';

type Id = string | number;

/** A genre, or a tab of one. */
export interface Entry {
  id: Id;
  title: string;
}

/** Measured widths of a bar's labels by title: they outlive the bar. */
export type LabelWidths = RefObject<Map<string, number>>;

export interface GenreComponentProps {
  genreList: readonly Entry[];
  currentGenre: Entry;
  cartItemCount: number;
  /** For each page, whether it begins with a cover below the transparent header. */
  needsOverlayBackground: readonly boolean[];
  onPressGenre(genre: Pick<Entry, 'title'>): void;
  onPressCart(): void;
  onPressFreeChargingStation(): void;
  handleComputedGenreTabWidthsMap(index: number, width: number): void;
  computedGenreTabWidthsMapRef: LabelWidths;
}

export interface TabComponentProps {
  tabs: readonly Entry[];
  currentTab: Entry;
  /** A genre with one tab shows no bar for it. */
  isTabComponentVisible: boolean;
  onPressTab(tab: Entry, index: number): void;
  onPressCategoryListButton(): void;
  handleComputedTabWidthsMap(index: number, width: number): void;
  computedTabWidthsMapRef: LabelWidths;
}

/** How a page came to the front. */
export type SubTabActionType = 'tab' | 'swipe';

export interface SubTabComponentProps {
  subTabs: readonly SubTab[];
  selectedSubTab: SubTab;
  /** Ids of the pages that are loaded and drawn. */
  aliveSubTabs: readonly Id[];
  skeletonSectionLayouts: SubTab['sectionLayouts'];
  analyticParamsRef: { readonly current: Record<string, unknown> };
  screenName: string;
  onSubTabViewChanged(index: number, actionType: SubTabActionType): void;
  handleComputedSubTabWidthsMap(index: number, width: number, title: string): void;
  computedSubTabWidthsMapRef: LabelWidths;
}

export interface GenreHomeViewPagerProps {
  initialPage?: number;
  genreComponentProps: GenreComponentProps;
  tabComponentProps: TabComponentProps;
  subTabComponentProps: SubTabComponentProps;
  sectionProps: SectionProps;
}

export interface GenreHomeViewPagerHandle {
  /** Shows a page as if its sub-tab were pressed. */
  setSubTabIndex(index: number): void;
  /** Covers the pages until those of the new tab are there. */
  onTabChanged(): void;
  updateAdditionalScrollOffset(offset: number): void;
}
