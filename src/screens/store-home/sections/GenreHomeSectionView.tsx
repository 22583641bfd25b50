import { memo, useCallback } from 'react';
import { getSnakeCase } from '#/base/name-case';
import { SectionLayout } from '#/models/store-home/section-layouts';
import type { GenreHomeSection, GroupSection as GroupSectionRecord, OptionedTabSection, PlainSection } from '#/models/store-home/sections';
import { HorizontalBookSection } from './books/HorizontalBookSection';
import { HorizontalRankingBookSection } from './books/HorizontalRankingBookSection';
import { BumpSection } from './BumpSection';
import { Event } from './event/Event';
import { Footer } from './footer/Footer';
import { ImageGradientBanner } from './gradient-banner/ImageGradientBanner';
import { GroupSection } from './group/GroupSection';
import { Keyword } from './keyword/Keyword';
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

interface Props {
  /** Whether the user is on the page. */
  isFocusedSubTab?: boolean;
  /** Whether the store home's header shows its tab bar. */
  isTabComponentVisible?: boolean;
  scrollEventContext: ScrollEventContext;
  section: GenreHomeSection;
  sectionIndex: number;
  sectionProps: SectionProps;
  updateTopCarouselRef(sectionId: number, handle: TopCarouselHandle): void;
  viewId: number;
  viewport: SectionViewport;
  onLayout: ReportSectionHeight;
}

