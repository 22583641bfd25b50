/*
 * Tests the notices and the introduction of a book page, mostly by running the hooks on a screen
 * with a stub for the route they may open. Handlers are called directly, and the tests then check
 * the log, the state returned or the current route. The log spy is shared by the whole file.
 */
import { expect, test, vi } from 'vitest';
import { Analytics } from '#/analytics/Analytics';
import type { BookBanner } from '#/api/books';
import { RouteName } from '#/base/route-names';
import type { ContentsNotice } from '#/models/book/contents-home-data';
import { storeBook } from '#host/testing/books';
import { pause } from '#host/testing/pause';
import { runOnScreen } from '#host/testing/run-on-screen';
import { getContentsIntro, useContentsIntro } from '../introduction/useContentsIntro';
import { useContentsNotice } from './useContentsNotice';

const book = await storeBook('20050001');
const logEvent = vi.spyOn(Analytics, 'logEvent');
/**
 * Without an argument the message is `undefined`, which differs from '' when the hook decides
 * whether a single notice can fold.
 */
const banner = (message?: string): BookBanner => ({ message, style: { layout: 'event' }, title: '' });
const notice = (traits: Partial<ContentsNotice>): ContentsNotice => ({
  benefits: [],
  davavezizi: false,
  events: [],
  notices: [],
  tts: false,
  ...traits,
});
const openPage = (traits: Partial<ContentsNotice>) =>
  runOnScreen(
    () => useContentsNotice({ contentsNotice: notice(traits), delegateId: '1', screenName: 'contents_page' }),
    [RouteName.EventWebView],
  );

// In the first row a lone event and a lone notice with an empty message have nothing to unfold. In
// the second, two events fold because of their number, and the lone notice because it has text.
test.each([
  [[banner()], [banner('')], false, false],
  [[banner(), banner()], [banner('긴 글')], true, true],
])('the lists of events and notices unfold only if they hide something', async (events, notices, opensEvents, opensNotices) => {
  const view = await openPage({ events, notices });
  view.current.onPressToggle('event')(true);
  expect(logEvent).toHaveBeenLastCalledWith('contents_page', 'select', 'event_more', { itemId: '1' });
  view.current.onPressNotice(true)();
  // The first row expects the state that was there from the start, so without the pause the poll
  // could pass before a wrong change shows.
  await pause(50);
  await expect
    .poll(() => view.current)
    .toMatchObject({
      isNeedFoldEvent: opensEvents,
      isNeedFoldNotice: opensNotices,
      isOpenedEvent: opensEvents,
      isOpenedNotice: opensNotices,
    });
});

test('an event opens its page under its title, and does nothing without a page', async () => {
  const view = await openPage({});
  // Removes the calls of earlier tests, which would break the check that nothing was logged.
  logEvent.mockClear();
  view.current.onPressEvent('잔치', '')();
  expect(logEvent).not.toHaveBeenCalled();
  view.current.onPressEvent('잔치', '/event/12')();
  await expect.poll(() => view.route).toMatchObject({ name: 'EventWebView', params: { headerTitle: '잔치' } });
});

test('the introduction is the romance guide, if there is one and no trailer', () => {
  const texts = { description: '소개', romanceGuide: '안내' };
  // `toEqual` ignores properties that are `undefined`, so the empty introduction matches an object
  // with only a title.
  expect([getContentsIntro(texts), getContentsIntro({ ...texts, trailerImage: 'a' }), getContentsIntro({})]).toEqual([
    { content: '안내', title: '로맨스/BL 가이드' },
    { content: '소개', title: '작품 소개', trailerImage: 'a' },
    { title: '작품 소개' },
  ]);
});

test('the information sheet opens for the screen in front only', async () => {
  const options = { book, contentsNotice: notice({}), screenName: 'contents_page' };
  const view = await runOnScreen(() => useContentsIntro(options), [RouteName.ContentsHomeDetail]);
  view.current.onPressIntro('info_more');
  const press = { button: 'info_more', itemId: book.delegateId, tab: '정보' };
  expect(logEvent).toHaveBeenLastCalledWith('contents_page', 'select', 'button', press);
  await expect.poll(() => view.route.name).toBe('ContentsHomeDetail');
  const { params } = view.route;
  // The sheet is in front now, so this press must not navigate. `toBe` compares identity and would
  // notice a new params object even with equal contents.
  view.current.onPressIntro('intro');
  expect(view.route.params).toBe(params);
});
