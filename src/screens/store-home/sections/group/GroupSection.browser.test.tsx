/*
 * Tests in a browser which group's books `GroupSection` shows when tabs are pressed, when
 * responses are late, refused or empty, and when the section is drawn again with other groups.
 * Each day is a group with its own path and a single book, so the text on screen tells whose
 * response is shown. `beforeEach` sets a good answer for each day, and a test replaces or holds
 * back some of them before it needs them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { SlotItem } from '#/api/store-home-views';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import type { GroupSection as GroupSectionRecord } from '#/models/store-home/sections';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { GroupSection } from './GroupSection';

const DAYS = ['월', '화', '수'];
/**
 * The path ends in the day's place in `DAYS`, so '화' gives `/v2/day/1`.
 */
const pathOf = (day: string) => `/v2/day/${DAYS.indexOf(day)}`;

const slotOf = (title: string): SlotItem => ({
  extras: {},
  slot: { adultsOnly: false, authors: [], bookId: title, cover: { xxlarge: '' }, ratings: { ratingAverage: 4, totalCount: 1 }, title },
});
const bodyOf = (day: string) => ({ success: true, data: { items: [slotOf(`${day}요일 책`)] } });
/**
 * The usual body is sent even with a status of 500, so in that case only the status marks the
 * failure.
 */
const answer = (day: string, reply: { status?: number; times?: number } = {}) =>
  host.store.answer({ path: pathOf(day) }, { body: bodyOf(day), ...reply });

/**
 * No test sets an answer for `/v2/full`; the books expected below come from the `adultExclude`
 * paths.
 */
const groups = DAYS.map((name, id) => ({ fetchUrl: { adultExclude: pathOf(name), adultInclude: '/v2/full' }, groupUnit: { id, name } }));
const section = {
  currentActiveGroup: groups[0],
  groups,
  id: 7,
  layout: 'Group',
  title: '요일별',
  type: 'DailyWebtoon',
} as GroupSectionRecord;

const handlers = {
  logGroupSectionTabEvent: vi.fn(),
  logSwipeEvent: vi.fn(),
  onLayout: vi.fn(),
  onPressMoreKeyword: vi.fn(),
  onPressNavigate: vi.fn(),
  onPressSlot: vi.fn(),
  scrollEventContext: { offsetMapRef: { current: new Map<number, number>() }, onScroll: vi.fn() },
};

function draw(changed: Partial<GroupSectionRecord> = {}) {
  render(<GroupSection {...handlers} section={{ ...section, ...changed }} viewId={1} />, { width: 390 });
  // The 7 is the id of `section` and the first 1 is the `viewId` given above, so these must change
  // together.
  ScreenBridge.emitGenreHomeScrollOffsets(1, { 1: { 7: 0, scrollOffset: 0, viewableOffsets: [0] } });
}

const press = (day: string) => page.getByRole('tab', { name: day }).click();
const bookOf = (day: string) => page.getByText(`${day}요일 책`);

/** Expects the day's tab to be selected, and only that day's book below it. */
async function expectShown(day: string) {
  await expect.element(bookOf(day)).toBeVisible();
  await expect.element(page.getByRole('tab', { selected: true })).toHaveTextContent(day);
  // This text is part of each day's title, so a count of one proves that no other day's book is
  // still there.
  expect(page.getByText('요일 책').elements()).toHaveLength(1);
}

beforeEach(async () => {
  vi.clearAllMocks();
  await page.viewport(390, 844);
  await Promise.all(DAYS.map(day => answer(day)));
  // Vitest runs the returned function after each test, so answers set by one test don't reach the
  // next.
  return () => host.store.reset();
});

test('shows the group pressed last, whichever response arrives last', async () => {
  // Held before drawing, so that '화' is answered only on `release`, after '수' is already on
  // screen.
  const release = await host.store.hold({ path: pathOf('화') }, { body: bodyOf('화') });
  draw();
  await expectShown('월');
  await press('화');
  await expect.element(bookOf('월')).not.toBeInTheDocument();
  await press('수');
  await expectShown('수');
  await release();
  // Gives the late response time to do harm; without the pause the next check could pass before it
  // is handled.
  await pause(700);
  await expectShown('수');
  await press('화');
  await expectShown('화');
  // The group shown at the start isn't logged, only the three presses are.
  expect(handlers.logGroupSectionTabEvent.mock.calls.map(([unit]) => unit.name)).toEqual(['화', '수', '화']);
});

test('a group that failed to load can be requested again, also by its tab', async () => {
  // The first load and the second press on the tab use up the two failures, so the refresh button
  // gets the good answer from `beforeEach`.
  await answer('화', { status: 500, times: 2 });
  draw();
  await expectShown('월');
  await press('화');
  const refresh = page.getByRole('button', { name: '새로고침' });
  await expect.element(refresh).toBeVisible();
  const failures = async () => (await host.store.requests()).filter(({ path, status }) => path === pathOf('화') && status === 500).length;
  // Counted before the second press, so the check below sees exactly the one request that this
  // press adds.
  const before = await failures();
  // A button ignores a second press right after the first.
  await pause(600);
  await press('화');
  await expect.poll(failures).toBe(before + 1);
  await refresh.click();
  await expectShown('화');
});

// A refusal is a response with `success: false` and no error status. It must offer the refresh
// button, while an empty list that was accepted must not.
test('a group that the store refuses can be requested again, an empty group shows a message', async () => {
  await host.store.answer({ path: pathOf('화') }, { body: { success: false } });
  await host.store.answer({ path: pathOf('수') }, { body: { data: { items: [] }, success: true } });
  draw();
  await press('화');
  const refresh = page.getByRole('button', { name: '새로고침' });
  await expect.element(refresh).toBeVisible();
  await press('수');
  await expect.element(page.getByText('등록된 작품이 없습니다.')).toBeVisible();
  await expect.element(refresh).not.toBeInTheDocument();
});

test('a group without an address for this edition is shown as empty', async () => {
  const { groupUnit } = groups[1]!;
  // The second group keeps its `adultInclude` address, and the test expects that it isn't used in
  // place of the empty one.
  draw({ groups: [groups[0]!, { fetchUrl: { adultExclude: '', adultInclude: '/v2/full' }, groupUnit }] });
  await press('화');
  await expect.element(page.getByText('등록된 작품이 없습니다.')).toBeVisible();
});

// The pressed '화' outlasts a new `currentActiveGroup`. Once '화' is missing from the groups, the
// current one, '수', takes over, and with no groups the title goes too. When all groups are back,
// '화' shows again although '월' is the current one, so the choice is remembered while its group is
// away.
test('a reloaded page keeps the chosen group, unless it is gone', async () => {
  draw();
  await press('화');
  await expectShown('화');
  draw({ currentActiveGroup: groups[2] });
  await expectShown('화');
  draw({ currentActiveGroup: groups[2], groups: [groups[0]!, groups[2]!] });
  await expectShown('수');
  draw({ currentActiveGroup: undefined, groups: [] });
  await expect.element(page.getByText('요일별')).not.toBeInTheDocument();
  draw();
  await expectShown('화');
});
