/*
 * Drives the action sheet in a real browser, from a request to `ActionSheetHandler` up to the
 * callbacks that run after the sheet has closed. `draw` mounts the controller and has to come
 * before `show`, since the handler drops a request while no controller is registered. Heights are
 * checked in pixels against the sizes that `getActionSheetSize` gives for the same window. Both
 * mocks are shared by the tests, and their calls are cleared before each one.
 */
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
/**
 * The cancel row stands for the whole sheet: null means that the sheet has left the page.
 */
const sheet = () => row('취소').query();
const top = (name: string) => row(name).element().getBoundingClientRect().top;
/**
 * Clicks at once, without the waiting of `userEvent`, so that two presses can follow each other
 * before anything renders.
 */
const click = (name: string) => (row(name).element() as HTMLElement).click();

const onPressItem = vi.fn();
const onHide = vi.fn();
/**
 * The selected item is the second one, so a test that expects a choice has to press another row.
 */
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
  // The name has to equal `screenName` in `orders`, or the listener would not be called.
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

test.each(['android', 'ios'] as const)('on %s only the first pressed row is reported, after the sheet has closed', async os => {
  host.device({ os });
  draw();
  // Three rows of 56, the gap of 10, the cancel row of 59, the bottom inset of 34 and the handle's
  // 28 make 299.
  expect(await show()).toBe(299);
  const seen: unknown[] = [];
  onHide.mockImplementation(() => seen.push('hidden'));
  // Adds two entries: the choice, and the cancel row as found at that moment. The null expected
  // below shows that the sheet had gone before the callback ran.
  onPressItem.mockImplementation((...choice) => seen.push(choice, sheet()));
  click('등록순');
  click('업데이트순');
  expect(seen).toEqual([]);
  await expect.poll(() => seen).toEqual(['hidden', ['등록순', 2], null]);
  // Leaves time for a second report, which would make the list longer than three.
  await pause(300);
  expect(seen).toHaveLength(3);
});

