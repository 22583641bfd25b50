/*
 * Joins scrolling, section heights, view logging and carousel playback for one page. Heights
 * reported by the sections go into state and on to `useViewableSections`. An offset passed to
 * `see` becomes a list of sections, which is kept in `place`, sent to the sections, and then given
 * to the view log and the carousels. `place` is a ref, so storing an offset doesn't render the
 * page, and callbacks read the latest values from it.
 */
import { useCallback, useRef, useState } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { GenreHomeSection } from '#/models/store-home/sections';
import { useGenreHomeScrollOffsets } from '../scrolling/useGenreHomeScrollOffsets';
import { useSectionScrollEventContext } from '../scrolling/useSectionScrollEventContext';
import { useViewableSections } from '../scrolling/useViewableSections';
import type { ViewableSection } from '../scrolling/viewable-sections';
import type { ReportSectionHeight, SectionViewport, TopCarouselHandle } from '../sections/section-props';
import { sectionViewLog } from './section-view-log';
import { useTopCarouselControl } from './useTopCarouselControl';

const NOTHING_SEEN: readonly ViewableSection[] = [];

interface Options {
  /** Whether the user is on the page. Carousels play and section views are logged only then. */
  isFocused: boolean;
  logView: (params: object) => void;
  sections: readonly GenreHomeSection[];
  viewId: number;
  viewport: SectionViewport;
}

/** Tracks a page's scroll offset, section heights and visible sections. */
export function useSectionPage({ isFocused, logView, sections, viewId, viewport }: Options) {
  const [heights, setHeights] = useState<ReadonlyMap<number, number>>(new Map());
  // A correct estimate changes no height, so this counter triggers the log of the first views.
  const [settledEstimates, setSettledEstimates] = useState(0);
  const { handleViewableSections, viewableOffsets } = useViewableSections({ computedSectionHeightMap: heights, sections, viewport });
  const reportOffsets = useGenreHomeScrollOffsets({ viewId });
  const { scrollEventContext } = useSectionScrollEventContext();
  const log = useStableCallback(logView);
  // The state initializer keeps one log for the page's lifetime, so the ids it has already logged
  // survive renders.
  const [views] = useState(() => sectionViewLog(params => log(params)));
  const carousels = useTopCarouselControl();
  const place = useRef({ list: NOTHING_SEEN, offset: 0 });

  /** Sends the scroll offset to the sections, which render when they are near. */
  const tellSections = useStableCallback(() => reportOffsets(place.current.offset, viewableOffsets, place.current.list));

  // Reuses the list from the last `see` or `lookAgain` instead of computing a new one. The offset
  // must be stored first, since `tellSections` reads it from `place`.
  const drawAround = useStableCallback((offset: number) => {
    place.current.offset = offset;
    tellSections();
  });

  // The list is replaced before `drawAround` sends it. An unfocused page still informs its
  // sections, but logs nothing and leaves its carousels alone.
  const see = useStableCallback((offset: number) => {
    place.current.list = handleViewableSections(offset);
    drawAround(offset);
    if (!isFocused) return;
    views.follow(place.current.list);
    carousels.follow(place.current.list);
  });

  /** Updates the visible sections after the page has changed. */
  const lookAgain = useCallback(() => {
    place.current.list = handleViewableSections(place.current.offset);
  }, [handleViewableSections]);

  // Forgetting the logged ids lets the same sections be logged again on the next visit.
  const leave = useCallback(() => {
    views.forget();
    place.current = { list: NOTHING_SEEN, offset: 0 };
    reportOffsets(0, [], NOTHING_SEEN);
  }, [reportOffsets, views]);

  // Its identity changes with `heights`, so an effect that depends on it runs again after each new
  // height, until `catchUp` finds the visible sections final.
  const logFirstViews = useCallback(
    (countBy?: 'page' | 'seen') => views.catchUp(handleViewableSections(place.current.offset), id => heights.has(id), countBy),
    [handleViewableSections, heights, views],
  );

  const onSectionsLayout: ReportSectionHeight = useCallback(
    (section, height, isEstimated = false) => {
      if (views.noteHeight(section, height, isEstimated)) setSettledEstimates(count => count + 1);
      // Returning the same map lets React skip the update when a height is reported twice. A
      // height of 0 is stored too, so an empty section counts as measured in `logFirstViews`.
      setHeights(known => (known.get(section.id) === height ? known : new Map(known).set(section.id, height)));
    },
    [views],
  );

  // A carousel that registers while the list is still empty is told to stop. A later `see` on the
  // focused page starts it if it is visible.
  const updateTopCarouselRef = useStableCallback((sectionId: number, handle: TopCarouselHandle) =>
    carousels.register(sectionId, handle, place.current.list, isFocused),
  );

  return {
    drawAround,
    leave,
    logFirstViews,
    lookAgain,
    onSectionsLayout,
    place,
    scrollEventContext,
    see,
    settledEstimates,
    tellSections,
    updateTopCarouselRef,
    viewableOffsets,
    views,
  };
}
