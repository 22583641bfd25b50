import { memo, useCallback } from 'react';
import { getSnakeCase } from '#/base/name-case';
import { SectionLayout } from '#/models/store-home/section-layouts';
import type { GenreHomeSection } from '#/models/store-home/sections';
import { FatalErrorBoundary } from '#/ui/errors/FatalErrorBoundary';
import { HorizontalBookSection } from './books/HorizontalBookSection';
import { HorizontalRankingBookSection } from './books/HorizontalRankingBookSection';
import { BumpSection } from './BumpSection';
import { Event } from './event/Event';
import { Footer } from './footer/Footer';
import { ImageGradientBanner } from './gradient-banner/ImageGradientBanner';
import { GroupSection } from './group/GroupSection';
import { Keyword } from './keyword/Keyword';
import { NoSection } from './kit/NoSection';
import { SelectionMultiline } from './multiline/SelectionMultiline';
import { SelectionMultilineWithAi } from './multiline/SelectionMultilineWithAi';
import { OnePick } from './one-pick/OnePick';
import { VerticalScrollWithOptionedTab } from './optioned-tab/VerticalScrollWithOptionedTab';
import { QuickMenu } from './quick-menu/QuickMenu';
import { AiRecommendation } from './recommendation/AiRecommendation';
import { AsyncSection } from './recommendation/AsyncSection';
import type { ReportSectionHeight, ScrollEventContext, SectionProps, SectionViewport, TopCarouselHandle } from './section-props';
import { SelectionCarousel } from './selections/SelectionCarousel';
import { SelectionCover } from './selections/SelectionCover';
import { SelectionOriginal } from './selections/SelectionOriginal';
import { TopCarouselBanner } from './top-carousel/TopCarouselBanner';
import { TopCarouselBook } from './top-carousel/TopCarouselBook';
import { TopCarouselCover } from './top-carousel/TopCarouselCover';

/**
 * What the page passes to each section, whatever its layout. `SectionByLayout` hands a component
 * only the parts that it takes.
 */
export interface SectionViewProps {
  /** Whether the user is on the page. */
  isFocusedSubTab?: boolean;
  /** Whether the store home's header shows its tab bar. */
  isTabComponentVisible?: boolean;
  /**
   * Shared by sections, with offsets kept under each section's id.
   */
  scrollEventContext: ScrollEventContext;
  section: GenreHomeSection;
  /**
   * Used here only to log swipes.
   */
  sectionIndex: number;
  sectionProps: SectionProps;
  /**
   * Receives the section's id along with the handle, so that one function can serve all carousels
   * of a page.
   */
  updateTopCarouselRef(sectionId: number, handle: TopCarouselHandle): void;
  viewId: number;
  /**
   * Goes only to the multiline grids and to `VerticalScrollWithOptionedTab`.
   */
  viewport: SectionViewport;
  /**
   * Takes the section and its height. A section that failed to render reports 0 through the same
   * function.
   */
  onLayout: ReportSectionHeight;
}

/**
 * A component of its own, because an error boundary catches only errors thrown below it. Code
 * moved from here into `GenreHomeSectionView` would no longer be covered by the section's
 * boundary.
 */
