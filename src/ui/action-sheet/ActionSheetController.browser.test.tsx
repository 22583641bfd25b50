import { NavigationContainer } from '@react-navigation/native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { PRESS_THROTTLE_MS } from '#/ui/primitives/Pressable';
import { host } from '#host';
import { centre } from '#host/testing/finger';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { drag, handle, raised, restingHeight } from '#host/testing/sheet';
import { ActionSheetController } from './ActionSheetController';
import { ActionSheetHandler, type ActionSheetRequest } from './ActionSheetHandler';

const row = (name: string) => page.getByRole('button', { name, exact: true });
const sheet = () => row('취소').query();
const top = (name: string) => row(name).element().getBoundingClientRect().top;
const click = (name: string) => (row(name).element() as HTMLElement).click();

const onPressItem = vi.fn();
const onHide = vi.fn();
const orders = { items: ['업데이트순', '제목순', '등록순'], selectedItem: '제목순', screenName: 'library', onPressItem };
const phone = { width: 390, height: 844, insets: { top: 47, bottom: 34, left: 0, right: 0 } };

function show(request: Partial<ActionSheetRequest> = {}) {
  ActionSheetHandler.showActionSheet({ ...orders, ...request });
  return restingHeight();
}

let stopListening: () => void;
beforeEach(async () => {
  vi.clearAllMocks();
  host.device({ os: 'android' });
  await page.viewport(390, 844);
  stopListening = ActionSheetHandler.addHideListener('library', onHide);
});
afterEach(() => stopListening());

const draw = (window: object = phone) =>
  render(
    <NavigationContainer>
      <ActionSheetController />
    </NavigationContainer>,
    window,
  );

test.each(['android', 'ios'] as const)('on %s a choice counts once, when the sheet has gone', async os => {
  host.device({ os });
  draw();
  expect(await show()).toBe(299);
  const seen: unknown[] = [];
  onHide.mockImplementation(() => seen.push('hidden'));
  onPressItem.mockImplementation((...choice) => seen.push(choice, sheet()));
  click('등록순');
  click('업데이트순');
  expect(seen).toEqual([]);
  await expect.poll(() => seen).toEqual(['hidden', ['등록순', 2], null]);
  await pause(300);
  expect(seen).toHaveLength(3);
});

test.each([
  ['cancel', () => userEvent.click(row('취소'))],
  ['the row that is selected already', () => userEvent.click(row('제목순'))],
  [
    'a press beside it',
    async () => {
      // Sooner it would be the second of a hasty pair.
      await pause(PRESS_THROTTLE_MS);
      await userEvent.click(document.body, { position: { x: 195, y: 100 }, force: true });
    },
  ],
  ['the back key', async () => host.back()],
  ['Escape', () => userEvent.keyboard('{Escape}')],
  ['the handle, dragged down a little', () => drag(centre(handle()!), 15)],
  ['a drag down over the rows', () => drag(centre(row('업데이트순').element()), 160)],
  ['a navigation', async () => ActionSheetHandler.hideActionSheet()],
])('%s closes the sheet without a choice, and the next one opens', async (_, close) => {
  draw();
  await show();
  await close();
  await expect.poll(sheet).toBeNull();
  expect(onHide).toHaveBeenCalledTimes(1);
  expect(await show()).toBe(299);
  await pause(700);
  expect(sheet()).not.toBeNull();
  expect(onPressItem).not.toHaveBeenCalled();
});

test('what waits for the sheet to go runs once: at once without a sheet, else when it has gone', async () => {
  const act = vi.fn(() => sheet());
  ActionSheetHandler.hideActionSheet(act);
  expect(act).toHaveBeenCalledTimes(1);
  draw();
  ActionSheetHandler.hideActionSheet(act);
  expect(act).toHaveBeenCalledTimes(2);
  // Not even drawn yet when it is hidden.
  ActionSheetHandler.showActionSheet(orders);
  ActionSheetHandler.hideActionSheet(act);
  expect(act).toHaveBeenCalledTimes(2);
  await expect.poll(() => act).toHaveBeenCalledTimes(3);
  await show();
  // On a busy machine the next frame comes before anything else has had its turn.
  onHide.mockImplementationOnce(() => {
    vi.spyOn(window, 'requestAnimationFrame').mockImplementationOnce(run => {
      queueMicrotask(() => run(0));
      return 0;
    });
  });
  ActionSheetHandler.hideActionSheet(act);
  await expect.poll(() => act).toHaveBeenCalledTimes(4);
  expect(act).toHaveLastReturnedWith(null);
  expect(onHide).toHaveBeenCalledTimes(2);
});

test('a navigation while the sheet closes drops the choice', async () => {
  draw();
  await show();
  click('등록순');
  // In the very frame that shows it move: on a busy machine there may be no other.
  while (raised() === 299) await new Promise(requestAnimationFrame);
  ActionSheetHandler.hideActionSheet();
  await expect.poll(sheet).toBeNull();
  await pause(50);
  expect(onPressItem).not.toHaveBeenCalled();
});

test('new rows take the place of those on show, and a sheet on its way out gives way to a fresh one', async () => {
  draw();
  await show();
  const before = handle();
  ActionSheetHandler.showActionSheet({ ...orders, items: ['하나'], title: '정렬' });
  await expect.poll(raised).toBe(243);
  expect(handle()).toBe(before);
  click('취소');
  await expect.poll(raised, { interval: 10 }).toBeLessThan(100);
  ActionSheetHandler.showActionSheet({ ...orders, items: ['둘', '셋'] });
  await expect.poll(raised).toBe(243);
  await pause(600);
  expect(raised()).toBe(243);
  await userEvent.click(row('셋'));
  await expect.poll(() => onPressItem.mock.calls).toEqual([['셋', 1]]);
});

test.each([
  ['cancelled', async () => click('취소')],
  ['dragged down', () => drag(centre(handle()!), 15)],
])('a sheet shown right after another was %s stays', async (_, close) => {
  draw();
  await show();
  await close();
  ActionSheetHandler.showActionSheet({ ...orders, items: ['둘', '셋'] });
  await pause(1000);
  await expect.poll(raised).toBe(243);
  await userEvent.click(row('셋'));
  await expect.poll(() => onPressItem.mock.calls).toEqual([['셋', 1]]);
});

test('more rows than the window has room for scroll, and only a pull from their top closes the sheet', async () => {
  draw();
  await show({ items: Array.from({ length: 20 }, (_, index) => `${index + 1}번`) });
  const middle = { x: 195, y: 400 };
  expect(top('취소')).toBeLessThan(844);
  await drag(middle, -300);
  await expect.poll(() => top('1번')).toBeLessThan(0);
  await drag(middle, 400);
  await pause(700);
  expect(top('1번')).toBeGreaterThan(47);
  await drag(middle, 200);
  await expect.poll(sheet).toBeNull();
});

test('in a wide window it is a card in the middle', async () => {
  await page.viewport(1024, 768);
  draw({ width: 1024, height: 768, insets: { top: 24, bottom: 20, left: 0, right: 0 } });
  ActionSheetHandler.showActionSheet(orders);
  await expect.element(row('취소')).toBeVisible();
  expect(handle()).toBeNull();
  expect([top('업데이트순'), row('취소').element().getBoundingClientRect().width]).toEqual([(768 - 261) / 2 + 16, 343]);
  await userEvent.click(row('취소'));
  await expect.poll(sheet).toBeNull();
});
