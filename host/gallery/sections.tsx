import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { getView } from '#/api/store-home-views';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useWindowInfo } from '#/context/WindowInfo';
import { buildSections, type GenreHomeSection, type PlainSection } from '#/models/store-home/sections';
import { GenreHomeSectionView } from '#/screens/store-home/sections/GenreHomeSectionView';
import type { SectionProps, TopCarouselHandle } from '#/screens/store-home/sections/section-props';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { Group } from './parts';

const VIEWPORT = { height: 844, lowerThreshold: 844, upperThreshold: 844 };
const PAGE = 1;
const ignore = () => {};
const play = (_: number, carousel: TopCarouselHandle) => carousel.handleAutoplay('start');

/** Shortens a callback's argument to fit on a line. */
const brief = (value: unknown) => (typeof value === 'object' && value ? ((value as { title?: string }).title ?? '') || '…' : String(value));

/** A section as on the store home, as wide as the window, followed by its latest callbacks. */
export function ShownSection({ section }: { section: GenreHomeSection }) {
  const { width } = useWindowInfo();
  const [reports, setReports] = useState<string[]>([]);
  const [sectionProps] = useState(
    () =>
      new Proxy({} as SectionProps, {
        get:
          (_, name) =>
          (...args: unknown[]) =>
            setReports(known => [...known, `${String(name)}(${args.map(brief).join(', ')})`].slice(-3)),
      }),
  );
  const [scrollEventContext] = useState(() => {
    const offsets = new Map<number, number>();
    return { offsetMapRef: { current: offsets }, onScroll: (id: number, offset: number) => void offsets.set(id, offset) };
  });
  const frame = useRef<View>(null);
  useEffect(() => {
    // Every section counts as near the visible area, so it stays mounted. Long ones follow the scroll offset.
    const tellPlace = () => {
      const { top } = (frame.current as unknown as Element).getBoundingClientRect();
      ScreenBridge.emitGenreHomeScrollOffsets(PAGE, { [PAGE]: { [section.id]: 0, scrollOffset: -top, viewableOffsets: [0] } });
    };
    tellPlace();
    window.addEventListener('scroll', tellPlace, true);
    return () => window.removeEventListener('scroll', tellPlace, true);
  }, [section.id]);
  return (
    <View ref={frame} style={{ marginHorizontal: -16, width, overflow: 'hidden' }}>
      <GenreHomeSectionView
        scrollEventContext={scrollEventContext}
        section={section}
        sectionIndex={0}
        sectionProps={sectionProps}
        updateTopCarouselRef={play}
        viewId={PAGE}
        viewport={VIEWPORT}
        onLayout={ignore}
      />
      <ThemedText themeColor={VizeDezoz.fillSecondary} style={{ marginHorizontal: 16 }}>
        {reports.join(' · ')}
      </ThemedText>
    </View>
  );
}

interface Props<Section> {
  layout: Section extends GenreHomeSection ? Section['layout'] : never;
  /** A page of the stand-in store that has a section with this layout. */
  view: string;
  /** Returns the variants to show, by their names. */
  vary: (section: Section, view: string) => Record<string, Section>;
}

/** Variants of one of the store's sections. */
export function Sections<Section extends GenreHomeSection>({ layout, vary, view }: Props<Section>) {
  const { data } = useQuery({
    queryKey: ['gallery', view],
    queryFn: () => getView(`/v2/views/${view}?camel_case=true`),
    select: answer => answer && buildSections(answer.data.view.resources),
  });
  const section = data?.find(each => each.layout === layout) as Section | undefined;
  if (!section) return null;
  return Object.entries(vary(section, view)).map(([kind, each]) => (
    <Group key={kind} title={`${layout}: ${kind}`}>
      <ShownSection section={each} />
    </Group>
  ));
}

/** Returns a copy of the section whose items are still to be loaded. */
export const asLate = <Section extends PlainSection>(section: Section, view: string): Section => ({
  ...section,
  items: [],
  itemsAsyncResourceUrl: `/section-items/${view}/${section.id}?camel_case=true`,
});
