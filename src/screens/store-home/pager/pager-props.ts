import type { SubTab } from '#/models/store-home/navigation-record';
import type { HeaderEntries, HeaderHandlers } from '../header/GenreHomeSwipeTab';
import type { SectionProps } from '../sections/section-props';

/** How the user changed the page. */
export type SubTabActionType = 'tab' | 'swipe';

export interface GenreHomeViewPagerProps extends HeaderEntries, HeaderHandlers {
  initialPage?: number;
  /** For each page, whether it begins with a cover behind the transparent header. */
  needsOverlayBackground: readonly boolean[];
  /** Ids of the pages that are loaded and rendered. */
  aliveSubTabs: readonly SubTab['id'][];
  skeletonSectionLayouts: SubTab['sectionLayouts'];
  analyticParamsRef: { readonly current: Record<string, unknown> };
  screenName: string;
  sectionProps: SectionProps;
  onSubTabViewChanged(index: number, actionType: SubTabActionType): void;
}

export interface GenreHomeViewPagerHandle {
  /** Shows a page as if its sub-tab were pressed. */
  setSubTabIndex(index: number): void;
}
