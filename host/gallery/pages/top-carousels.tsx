/*
 * Shows the carousel layouts of a store page, each in several variants made from one fetched
 * section. Page passes a layout, a view and a vary function to Sections, which loads the view,
 * finds the section and calls the function; each entry of the returned record becomes a titled
 * group.
 */
import type { PlainSection } from '#/models/store-home/sections';
import { asLate, Sections } from '../sections';

export const title = 'Carousels at the top of a page';

type Carousel = PlainSection<'TopCarouselBanner'> | PlainSection<'TopCarouselCover'>;

/**
 * Spreading copies the section, so the fetched one stays unchanged for the other variants. With
 * items a, b and c, the second variant shows a stripped a and then b, while One shows b, since it
 * takes from `others`.
 */
function varyCarousel<Section extends Carousel>(section: Section, view: string): Record<string, Section> {
  const [first, ...others] = section.items;
  return {
    [`${section.items.length} items`]: section,
    'Two, the first without colour, badges and credits': {
      ...section,
      items: [{ ...first!, badges: null, copyrights: [], gradationColor: null, hookingSentence: null }, ...others.slice(0, 1)],
    },
    One: { ...section, items: others.slice(0, 1) },
    None: { ...section, items: [] },
    Late: asLate(section, view),
  };
}

const varyBooks = (section: PlainSection<'TopCarouselBook'>, view: string) => ({
  [`${section.items.length} books`]: section,
  One: { ...section, items: section.items.slice(0, 1) },
  None: { ...section, items: [] },
  Late: asLate(section, view),
});

export function Page() {
  return (
    <>
      <Sections<PlainSection<'TopCarouselCover'>> layout="TopCarouselCover" view="webtoon" vary={varyCarousel} />
      <Sections<PlainSection<'TopCarouselBanner'>> layout="TopCarouselBanner" view="books" vary={varyCarousel} />
      <Sections<PlainSection<'TopCarouselBook'>> layout="TopCarouselBook" view="comic-new" vary={varyBooks} />
    </>
  );
}
