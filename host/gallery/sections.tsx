import { useQuery } from '@tanstack/react-query';
<<<<<<< HEAD
import { useEffect, useState } from 'react';
=======
import { useEffect, useRef, useState } from 'react';
>>>>>>> 4cfbb5d (Draw grids of books and one-pick cards in the store home; sections in the gallery)
import { View } from 'react-native';
import { getView } from '#/api/store-home-views';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useWindowInfo } from '#/context/WindowInfo';
<<<<<<< HEAD
import { buildSections, type GenreHomeSection, type PlainSection } from '#/models/store-home/sections';
import { GenreHomeSectionView } from '#/screens/store-home/sections/GenreHomeSectionView';
import type { SectionProps } from '#/screens/store-home/sections/section-props';
=======
import { buildSections, type GenreHomeSection } from '#/models/store-home/sections';
import { GenreHomeSectionView } from '#/screens/store-home/sections/GenreHomeSectionView';
import type { ScrollEventContext, SectionProps } from '#/screens/store-home/sections/section-props';
>>>>>>> 4cfbb5d (Draw grids of books and one-pick cards in the store home; sections in the gallery)
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { Group } from './parts';

<<<<<<< HEAD
const VIEWPORT = { height: 844, lowerThreshold: 844, upperThreshold: 844 };
const PAGE = 1;
const ignore = () => {};

/** What a handler was told, short enough for a line. */
const brief = (value: unknown) => (typeof value === 'object' && value ? ((value as { title?: string }).title ?? '') || '…' : String(value));

/** A section as the store home draws it, as wide as the window, with what it told last. */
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
  useEffect(() => {
    // All sections of the gallery are near.
    ScreenBridge.emitGenreHomeScrollOffsets(PAGE, { [PAGE]: { [section.id]: 0, scrollOffset: 0, viewableOffsets: [0] } });
  }, [section.id]);
  return (
    <View style={{ marginHorizontal: -16, width, overflow: 'hidden' }}>
      <GenreHomeSectionView
        scrollEventContext={scrollEventContext}
        section={section}
        sectionIndex={0}
        sectionProps={sectionProps}
        updateTopCarouselRef={ignore}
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
  /** A page of the stand-in store that has such a section. */
  view: string;
  /** Sections to show, by what is special about each. */
  vary: (section: Section, view: string) => Record<string, Section>;
}

/** A section of the store, and others made from it. */
export function Sections<Section extends GenreHomeSection>({ layout, vary, view }: Props<Section>) {
=======
/** The sections of one of the store's pages, by its name ("webtoon"). */
export function useStoreSections(view: string): readonly GenreHomeSection[] {
>>>>>>> 4cfbb5d (Draw grids of books and one-pick cards in the store home; sections in the gallery)
  const { data } = useQuery({
    queryKey: ['gallery', view],
    queryFn: () => getView(`/v2/views/${view}?camel_case=true`),
    select: answer => answer && buildSections(answer.data.view.resources),
  });
<<<<<<< HEAD
  const section = data?.find(each => each.layout === layout) as Section | undefined;
  if (!section) return null;
  return Object.entries(vary(section, view)).map(([kind, each]) => (
    <Group key={kind} title={`${layout}: ${kind}`}>
      <ShownSection section={each} />
    </Group>
  ));
}

/** The same section with its items still to be loaded. */
export const asLate = <Section extends PlainSection>(section: Section, view: string): Section => ({
  ...section,
  items: [],
  itemsAsyncResourceUrl: `/section-items/${view}/${section.id}?camel_case=true`,
});
=======
  return data ?? [];
}

/** Where the store sends a section's items from when its page comes without them. */
export const lateItemsUrl = (view: string, { id }: GenreHomeSection) => `/section-items/${view}/${id}?camel_case=true`;

const ignore = () => {};

/** Every press and event of a section, told by its name. */
const tellAll = (tell: (name: string) => void) =>
  new Proxy({} as SectionProps, {
    get:
      (_, name) =>
      (...args: unknown[]) =>
        tell(`${String(name)} ${args.filter(arg => typeof arg !== 'object').join(' ')}`),
  });

/** A section as a page of the store home draws it, as wide as the window, with what it told last. */
export function Section({ name, section }: { name: string; section: GenreHomeSection }) {
  const { height: windowHeight } = useWindowInfo();
  const [told, setTold] = useState<string[]>([]);
  const [height, setHeight] = useState<number>();
  const [sectionProps] = useState(() => tellAll(text => setTold(known => [...known, text].slice(-4))));
  const [scrollEventContext] = useState((): ScrollEventContext => ({ offsetMapRef: { current: new Map() }, onScroll: ignore }));
  const place = useRef<View>(null);

  useEffect(() => {
    const tellPlace = () => {
      const { top } = (place.current as unknown as Element).getBoundingClientRect();
      ScreenBridge.emitGenreHomeScrollOffsets(name, { [name]: { scrollOffset: -top, viewableOffsets: [0], [section.id]: 0 } });
    };
    tellPlace();
    window.addEventListener('scroll', tellPlace, true);
    return () => window.removeEventListener('scroll', tellPlace, true);
  }, [height, name, section.id]);

  return (
    <Group title={name}>
      <View ref={place} style={{ marginHorizontal: -16, flexGrow: 1, width: 'auto', maxWidth: '110%' }}>
        <GenreHomeSectionView
          scrollEventContext={scrollEventContext}
          section={section}
          sectionIndex={0}
          sectionProps={sectionProps}
          updateTopCarouselRef={ignore}
          viewId={0}
          viewport={{ height: windowHeight, lowerThreshold: windowHeight, upperThreshold: 0 }}
          onLayout={(_, reported) => setHeight(reported)}
        />
        <ThemedText themeColor={VizeDezoz.fillSecondary} style={{ marginHorizontal: 16 }}>
          {[`${height ?? 'no'} points high`, ...told].join(' · ')}
        </ThemedText>
      </View>
    </Group>
  );
}
>>>>>>> 4cfbb5d (Draw grids of books and one-pick cards in the store home; sections in the gallery)
