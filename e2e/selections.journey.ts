/*
 * Follows one section of book cards on a genre page of the store home through swiping, opening a
 * card and leaving the page. The horizontal position of a card tells which one is current, and the
 * recorded events must match the same steps.
 */
import { expect, test } from '@playwright/test';
import { back, events, openApp, pressInStoreHome, screens, swipe } from './phone';

test('a swipe turns the book cards of a section, a card opens its book, and the section keeps its place', async ({ page }) => {
  await openApp(page);
  await pressInStoreHome(page, '로맨스');
  const title = page.getByText('대공님, 표정 관리 좀 하세요');
  // The wheel scrolls whatever lies under the mouse, so the mouse has to be over the page first.
  await title.hover();
  await page.mouse.wheel(0, 300);
  await expect.poll(async () => (await title.boundingBox())!.y).toBeLessThan(500);

  const [first, second] = ['장갑을 훔친 공녀', '은퇴한 우표상의 두 번째 봄'].map(name => page.getByRole('button', { name }));
  const y = (await title.boundingBox())!.y + 120;
  // The current card starts 16 pixels from the left edge.
  await expect.poll(() => first!.boundingBox()).toMatchObject({ x: 16 });
  await swipe(page, { x: 300, y }, { x: -200 });
  await expect.poll(() => second!.boundingBox()).toMatchObject({ x: 16 });

  await second!.tap();
  await expect.poll(() => screens(page)).toEqual(['genre_home', 'contents_page']);
  await back(page);
  await pressInStoreHome(page, '오리지널');
  await expect(second!).not.toBeInViewport();
  await pressInStoreHome(page, '로맨스');
  await expect.poll(() => second!.boundingBox()).toMatchObject({ x: 16 });
  await swipe(page, { x: 100, y }, { x: 200 });
  await expect.poll(() => first!.boundingBox()).toMatchObject({ x: 16 });

  // Reads the type under either of its two names. The index counts from zero, so 1 is the second
  // card, and a swipe has none.
  const told = async () =>
    (await events(page)).flatMap(([name, { index, section_type, type }]) =>
      /select_section_item|swipe_section/.test(name) ? [[name, type ?? section_type, index]] : [],
    );
  await expect.poll(told).toEqual([
    ['genre_home_swipe_section', 'selection_carousel', undefined],
    ['genre_home_select_section_item', 'selection_carousel', 1],
    ['genre_home_swipe_section', 'selection_carousel', undefined],
  ]);
});
