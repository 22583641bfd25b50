/*
 * Shows several store home rows, each in variants derived from a section of a real store page.
 * Sections receives a layout, a view and a vary function, which returns sections under the names
 * to show. Layouts with items share varyItems; the banner and the footer have variants of their
 * own.
 */
import type { EventItem } from '#/models/store-home/section-items';
import type { PlainSection } from '#/models/store-home/sections';
import { asLate, Sections } from '../sections';

export const title = 'Events, quick menus, keywords, banners and the footer';

type Filled = PlainSection<'EventHorizontal' | 'EventVertical' | 'Keyword' | 'QuickMenu'>;

/** Variants with many, few, no and late items. `bare` replaces fields of one item. */
const varyItems =
  <Section extends Filled>(bare: Partial<Section['items'][number]>) =>
  (section: Section, view: string): Record<string, Section> => {
    // The cast gives the items of the generic section one element type, so that they can be spread
    // and mixed with the bare fields.
    const items = section.items as Section['items'][number][];
    const [first, ...others] = items;
    // With 5 items the first name is "5 items" and the next variant has 15, the same ones three
    // times over, so ids repeat there. The second variant keeps the first item with its fields
    // replaced, plus one more if there is one.
    return {
      [`${items.length} items`]: section,
      'Many, and nothing more': { ...section, items: [...items, ...items, ...items], moreDetailsPath: undefined },
      'Two, the first bare': { ...section, items: [{ ...first, ...bare }, ...others.slice(0, 1)] },
      None: { ...section, items: [] },
      Late: asLate(section, view),
    };
  };

const bareEvent: Partial<EventItem> = {
  bgColor: null,
  copyrights: ['© 이름이 아주 긴 작가와 그보다 더 긴 출판사의 이름', '© 둘째 줄'],
  mainImageUrl: '',
  title: '제목이 두 줄을 넘어가도 카드는 흐트러지지 않습니다',
};

export function Page() {
  return (
    <>
      <Sections<PlainSection<'QuickMenu'>>
        layout="QuickMenu"
        view="webtoon"
        vary={varyItems<PlainSection<'QuickMenu'>>({ mainImageUrl: undefined, title: '이름이 긴 메뉴' })}
      />
      <Sections<PlainSection<'EventHorizontal'>>
        layout="EventHorizontal"
        view="webtoon"
        vary={varyItems<PlainSection<'EventHorizontal'>>(bareEvent)}
      />
      <Sections<PlainSection<'EventVertical'>>
        layout="EventVertical"
        view="webtoon"
        vary={varyItems<PlainSection<'EventVertical'>>(bareEvent)}
      />
      <Sections<PlainSection<'Keyword'>>
        layout="Keyword"
        view="webtoon-romance"
        vary={varyItems<PlainSection<'Keyword'>>({ name: '봄' })}
      />
      <Sections<PlainSection<'ImageGradientBanner'>>
        layout="ImageGradientBanner"
        view="webtoon"
        vary={section => ({ 'as served': section, 'without contents': { ...section, contents: null } })}
      />
      <Sections<PlainSection<'Footer'>> layout="Footer" view="webtoon" vary={section => ({ '': section })} />
    </>
  );
}