test.each([
  ['cancel', () => userEvent.click(row('취소'))],
  ['the row that is selected already', () => userEvent.click(row('제목순'))],
  [
    'a press beside it',
    async () => {
      // An earlier press would be ignored as the second one of a double tap.
      await pause(PRESS_THROTTLE_MS);
      // The sheet's top rests at 844 - 299 = 545, so a press at 100 lands on the backdrop.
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
  // A timer or animation left over from the first sheet would close the second one within this
  // pause.
  await pause(700);
  expect(sheet()).not.toBeNull();
  expect(onPressItem).not.toHaveBeenCalled();
});

test('the callback of hideActionSheet runs once: immediately without a sheet, else after it has closed', async () => {
  // Returns what is on the page when it is called, which the last check of this test reads.
  const act = vi.fn(() => sheet());
  // No controller is mounted yet, so the handler calls the callback itself.
  ActionSheetHandler.hideActionSheet(act);
  expect(act).toHaveBeenCalledTimes(1);
  draw();
  // Now the controller answers, and finds that the window is closed already.
  ActionSheetHandler.hideActionSheet(act);
  expect(act).toHaveBeenCalledTimes(2);
  // The sheet is hidden before its first render.
  ActionSheetHandler.showActionSheet(orders);
  ActionSheetHandler.hideActionSheet(act);
  // Still two: the window counts as open from the request on, so the callback has to wait for the
  // fade.
  expect(act).toHaveBeenCalledTimes(2);
  await expect.poll(() => act).toHaveBeenCalledTimes(3);
  await show();
  // Simulates a busy machine, on which the next frame runs before any other task.
  onHide.mockImplementationOnce(() => {
    // The controller requests this frame right after `onHide`, to run the waiting callback. Here
    // it runs as a microtask, the earliest moment possible.
    vi.spyOn(window, 'requestAnimationFrame').mockImplementationOnce(run => {
      queueMicrotask(() => run(0));
      return 0;
    });
  });
  ActionSheetHandler.hideActionSheet(act);
  await expect.poll(() => act).toHaveBeenCalledTimes(4);
  // Null means that the sheet had been removed from the page even with so early a frame.
  expect(act).toHaveLastReturnedWith(null);
  // One call for each of the two sheets; hiding without a sheet notifies nobody.
  expect(onHide).toHaveBeenCalledTimes(2);
});

test('a navigation while the sheet closes drops the choice', async () => {
  draw();
  await show();
  click('등록순');
  // Waits for the first frame of the closing animation: on a busy machine there may be no other.
  while (raised() === 299) await new Promise(requestAnimationFrame);
  // The chosen row is still waiting for the window to close. A hide without a callback clears what
  // is waiting, and the choice with it.
  ActionSheetHandler.hideActionSheet();
  await expect.poll(sheet).toBeNull();
  // The choice would run a frame after the sheet has gone, so the test looks a little later.
  await pause(50);
  expect(onPressItem).not.toHaveBeenCalled();
});

test('new rows replace those of an open sheet, while a closing sheet gives way to a new one', async () => {
  draw();
  await show();
  const before = handle();
  ActionSheetHandler.showActionSheet({ ...orders, items: ['하나'], title: '정렬' });
  // One row and the title: 2 * 56 + 131 = 243, where 131 is the 299 from above without its three
  // rows.
  await expect.poll(raised).toBe(243);
  // The same element: the open sheet kept its key and only took new rows.
  expect(handle()).toBe(before);
  click('취소');
  // The sheet slides away in 200 ms, so a short interval is needed to catch it on its way.
  await expect.poll(raised, { interval: 10 }).toBeLessThan(100);
  ActionSheetHandler.showActionSheet({ ...orders, items: ['둘', '셋'] });
  await expect.poll(raised).toBe(243);
  await pause(600);
  // The first sheet's close must not reach the second one, which has two rows and no title and so
  // is 243 high too.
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
  // The first sheet is already leaving, so this request has to get a sheet of its own. Rows handed
  // to the old one would disappear with it.
  ActionSheetHandler.showActionSheet({ ...orders, items: ['둘', '셋'] });
  await pause(1000);
  await expect.poll(raised).toBe(243);
  await userEvent.click(row('셋'));
  await expect.poll(() => onPressItem.mock.calls).toEqual([['셋', 1]]);
});

test('rows that do not fit the window scroll, and only a pull from their top closes the sheet', async () => {
  draw();
  // Twenty rows need 20 * 56 = 1120, more than the window's 844.
  await show({ items: Array.from({ length: 20 }, (_, index) => `${index + 1}번`) });
  const middle = { x: 195, y: 400 };
  expect(top('취소')).toBeLessThan(844);
  await drag(middle, -300);
  await expect.poll(() => top('1번')).toBeLessThan(0);
  // This pull starts with the list scrolled down, so it only scrolls back to the top.
  await drag(middle, 400);
  await pause(700);
  // 47 is the top inset: the first row is back in view, and the sheet is still open.
  expect(top('1번')).toBeGreaterThan(47);
  // The same gesture now starts at the top of the list, so it moves the sheet itself.
  await drag(middle, 200);
  await expect.poll(sheet).toBeNull();
});

test('in a wide window the action sheet is a card in the middle', async () => {
  await page.viewport(1024, 768);
  draw({ width: 1024, height: 768, insets: { top: 24, bottom: 20, left: 0, right: 0 } });
  ActionSheetHandler.showActionSheet(orders);
  await expect.element(row('취소')).toBeVisible();
  expect(handle()).toBeNull();
  // A card is 261 high, as it has neither handle nor bottom inset. Centred in 768 its top is at
  // 253.5, and the first row starts 16 below that.
  expect([top('업데이트순'), row('취소').element().getBoundingClientRect().width]).toEqual([(768 - 261) / 2 + 16, 343]);
  await userEvent.click(row('취소'));
  await expect.poll(sheet).toBeNull();
});
