/*
 * Renders two keyword sections in a real browser, the first with items that break it, to check
 * that an error stays within its section and that new data brings the section back.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { GenreHomeSection } from '#/models/store-home/sections';
import { render } from '#host/testing/render';
import { GenreHomeSectionView } from './GenreHomeSectionView';
import type { SectionProps } from './section-props';

/**
 * The double cast allows items of the wrong shape, which the types would reject.
 */
const keywords = (id: number, items: unknown[]) =>
  ({ id, items, itemsAsyncResourceUrl: '', layout: 'Keyword', title: `keywords ${id}` }) as unknown as GenreHomeSection;

test('a section that fails to render takes up no space, until it is loaded again', async () => {
  // React logs errors that a boundary catches, which would clutter the test's output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const onLayout = vi.fn();
  const draw = (items: unknown[]) =>
    render(
      [keywords(1, items), keywords(2, [{ name: 'spring' }])].map((section, index) => (
        <GenreHomeSectionView
          key={section.id}
          scrollEventContext={{ offsetMapRef: { current: new Map() }, onScroll: vi.fn() }}
          section={section}
          sectionIndex={index}
          sectionProps={{} as SectionProps}
          updateTopCarouselRef={vi.fn()}
          viewId={1}
          viewport={{ height: 844, lowerThreshold: 844, upperThreshold: 0 }}
          onLayout={onLayout}
        />
      )),
      { width: 390 },
    );
  draw([null]);
  await expect.element(page.getByText('#spring')).toBeVisible();
  await expect.element(page.getByText('keywords 1')).not.toBeInTheDocument();
  // Earlier reports may differ, so only the last height for section 1 counts.
  expect(onLayout.mock.calls.findLast(([{ id }]) => id === 1)?.[1]).toBe(0);

  // `draw` builds new section objects, which changes the boundary's `resetKey`.
  draw([{ name: 'autumn' }]);
  await expect.element(page.getByText('#autumn')).toBeVisible();
});
