/*
 * Shows the selection sections of the store home as they are served and in reduced forms. Each
 * vary function turns one section into named variants, and Sections draws them. The carousel
 * appears twice, since the comic view supplies book covers.
 */
import type { PlainSection } from '#/models/store-home/sections';
import { asLate, Sections } from '../sections';

export const title = 'Selections of the store home';

/**
 * These two layouts share the fields that withBareArtwork clears, so one generic function serves
 * both.
 */
type Artworks = PlainSection<'SelectionCover'> | PlainSection<'SelectionOriginal'>;

/** Reduces a section to two works, the first without its optional fields. */
const withBareArtwork = <Section extends Artworks>(section: Section): Section => ({
  ...section,
  items: section.items.slice(0, 2).map((item, index) => (index ? item : { ...item, copyrights: '', setContents: [], titleImageUrl: null })),
});

function varyCarousel(section: PlainSection<'SelectionCarousel'>, view: string) {
  // The two-item variant needs a section with at least two items, because it puts others[0] in the
  // list unchecked. The first item is copied before its fields are cleared.
  const [first, ...others] = section.items;
  return {
    [`${section.items.length} items`]: section,
    'Two, the first without colour, picture and line': {
      ...section,
      items: [{ ...first!, bgColor: null, bgImageUrl: null, hookingSentence: null, mainImageUrl: '' }, others[0]!],
    },
    None: { ...section, items: [] },
    Late: asLate(section, view),
  };
}

/**
 * Generic, so that the variants keep the layout's own section type. The reduced variant comes from
 * withBareArtwork, which keeps two works and clears fields of the first.
 */
const varyArtworks = <Section extends Artworks>(section: Section, view: string) => ({
  [`${section.items.length} items`]: section,
  'Two, the first without pictures': withBareArtwork(section),
  None: { ...section, items: [] },
  Late: asLate(section, view),
});

export function Page() {
  return (
    <>
      <Sections<PlainSection<'SelectionCarousel'>> layout="SelectionCarousel" view="webtoon" vary={varyCarousel} />
      <Sections<PlainSection<'SelectionCarousel'>> layout="SelectionCarousel" view="comic" vary={covers => ({ 'book covers': covers })} />
      <Sections<PlainSection<'SelectionCover'>> layout="SelectionCover" view="webtoon" vary={varyArtworks} />
      <Sections<PlainSection<'SelectionOriginal'>> layout="SelectionOriginal" view="webtoon-original" vary={varyArtworks} />
    </>
  );
}
