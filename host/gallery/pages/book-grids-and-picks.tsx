import type { GenreHomeSection, PlainSection } from '#/models/store-home/sections';
import { lateItemsUrl, Section, useStoreSections } from '../sections';

export const title = 'Grids of books, and picks';

type Kind = 'OnePick' | 'SelectionMultiline';

const isOf =
  <Layout extends Kind>(layout: Layout) =>
  (section: GenreHomeSection): section is PlainSection<Layout> =>
    section.layout === layout && 'items' in section && section.items.length > 0;

function Grids() {
  const grids = useStoreSections('webtoon').filter(isOf('SelectionMultiline'));
  const [grid] = grids;
  if (!grid) return null;
  const { items } = grid;
  const many = Array.from({ length: 8 }, () => items).flat();
  return Object.entries({
    [`${items.length} books`]: grid,
    'One, without title': { ...grid, items: items.slice(0, 1), title: '' },
    Late: { ...grid, items: [], itemsAsyncResourceUrl: lateItemsUrl('webtoon', grid) },
    None: { ...grid, items: [] },
    [`${many.length} books`]: { ...grid, items: many },
  }).map(([name, section], index) => <Section key={name} name={`Grid: ${name}`} section={{ ...section, id: index + 1 }} />);
}

function Picks() {
  const [picks] = useStoreSections('webtoon').filter(isOf('OnePick'));
  if (!picks) return null;
  const { items } = picks;
  const [first] = items;
  const bare = { ...first!, contents: { ...first!.contents, event: null, isAdultOnly: true, originalCoverSize: undefined, tags: [] } };
  return Object.entries({
    [`${items.length} books`]: picks,
    'Two, the first for adults and without event, keywords and size': {
      ...picks,
      contents: null,
      items: [bare, ...items.slice(1, 2)],
      moreDetailsResourceUrl: undefined,
    },
    One: { ...picks, items: items.slice(0, 1) },
    Late: { ...picks, items: [], itemsAsyncResourceUrl: lateItemsUrl('webtoon', picks) },
    None: { ...picks, items: [] },
  }).map(([name, section], index) => <Section key={name} name={`Picks: ${name}`} section={{ ...section, id: index + 11 }} />);
}

export function Page() {
  return (
    <>
      <Picks />
      <Grids />
    </>
  );
}
