/*
 * Holds the section layouts that can be drawn and tests a section against them.
 */
import { SectionLayout } from '#/models/store-home/section-layouts';

/** The sections that `GenreHomeSectionView` can draw so far. */
const DRAWN: readonly string[] = [
  SectionLayout.Bestseller,
  SectionLayout.NewRelease,
  SectionLayout.ReadingBook,
  SectionLayout.Selection,
  SectionLayout.SelectionHookingSentence,
  SectionLayout.TopCarouselBanner,
  SectionLayout.TopCarouselBannerBump,
  SectionLayout.TopCarouselBookBump,
  SectionLayout.TopCarouselCover,
  SectionLayout.TopCarouselCoverBump,
];

/**
 * Compares the exact string, so a layout that isn't listed, known or not, gives false and no
 * error.
 */
export const isDrawn = ({ layout }: { layout: string }): boolean => DRAWN.includes(layout);
