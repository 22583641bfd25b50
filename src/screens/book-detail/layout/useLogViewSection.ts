import { useEffect, useRef, useState } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import { Analytics } from '#/analytics/Analytics';
import { SectionEventEnum } from '#/analytics/names';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { SectionMeasure } from '../sections/SectionLayoutWrapper';
import { getSectionsInView, type MeasuredSections } from './section-views';

interface Options {
  /** Height of the fixed bars that cover the top of the list. */
  coveredHeight: number;
  itemId: string;
  isPageReady: boolean;
  screenName: string;
  /** Offset of the list that holds the sections. */
  scrollOffset: SharedValue<number>;
  /** All sections of the page, from top to bottom. */
  sections: readonly SectionEventEnum[];
  sectionStartOffset: number;
}

/** Limit of the wait for the sections' heights before the page may scroll. Later heights count too. */
const LONGEST_WAIT_MS = 1000;

const OWN_TARGETS: readonly SectionEventEnum[] = [SectionEventEnum.Preview, SectionEventEnum.ProductList];

export function useLogViewSection({ isPageReady, itemId, screenName, scrollOffset, ...page }: Options) {
  const { coveredHeight, sectionStartOffset, sections } = page;
  const { height: windowHeight } = useWindowInfo();
  const [measured, setMeasured] = useState<MeasuredSections>({});
  const inView = useRef<readonly SectionEventEnum[]>([]);

  // The preview fills slowly, and isn't waited for. Once the page may scroll, late sections don't stop it again.
  const isMeasured = isPageReady && sections.every(type => type === SectionEventEnum.Preview || measured[type]);
  const [isFullyLoaded, setIsFullyLoaded] = useState(isMeasured);
  if (isMeasured && !isFullyLoaded) setIsFullyLoaded(true);
  useEffect(() => {
    if (!isPageReady) return;
    const timer = setTimeout(() => setIsFullyLoaded(true), LONGEST_WAIT_MS);
    return () => clearTimeout(timer);
  }, [isPageReady]);

  const logViewEventByScrollOffset = useStableCallback((offset: number) => {
    const shown = { top: offset + coveredHeight, bottom: offset + windowHeight };
    const types = getSectionsInView(sections, measured, sectionStartOffset, shown);
    for (const type of new Set(types.filter(seen => !inView.current.includes(seen)))) {
      if (OWN_TARGETS.includes(type)) Analytics.logEvent(screenName, 'view', type, { itemId });
      else Analytics.logEvent(screenName, 'view', 'section', { itemId, title: measured[type]!.title, type });
    }
    inView.current = types;
  });
  useEffect(() => {
    if (isFullyLoaded) logViewEventByScrollOffset(scrollOffset.get());
  }, [isFullyLoaded, logViewEventByScrollOffset, measured, scrollOffset, sectionStartOffset, windowHeight]);

  const onSectionLayout = ({ event, title, type }: SectionMeasure) => {
    const { height } = event.nativeEvent.layout;
    setMeasured(known => ({ ...known, [type]: height > 0 ? { height, title } : undefined }));
  };
  return { isFullyLoaded, logViewEventByScrollOffset, onSectionLayout };
}
