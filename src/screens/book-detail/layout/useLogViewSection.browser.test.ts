/*
 * Runs the hook with stubbed analytics and hand-made layouts, then scrolls by calling its callback
 * directly. Sections start at 5000 and bars cover 100, so offset 4900 puts the visible top exactly
 * on the first section.
 */
import { makeMutable } from 'react-native-reanimated';
import { expect, test, vi } from 'vitest';
import { Analytics } from '#/analytics/Analytics';
import type { SectionEventEnum } from '#/analytics/names';
import { createQueryClient } from '#/store/query-client';
import { runHook } from '#host/testing/run-hook';
import type { SectionMeasure } from '../sections/SectionLayoutWrapper';
import { useLogViewSection } from './useLogViewSection';

/**
 * Holds just the fields that the hook reads from a layout event, hence the cast.
 */
const laidOut = (type: SectionEventEnum, height: number) =>
  ({ event: { nativeEvent: { layout: { height } } }, title: `제목 ${type}`, type }) as SectionMeasure;

test('logs each section that comes into view, and stops waiting for one without a height', async () => {
  const log = vi.spyOn(Analytics, 'logEvent').mockImplementation(() => {});
  // Empties the recorded calls as it reads them, so each check sees only events since the previous
  // one.
  const logged = () => log.mock.calls.splice(0).map(([, , target, params]) => [target, params?.type]);
  const view = await runHook(createQueryClient(), () =>
    useLogViewSection({
      coveredHeight: 100,
      isPageReady: true,
      itemId: '1',
      screenName: 'contents_page',
      scrollOffset: makeMutable(0),
      // The collection's shelf is above the authors' shelf.
      sections: ['product_list', 'book_introduction', 'collection', 'author'],
      sectionStartOffset: 5000,
    }),
  );
  // The zero height is stored as undefined, so only the hook's time limit can end the wait.
  const heights = { product_list: 1000, book_introduction: 0, collection: 3000, author: 300 } as const;
  for (const [type, height] of Object.entries(heights)) view.current.onSectionLayout(laidOut(type as SectionEventEnum, height));
  expect(view.current.isFullyLoaded).toBe(false);
  await expect.poll(() => view.current.isFullyLoaded).toBe(true);
  expect(logged()).toEqual([]);

  const scroll = (offset: number) => {
    view.current.logViewEventByScrollOffset(offset);
    return logged();
  };
  // The product list spans 5000 to 6000. Offset 5901 puts the top at 6001, just past it, while
  // 5900 puts it at 6000, which still counts as in view.
  expect(scroll(4900)).toEqual([['product_list', undefined]]);
  expect(scroll(4950)).toEqual([]);
  expect(scroll(5901)).toEqual([['section', 'collection']]);
  expect(scroll(8901)).toEqual([['section', 'author']]);
  expect(scroll(5900)).toEqual([
    ['product_list', undefined],
    ['section', 'collection'],
  ]);
});
