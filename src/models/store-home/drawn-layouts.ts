import { SectionLayout } from './section-layouts';

/** The sections that the store home can draw so far: the others must not take up place among them. */
const DRAWN: readonly string[] = [
  SectionLayout.AiRecommendation,
  SectionLayout.Bestseller,
  SectionLayout.EventHorizontal,
  SectionLayout.EventVertical,
  SectionLayout.Footer,
  SectionLayout.Group,
  SectionLayout.ImageGradientBanner,
  SectionLayout.Keyword,
  SectionLayout.NewRelease,
  SectionLayout.PreExclusive,
  SectionLayout.OnePick,
  SectionLayout.QuickMenu,
  SectionLayout.ReadingBook,
  SectionLayout.Selection,
  SectionLayout.SelectionCarousel,
  SectionLayout.SelectionCover,
  SectionLayout.SelectionHookingSentence,
  SectionLayout.SelectionMultiline,
  SectionLayout.SelectionOriginal,
  SectionLayout.TopCarouselBanner,
  SectionLayout.TopCarouselBook,
  SectionLayout.TopCarouselCover,
  SectionLayout.VerticalScrollWithOptionedTab,
];

export const isDrawn = ({ layout }: { layout: string }): boolean => DRAWN.includes(layout);
