// Four pages of 30 shelves, one visible at a time: ?list=home renders them like the store home, ?list=plain in the
// toolkit's own lists, ?list=grid as one grid of books a page. Keys 1 to 4 switch pages.
import '../host/fonts.css';
import { useEffect, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { FlatList, View } from 'react-native';
import { VarazudedUrodudEru } from '#/api/services';
import { getView, type ViewResource } from '#/api/store-home-views';
import type { MagicBook } from '#/models/book/magic-book';
import { buildSections } from '#/models/store-home/sections';
import { GenreHomeSubTab } from '#/screens/store-home/page/GenreHomeSubTab';
import type { SectionProps } from '#/screens/store-home/sections/section-props';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { RatingVisibility, VidoDevi } from '#/ui/book/VidoDevi';
import { COMMON_SECTION_ITEM_SEPARATOR, COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { SectionNavigationBar } from '#/ui/screen/SectionNavigationBar';
import { AppContexts } from '../host/AppContexts';
import { host } from '../host/host';

const PAGES = [1, 2, 3, 4];
const SHELVES = 30;

interface NavigationNode {
  resourceUrl: string | null;
  children: NavigationNode[];
}

/** Collects shelves from the stand-in store's pages, and repeats them if there are too few. */
async function findShelves(): Promise<ViewResource[]> {
  const answer = await VarazudedUrodudEru.get<{ data: { navigation: NavigationNode } }>({
    url: '/v2/navigation/android',
    params: { camelCase: true },
  });
  // Walks the navigation tree depth first, a node's own address before those of its children.
  // Nodes without an address still contribute their children.
  const pagesOf = ({ children, resourceUrl }: NavigationNode): string[] => [
    ...(resourceUrl ? [resourceUrl] : []),
    ...children.flatMap(pagesOf),
  ];
  const shelves: ViewResource[] = [];
  for (const url of pagesOf(answer!.data.navigation)) {
    const view = await getView(url);
    // Keeps only shelves that have the plain layout and at least one book, since all variants must
    // be able to draw them.
    shelves.push(...view!.data.view.resources.filter(({ items, layout }) => layout === 'Selection' && items?.length));
    if (shelves.length >= SHELVES) break;
  }
  // Starts again at the first shelf when the store has too few: of 12 shelves, index 12 takes
  // shelf 0 again. The new ids 1 to 30 keep repeated shelves distinct.
  return Array.from({ length: SHELVES }, (_, index) => ({ ...shelves[index % shelves.length]!, id: index + 1 }));
}

const nothing = () => {};
/**
 * Reading any property yields a function that does nothing, so the sections get a handler under
 * whatever name they ask for. With no own keys, spreading the object adds no props.
 */
const sectionProps = new Proxy({} as SectionProps, { get: () => nothing, ownKeys: () => [] });
const place = { current: {} };

/**
 * All four pages stay mounted and only the front one is displayed, so a switch changes styles and
 * flags instead of building a page anew.
 */
const Home = ({ front }: { front: number }) =>
  PAGES.map(page => (
    <View key={page} style={{ display: page === front ? 'flex' : 'none', flex: 1 }}>
      <GenreHomeSubTab
        analyticParamsRef={place}
        handleSubTabScroll={nothing}
        index={page}
        isActiveSubTab={page === front}
        isFocusedSubTab={page === front}
        isTabComponentVisible={false}
        screenName="bench"
        sectionProps={sectionProps}
        subTab={{ id: page, title: String(page), resourceUrl: `/v2/bench/${page}`, viewId: page, viewLayout: null, sectionLayouts: [] }}
      />
    </View>
  ));

const Gap = () => <View style={{ width: COMMON_SECTION_ITEM_SEPARATOR }} />;

const drawCard = ({ index, item }: { index: number; item: MagicBook }) => (
  <VidoDevi
    authorNamesDisplayType="normal"
    book={item}
    coverSize={ThumbnailTypeSize.Horizontal}
    index={index}
    ratingVisibility={RatingVisibility.ALL}
    showBadgeList
    thumbnailSize="xxlarge"
    onPress={nothing}
  />
);

const drawShelf = ({ item: { items, title } }: { item: ReturnType<typeof buildSections>[number] & { items?: unknown } }) => (
  <View style={{ height: 331, paddingBottom: COMMON_SECTION_VERTICAL_SPACING }}>
    <SectionNavigationBar title={title} onPress={nothing} />
    <FlatList horizontal data={items as MagicBook[]} ItemSeparatorComponent={Gap} renderItem={drawCard} />
  </View>
);

/**
 * The key changes with the page, so React discards the list and mounts a new one on each switch.
 * The same shelves would otherwise just stay on screen.
 */
const Plain = ({ front, shelves }: { front: number; shelves: ViewResource[] }) => (
  <FlatList key={front} data={buildSections(shelves)} keyExtractor={({ id }) => String(id)} renderItem={drawShelf} />
);

function Bench({ shelves }: { shelves: ViewResource[] }) {
  const [front, setFront] = useState(1);
  useEffect(() => {
    // A key such as "a" becomes NaN, which is not in the list, so other keys leave the page alone.
    const turn = ({ key }: KeyboardEvent) => PAGES.includes(Number(key)) && setFront(Number(key));
    window.addEventListener('keydown', turn);
    return () => window.removeEventListener('keydown', turn);
  }, []);
  const isPlain = window.location.search.includes('plain');
  return isPlain ? <Plain front={front} shelves={shelves} /> : <Home front={front} />;
}

const shelves = await findShelves();
/**
 * One section holds the books of all 30 shelves, including the repeated ones. It keeps the
 * remaining fields of the first shelf, whose id is 1.
 */
const grid = { ...shelves[0]!, items: shelves.flatMap(({ items }) => items ?? []), layout: 'SelectionMultiline' };
const sections = window.location.search.includes('grid') ? [grid] : shelves;
for (const page of PAGES) {
  // Makes ids unique across pages: shelf 5 of page 2 becomes 205. This holds while a page has
  // fewer than 100 shelves.
  const resources = sections.map(section => ({ ...section, id: page * 100 + section.id }));
  // The path equals the resourceUrl that Home gives to its tab of this number. The answers must be
  // in place before the first render, which may already request them.
  await host.store.answer({ path: `/v2/bench/${page}` }, { body: { success: true, data: { view: { id: page, resources } } } });
}
createRoot(document.getElementById('root')!).render(
  <AppContexts>
    <Bench shelves={shelves} />
  </AppContexts>,
);