function SectionByLayout({
  isFocusedSubTab,
  isTabComponentVisible,
  onLayout,
  scrollEventContext,
  section,
  sectionIndex,
  sectionProps: handlers,
  updateTopCarouselRef,
  viewId,
  viewport,
}: SectionViewProps) {
  const { id, layout, title } = section;
  // Adds the section's place, title and type, so that the components can log a swipe without
  // knowing them.
  const logSwipeEvent = () => handlers.logSwipeEvent('section', { sectionIndex, sectionTitle: title, sectionType: getSnakeCase(layout) });
  // Stands before the switch because hooks must run in the same order on each render. It binds the
  // section's id and keeps its identity until the id or the page's function changes, so an effect
  // that depends on it doesn't run again on each render.
  const registerCarousel = useCallback((handle: TopCarouselHandle) => updateTopCarouselRef(id, handle), [id, updateTopCarouselRef]);

  // Shared props of the layouts that log swipes and get the stored scroll offsets.
  const row = { logSwipeEvent, onLayout, scrollEventContext };
  // Carousels at the top also learn whether their page is in use, and register a handle with the
  // page. They get no `scrollEventContext`.
  const topCarousel = {
    isFocusedSubTab,
    logCarouselViewEvent: handlers.logCarouselViewEvent,
    logSwipeEvent,
    onLayout,
    updateTopCarouselRef: registerCarousel,
  };
  const { onPressBook, onPressHeader } = handlers;

  // Each case narrows `section` to the type of its layout, so that the component below gets the
  // section type it expects.
  switch (section.layout) {
    // These layouts have no content. They only take up space and report its height.
    case SectionLayout.TopCarouselBannerBump:
    case SectionLayout.TopCarouselBookBump:
    case SectionLayout.TopCarouselCoverBump:
      return <BumpSection section={section} onLayout={onLayout} />;
    case SectionLayout.TopCarouselCover:
      return (
        <TopCarouselCover
          {...topCarousel}
          isTabComponentVisible={isTabComponentVisible}
          section={section}
          onPressCover={handlers.onPressCover}
        />
      );
    case SectionLayout.TopCarouselBanner:
      return <TopCarouselBanner {...topCarousel} section={section} onPressBanner={handlers.onPressBanner} />;
    // Takes none of the focus, view logging or handle props of the other two carousels, so
    // `topCarousel` is not spread here.
    case SectionLayout.TopCarouselBook:
      return <TopCarouselBook logSwipeEvent={logSwipeEvent} section={section} onLayout={onLayout} onPressBook={onPressBook} />;
    // Besides presses, this layout logs changes of its tab, filter and order, each through a
    // handler of its own.
    case SectionLayout.VerticalScrollWithOptionedTab:
      return (
        <VerticalScrollWithOptionedTab
          isFocusedSubTab={isFocusedSubTab}
          isTabComponentVisible={isTabComponentVisible}
          logDetailTab={handlers.logTabViewDetailTab}
          logFilter={handlers.logTabViewFilter}
          logOrder={handlers.logTabViewOrder}
          section={section}
          viewId={viewId}
          viewport={viewport}
          onLayout={onLayout}
          onPressBook={handlers.onPressVerticalScrollWithOptionedTabBook}
        />
      );
    case SectionLayout.Bestseller:
    case SectionLayout.ReadingBook:
      return <HorizontalRankingBookSection {...row} section={section} onPressBook={onPressBook} onPressNavigate={onPressHeader} />;
    // Has no `onPressNavigate`, so unlike the case below it can't open a whole list from its
    // header.
    case SectionLayout.SelectionHookingSentence:
      return <HorizontalBookSection {...row} displayType="simple" section={section} onPressBook={onPressBook} />;
    case SectionLayout.NewRelease:
    case SectionLayout.Selection:
      return <HorizontalBookSection {...row} section={section} onPressBook={onPressBook} onPressNavigate={onPressHeader} />;
    case SectionLayout.PreExclusive:
      return <AsyncSection {...row} section={section} onPressBook={onPressBook} onPressNavigate={onPressHeader} />;
    case SectionLayout.AiRecommendation:
      return <AiRecommendation {...row} section={section} onPressBook={onPressBook} onPressNavigate={onPressHeader} />;
    case SectionLayout.Group:
      return (
        <GroupSection
          {...row}
          logGroupSectionTabEvent={handlers.logGroupSectionTabEvent}
          section={section}
          viewId={viewId}
          onPressMoreKeyword={handlers.onPressKeywordMore}
          onPressNavigate={onPressHeader}
          onPressSlot={handlers.onPressSlot}
        />
      );
    case SectionLayout.SelectionCover:
      // The cover stands for a book here, so a press opens that book. In `TopCarouselCover`, a
      // press follows the item's link instead.
      return <SelectionCover {...row} section={section} onPressCover={onPressBook} />;
    case SectionLayout.SelectionCarousel:
      return <SelectionCarousel {...row} section={section} onPressCarousel={handlers.onPressCarousel} />;
    case SectionLayout.SelectionOriginal:
      // Gets neither the swipe log nor the stored offsets, so `row` is not spread.
      return <SelectionOriginal section={section} onLayout={onLayout} onPressCover={onPressBook} />;
    case SectionLayout.SelectionMultiline: {
      // The two grids are different component types. If the flag changes for a section, React
      // unmounts one and mounts the other, and state inside is lost.
      const Grid = section.isLazyMountRequired ? SelectionMultilineWithAi : SelectionMultiline;
      return <Grid section={section} viewport={viewport} onLayout={onLayout} onPressCover={onPressBook} />;
    }
    case SectionLayout.Keyword:
      return <Keyword section={section} onLayout={onLayout} onPress={handlers.onPressKeyword} onPressMore={handlers.onPressKeywordMore} />;
    case SectionLayout.QuickMenu:
      return <QuickMenu {...row} section={section} onPress={handlers.onPressQuickMenu} />;
    case SectionLayout.EventHorizontal:
    case SectionLayout.EventVertical:
      // The event header has its own handler, which opens the section's link, whereas
      // `onPressHeader` opens a list or a group.
      return <Event {...row} section={section} onPress={handlers.onPressEvent} onPressHeader={handlers.onPressEventHeader} />;
    case SectionLayout.OnePick:
      // An item has two targets: the book itself, and the event attached to it, if there is one.
      return (
        <OnePick
          {...row}
          section={section}
          onPressEvent={handlers.onPressOnePickEvent}
          onPressItem={handlers.onPressOnePick}
          onPressNavigate={onPressHeader}
        />
      );
    case SectionLayout.ImageGradientBanner:
      return <ImageGradientBanner section={section} onLayout={onLayout} onPress={handlers.onPressImageGradientBanner} />;
    case SectionLayout.Footer:
      return (
        <Footer
          section={section}
          onLayout={onLayout}
          onPressCompanyInfo={handlers.onPressCompanyInfo}
          onPressCustomerService={handlers.onPressCustomerCenter}
          onPressTermsOfPrivacy={handlers.onPressTermsOfPrivacy}
          onPressTermsOfUse={handlers.onPressTermsOfUse}
        />
      );
    // No height is reported from here. Without a measured height, the section tops use the
    // layout's fixed height, or 0 if it has none.
    default:
      return null;
  }
}

/** Renders a section by its layout. Sections with an unknown layout or a render error take up no space on the page. */
export const GenreHomeSectionView = memo(function GenreHomeSectionView(props: SectionViewProps) {
  // The fallback needs `onLayout` too, or the page would go on counting the height from before the
  // error. With `section` as the reset key, a newly loaded section object gets another try, while
  // a render with the same object keeps the fallback.
  const { onLayout, section } = props;
  return (
    <FatalErrorBoundary
      fallback={<NoSection section={section} onLayout={onLayout} />}
      resetKey={section}
      screenName={`section ${section.layout}`}
    >
      <SectionByLayout {...props} />
    </FatalErrorBoundary>
  );
});