/** Draws a section as its layout wants it. A layout that the app doesn't know draws nothing. */
export const GenreHomeSectionView = memo(function GenreHomeSectionView({
  isFocusedSubTab,
  isTabComponentVisible,
  onLayout,
  scrollEventContext,
  section,
  sectionIndex,
  sectionProps: {
    logCarouselViewEvent,
    logGroupSectionTabEvent,
    logSwipeEvent,
    logTabViewDetailTab,
    logTabViewFilter,
    logTabViewOrder,
    onPressBanner,
    onPressBook,
    onPressCarousel,
    onPressCompanyInfo,
    onPressCover,
    onPressCustomerCenter,
    onPressEvent,
    onPressEventHeader,
    onPressHeader,
    onPressImageGradientBanner,
    onPressKeyword,
    onPressKeywordMore,
    onPressOnePick,
    onPressOnePickEvent,
    onPressQuickMenu,
    onPressSlot,
    onPressTermsOfPrivacy,
    onPressTermsOfUse,
    onPressVerticalScrollWithOptionedTabBook,
  },
  updateTopCarouselRef,
  viewId,
  viewport,
}: Props) {
  const { id, layout, title } = section;
  const logSwipe = () => logSwipeEvent('section', { sectionIndex, sectionTitle: title, sectionType: getSnakeCase(layout) });
  const registerCarousel = useCallback((handle: TopCarouselHandle) => updateTopCarouselRef(id, handle), [id, updateTopCarouselRef]);

  switch (layout) {
    case SectionLayout.TopCarouselBannerBump:
    case SectionLayout.TopCarouselBookBump:
    case SectionLayout.TopCarouselCoverBump:
      return <BumpSection section={section} onLayout={onLayout} />;
    case SectionLayout.TopCarouselCover:
      return (
        <TopCarouselCover
          isFocusedSubTab={isFocusedSubTab}
          isTabComponentVisible={isTabComponentVisible}
          logCarouselViewEvent={logCarouselViewEvent}
          logSwipeEvent={logSwipe}
          section={section as PlainSection<typeof layout>}
          updateTopCarouselRef={registerCarousel}
          onLayout={onLayout}
          onPressCover={onPressCover}
        />
      );
    case SectionLayout.TopCarouselBanner:
      return (
        <TopCarouselBanner
          isFocusedSubTab={isFocusedSubTab}
          logCarouselViewEvent={logCarouselViewEvent}
          logSwipeEvent={logSwipe}
          section={section as PlainSection<typeof layout>}
          updateTopCarouselRef={registerCarousel}
          onLayout={onLayout}
          onPressBanner={onPressBanner}
        />
      );
    case SectionLayout.Bestseller:
    case SectionLayout.ReadingBook:
      return (
        <HorizontalRankingBookSection
          logSwipeEvent={logSwipe}
          scrollEventContext={scrollEventContext}
          section={section as PlainSection<typeof layout>}
          onLayout={onLayout}
          onPressBook={onPressBook}
          onPressNavigate={onPressHeader}
        />
      );
    case SectionLayout.Group:
      return (
        <GroupSection
          logGroupSectionTabEvent={logGroupSectionTabEvent}
          logSwipeEvent={logSwipe}
          scrollEventContext={scrollEventContext}
          section={section as GroupSectionRecord}
          viewId={viewId}
          onLayout={onLayout}
          onPressMoreKeyword={onPressKeywordMore}
          onPressNavigate={onPressHeader}
          onPressSlot={onPressSlot}
        />
      );
    case SectionLayout.SelectionHookingSentence:
    case SectionLayout.NewRelease:
    case SectionLayout.Selection: {
      const isSimple = layout === SectionLayout.SelectionHookingSentence;
      return (
        <HorizontalBookSection
          displayType={isSimple ? 'simple' : 'default'}
          logSwipeEvent={logSwipe}
          scrollEventContext={scrollEventContext}
          section={section as PlainSection<typeof layout>}
          onLayout={onLayout}
          onPressBook={onPressBook}
          onPressNavigate={isSimple ? undefined : onPressHeader}
        />
      );
    }
    case SectionLayout.AiRecommendation:
      return (
        <AiRecommendation
          logSwipeEvent={logSwipe}
          scrollEventContext={scrollEventContext}
          section={section as PlainSection<typeof layout>}
          onLayout={onLayout}
          onPressBook={onPressBook}
          onPressNavigate={onPressHeader}
        />
      );
    case SectionLayout.PreExclusive:
      return (
        <AsyncSection
          logSwipeEvent={logSwipe}
          scrollEventContext={scrollEventContext}
          section={section as PlainSection<typeof layout>}
          onLayout={onLayout}
          onPressBook={onPressBook}
          onPressNavigate={onPressHeader}
        />
      );
    case SectionLayout.Keyword:
      return (
        <Keyword
          section={section as PlainSection<typeof layout>}
          onLayout={onLayout}
          onPress={onPressKeyword}
          onPressMore={onPressKeywordMore}
        />
      );
    case SectionLayout.QuickMenu:
      return (
        <QuickMenu
          logSwipeEvent={logSwipe}
          scrollEventContext={scrollEventContext}
          section={section as PlainSection<typeof layout>}
          onLayout={onLayout}
          onPress={onPressQuickMenu}
        />
      );
    case SectionLayout.EventHorizontal:
    case SectionLayout.EventVertical:
      return (
        <Event
          logSwipeEvent={logSwipe}
          scrollEventContext={scrollEventContext}
          section={section as PlainSection<typeof layout>}
          onLayout={onLayout}
          onPress={onPressEvent}
          onPressHeader={onPressEventHeader}
        />
      );
    case SectionLayout.ImageGradientBanner:
      return (
        <ImageGradientBanner section={section as PlainSection<typeof layout>} onLayout={onLayout} onPress={onPressImageGradientBanner} />
      );
    case SectionLayout.Footer:
      return (
        <Footer
          section={section as PlainSection<typeof layout>}
          onLayout={onLayout}
          onPressCompanyInfo={onPressCompanyInfo}
          onPressCustomerService={onPressCustomerCenter}
          onPressTermsOfPrivacy={onPressTermsOfPrivacy}
          onPressTermsOfUse={onPressTermsOfUse}
        />
      );
    case SectionLayout.TopCarouselBook:
      return (
        <TopCarouselBook
          logSwipeEvent={logSwipe}
          section={section as PlainSection<typeof layout>}
          onLayout={onLayout}
          onPressBook={onPressBook}
        />
      );
    case SectionLayout.SelectionCarousel:
      return (
        <SelectionCarousel
          logSwipeEvent={logSwipe}
          scrollEventContext={scrollEventContext}
          section={section as PlainSection<typeof layout>}
          onLayout={onLayout}
          onPressCarousel={onPressCarousel}
        />
      );
    case SectionLayout.SelectionCover:
      return (
        <SelectionCover
          logSwipeEvent={logSwipe}
          scrollEventContext={scrollEventContext}
          section={section as PlainSection<typeof layout>}
          onLayout={onLayout}
          onPressCover={onPressBook}
        />
      );
    case SectionLayout.SelectionOriginal:
      return <SelectionOriginal section={section as PlainSection<typeof layout>} onLayout={onLayout} onPressCover={onPressBook} />;
    case SectionLayout.SelectionMultiline: {
      const Grid = section.isLazyMountRequired ? SelectionMultilineWithAi : SelectionMultiline;
      return <Grid section={section as PlainSection<typeof layout>} viewport={viewport} onLayout={onLayout} onPressCover={onPressBook} />;
    }
    case SectionLayout.OnePick:
      return (
        <OnePick
          logSwipeEvent={logSwipe}
          scrollEventContext={scrollEventContext}
          section={section as PlainSection<typeof layout>}
          onLayout={onLayout}
          onPressEvent={onPressOnePickEvent}
          onPressItem={onPressOnePick}
          onPressNavigate={onPressHeader}
        />
      );
    case SectionLayout.VerticalScrollWithOptionedTab:
      return (
        <VerticalScrollWithOptionedTab
          isFocusedSubTab={isFocusedSubTab}
          isTabComponentVisible={isTabComponentVisible}
          logDetailTab={logTabViewDetailTab}
          logFilter={logTabViewFilter}
          logOrder={logTabViewOrder}
          section={section as OptionedTabSection}
          viewId={viewId}
          viewport={viewport}
          onLayout={onLayout}
          onPressBook={onPressVerticalScrollWithOptionedTabBook}
        />
      );
    default:
      return null;
  }
});
