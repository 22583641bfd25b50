import type { ComponentType } from 'react';
import { entryOf } from '#/base/entry-of';
import type { SectionLayout } from '#/models/store-home/section-layouts';
import { SelectionMultilineSkeleton, VerticalScrollWithOptionedTabSkeleton } from './book-grids';
import {
  GroupSectionSkeleton,
  HorizontalSelectionSkeleton,
  SelectionHookingSentenceSkeleton,
  VerticalSelectionSkeleton,
} from './book-rows';
import * as cards from './cards';
import * as carousels from './carousels';
import type { SectionSkeletonProps } from './parts';

const EmptySkeleton = () => null;

const SKELETONS: Readonly<Record<SectionLayout, ComponentType<SectionSkeletonProps>>> = {
  AiRecommendation: HorizontalSelectionSkeleton,
  Bestseller: VerticalSelectionSkeleton,
  EventHorizontal: cards.EventHorizontalSkeleton,
  EventVertical: cards.EventVerticalSkeleton,
  Footer: EmptySkeleton,
  Group: GroupSectionSkeleton,
  ImageGradientBanner: carousels.ImageGradientBannerSkeleton,
  Keyword: cards.KeywordSkeleton,
  NewRelease: HorizontalSelectionSkeleton,
  OnePick: cards.OnePickSectionSkeleton,
  PreExclusive: HorizontalSelectionSkeleton,
  QuickMenu: cards.QuickMenusSkeleton,
  ReadingBook: VerticalSelectionSkeleton,
  RecentRead: EmptySkeleton,
  Selection: HorizontalSelectionSkeleton,
  SelectionCarousel: cards.SelectionCarouselSectionSkeleton,
  SelectionCover: cards.SelectionCoverSkeleton,
  SelectionHookingSentence: SelectionHookingSentenceSkeleton,
  SelectionMultiline: SelectionMultilineSkeleton,
  SelectionOriginal: cards.SelectionOriginalSkeleton,
  SelectionPreview: EmptySkeleton,
  TopCarouselBanner: carousels.TopCarouselBannerSkeleton,
  TopCarouselBannerBump: carousels.TopCarouselBannerBumpSkeleton,
  TopCarouselBook: carousels.TopCarouselBookSkeleton,
  TopCarouselBookBump: carousels.TopCarouselBookBumpSkeleton,
  TopCarouselCover: carousels.TopCarouselCoverSkeleton,
  TopCarouselCoverBump: carousels.TopCarouselCoverBumpSkeleton,
  VerticalScrollWithOptionedTab: VerticalScrollWithOptionedTabSkeleton,
};

/** Returns an empty skeleton for a layout that the app doesn't know. */
export const getSectionSkeleton = (layout: string): ComponentType<SectionSkeletonProps> => entryOf(SKELETONS, layout) ?? EmptySkeleton;
