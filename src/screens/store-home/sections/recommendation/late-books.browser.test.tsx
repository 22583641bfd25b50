import { NavigationContext } from '@react-navigation/native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { FRONT_SCREEN } from '#host/testing/front-screen';
import { render } from '#host/testing/render';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import type { PlainSection } from '#/models/store-home/sections';
import { AsyncSection } from './AsyncSection';

test('books that come late, or others in their place, are drawn on a page that rests', async () => {
  const section = {
    id: 1,
    items: [],
    layout: 'PreExclusive',
    title: 'exclusive',
  } as unknown as PlainSection<'PreExclusive'>;
  const scrollEventContext = { offsetMapRef: { current: new Map<number, number>() }, onScroll: vi.fn() };
  ScreenBridge.emitGenreHomeScrollOffsets(1, { 1: { 1: 0, scrollOffset: 0, viewableOffsets: [0, 331] } });
  const draw = (limit: number) =>
    render(
      <NavigationContext value={FRONT_SCREEN}>
        <AsyncSection
          logSwipeEvent={vi.fn()}
          scrollEventContext={scrollEventContext}
          section={{ ...section, itemsAsyncResourceUrl: `/v2/book-list?exclusive=1&limit=${limit}&camel_case=true` }}
          onLayout={vi.fn()}
          onPressBook={vi.fn()}
        />
      </NavigationContext>,
      { width: 390 },
    );
  const books = () => page.getByRole('button').elements().length;
  draw(3);
  await expect.poll(books).toBe(3);
  draw(2);
  await expect.poll(books).toBe(2);
});
