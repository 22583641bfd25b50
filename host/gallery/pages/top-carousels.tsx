import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';
import { getView } from '#/api/store-home-views';
import { buildSections, type PlainSection } from '#/models/store-home/sections';
import type { TopCarouselHandle } from '#/screens/store-home/sections/section-props';
import { TopCarouselBanner } from '#/screens/store-home/sections/top-carousel/TopCarouselBanner';
import { TopCarouselCover } from '#/screens/store-home/sections/top-carousel/TopCarouselCover';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { Group } from '../parts';
import { asLate, Sections } from '../sections';

export const title = 'Carousels at the top of a page';

type Carousel = PlainSection<'TopCarouselBanner'> | PlainSection<'TopCarouselCover'>;

const play = (handle: TopCarouselHandle) => handle.handleAutoplay('start');
const ignore = () => {};

/** As wide as the window, with what it told last. */
function Shown({ section }: { section: Carousel }) {
  const [reports, setReports] = useState<string[]>([]);
  const [report] = useState(() => (text: string) => setReports(known => [...known, text].slice(-6)));
  const [handlers] = useState(() => ({
    logCarouselViewEvent: (page: number) => report(`view ${page}`),
    logSwipeEvent: () => report('swipe'),
    onLayout: ignore,
    updateTopCarouselRef: play,
  }));
  const [press] = useState(() => (_: unknown, index: number) => report(`press ${index}`));
  return (
    <View style={{ marginHorizontal: -16, width: 'auto', flexGrow: 1 }}>
      {section.layout === 'TopCarouselBanner' ? (
        <TopCarouselBanner {...handlers} section={section} onPressBanner={press} />
      ) : (
        <TopCarouselCover {...handlers} section={section} onPressCover={press} />
      )}
      <ThemedText themeColor={VizeDezoz.fillSecondary} style={{ marginHorizontal: 16 }}>
        {reports.join(' · ')}
      </ThemedText>
    </View>
  );
}

/** The carousel at the top of one of the store's pages, with all of its items, fewer, and late ones. */
function Carousels({ name, view }: { name: string; view: string }) {
  const { data } = useQuery({
    queryKey: ['gallery', view],
    queryFn: () => getView(`/v2/views/${view}?camel_case=true`),
    select: answer => answer && (buildSections(answer.data.view.resources)[0] as Carousel),
  });
  if (!data) return null;
  const withItems = (items: Carousel['items'], itemsAsyncResourceUrl = '') => ({ ...data, items, itemsAsyncResourceUrl }) as Carousel;
  const [first, ...others] = data.items;
  return Object.entries({
    [`${data.items.length} items`]: data,
    'Two, the first without colour, badges and credits': withItems([
      { ...first!, badges: null, copyrights: [], gradationColor: null, hookingSentence: null },
      ...others.slice(0, 1),
    ]),
    One: withItems(others.slice(0, 1)),
    None: withItems([]),
    Late: withItems([], `/section-items/${view}/${data.id}?camel_case=true`),
  }).map(([kind, section]) => (
    <Group key={kind} title={`${name}: ${kind}`}>
      <Shown section={section} />
    </Group>
  ));
}

export function Page() {
  return (
    <>
      <Carousels name="Covers" view="webtoon" />
      <Carousels name="Banners" view="books" />
      <Sections<PlainSection<'TopCarouselBook'>>
        layout="TopCarouselBook"
        view="comic-new"
        vary={(section, view) => ({
          [`${section.items.length} books`]: section,
          One: { ...section, items: section.items.slice(0, 1) },
          None: { ...section, items: [] },
          Late: asLate(section, view),
        })}
      />
    </>
  );
}
