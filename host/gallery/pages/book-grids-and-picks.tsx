/*
 * Shows two kinds of store section, the picks and the multi-line grid, each in several variants
 * derived from a loaded section. Sections calls the vary function with a section and its view, and
 * gets back the variants by name, which cover short, long, late and empty content.
 */
import type { PlainSection } from '#/models/store-home/sections';
import { asLate, Sections } from '../sections';

export const title = 'Grids of books, and picks';

type Grid = PlainSection<'SelectionMultiline'>;
type Picks = PlainSection<'OnePick'>;

/** Gives each section its own id, by which it receives its scroll offset. */
const numbered = <Section extends Grid | Picks>(sections: Record<string, Section>) =>
  Object.fromEntries(Object.entries(sections).map(([name, section], index) => [name, { ...section, id: section.id * 10 + index }]));

function varyPicks(picks: Picks, view: string) {
  const [first, ...others] = picks.items;
  // Copies the first pick and its contents before blanking the optional parts, so the loaded
  // section stays as it is for the other variants.
  const bare = { ...first!, contents: { ...first!.contents, event: null, isAdultOnly: true, originalCoverSize: undefined, tags: [] } };
  // The new id is ten times the old one plus the position: section 7 becomes 70 to 74. More than
  // ten variants would run into the ids of section 8.
  return numbered({
    [`${picks.items.length} books`]: picks,
    'two, the first for adults and without event, keywords and size': {
      ...picks,
      contents: null,
      items: [bare, ...others.slice(0, 1)],
      moreDetailsResourceUrl: undefined,
    },
    one: { ...picks, items: others.slice(0, 1) },
    late: asLate(picks, view),
    none: { ...picks, items: [] },
  });
}

function varyGrid(grid: Grid, view: string) {
  // Repeats the same items twelve times, so 6 books make 72, with duplicates among them.
  const many = Array.from({ length: 12 }, () => grid.items).flat();
  return numbered({
    [`${grid.items.length} books`]: grid,
    'one, without title': { ...grid, items: grid.items.slice(0, 1), title: '' },
    late: asLate(grid, view),
    none: { ...grid, items: [] },
    [`${many.length} books`]: { ...grid, items: many },
  });
}

export function Page() {
  return (
    <>
      <Sections layout="OnePick" vary={varyPicks} view="webtoon" />
      <Sections layout="SelectionMultiline" vary={varyGrid} view="webtoon" />
    </>
  );
}
