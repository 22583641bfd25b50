/*
 * Tests what happens after presses on a book's page: enlarging the cover, opening a keyword or
 * another edition, sharing, showing the ticket terms, and going on reading. Each hook runs on a
 * test screen, and the checks look at the calls that reach the host, the route, the dialog on the
 * page or the logged event. The reading tests share `openReading`, which gives every possible
 * source of an episode its own id, so the id that is opened shows which source was used.
 */
import { Linking } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { forgetUser } from '#/models/account/forget-user';
import { convertLastReadContentToMagicContent } from '#/models/book/last-read-content';
import type { MagicBook } from '#/models/book/magic-book';
import { queryClient } from '#/store/query-client';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { host } from '#host';
import { storeBook } from '#host/testing/books';
import { runOnScreen } from '#host/testing/run-on-screen';
import { useLinkedContents } from './useLinkedContents';
import { usePressCover } from './usePressCover';
import { usePressKeywordTag } from './usePressKeywordTag';
import { usePressReadSerial } from './usePressReadSerial';
import { usePressWaitForFree } from './usePressWaitForFree';
import { useShareButton } from './useShareButton';

const webtoon = await storeBook('20010001');
const screenName = 'contents_page';
const itemId = webtoon.delegateId;
const logEvent = vi.spyOn(Analytics, 'logEvent');
/**
 * Drops the screen name and the action, which leaves the pressed element and its parameters.
 */
const lastEvent = () => logEvent.mock.lastCall!.slice(2);
const zoomed = () => host.calls('RNScreenManager').findLast(({ method }) => method === 'showZoomImage')!.args[0];

beforeEach(async () => {
  host.reset();
  // A dialog left over from the previous test would still be on the page, and its text could
  // satisfy a later check.
  ModalHandler.hideModal();
  await host.user(null);
  host.answer('RNScreenManager', 'showZoomImage', null);
});

test('a press on the cover of the book or of an episode enlarges it', async () => {
  const { current: press } = await runOnScreen(() => usePressCover({ book: webtoon, screenName }));
  press();
  expect([zoomed(), lastEvent()]).toEqual([expect.stringMatching(/xxlarge.*dpi=xxhdpi/), ['cover', { isProduct: false, itemId }]]);
  // An episode handed to the press takes the book's place in both the picture and the event. The
  // address keeps its own query, and the density is added to it.
  press({ delegateId: 'x', thumbnail: 'https://pictures.example/3.png?a=1' });
  expect([zoomed(), lastEvent()]).toEqual(['https://pictures.example/3.png?a=1&dpi=xxhdpi', ['cover', { isProduct: true, itemId: 'x' }]]);
});

// Both addresses already have a query, so the flag must be joined to it with `&`. The age limit
// decides which of the two is used and is also sent as the flag.
test.each([
  [true, 'https://all.example?a=1&from_adult_only=true'],
  [false, 'https://young.example?a=1&from_adult_only=false'],
])("a keyword opens the keyword finder at the address for the book's age limit (adults only: %s)", async (isAdultsOnly, url) => {
  const keywordTag = { adultExcludeResourceUrl: 'https://young.example?a=1', id: 3, name: '탑', resourceUrl: 'https://all.example?a=1' };
  const view = await runOnScreen(() => usePressKeywordTag({ book: { ...webtoon, isAdultsOnly }, screenName }), [RouteName.KeywordFinder]);
  view.current({ headerTitle: '키워드', keywordTag });
  await expect.poll(() => view.route.params).toEqual({ headerTitle: '키워드', url });
  expect(lastEvent()).toEqual(['keyword_finder', { headerTitle: '키워드', itemId, keywordTagId: 3, title: '탑' }]);
});

test('another edition opens in the app, an animation outside; sharing opens its sheet', async () => {
  const openURL = vi.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const view = await runOnScreen(
    () => ({ ...useLinkedContents({ book: webtoon, screenName }), share: useShareButton(webtoon) }),
    [RouteName.ContentsHomeStack, RouteName.ContentsHomeShareSheet],
  );
  // The slash in the id shows whether it is encoded: the outside address must contain `..%2F7`,
  // while the route inside the app gets the id unchanged.
  const item = { coverUrl: '', id: '../7', isAdultsOnly: false, subtitle: '', title: '' };
  view.current.onPressLinkedContentsItem({ ...item, type: 1 });
  expect(openURL.mock.lastCall![0]).toMatch(/\/item\/\.\.%2F7\?utm_campaign=/);
  view.current.onPressLinkedContentsItem({ ...item, type: 0 });
  const params = { from: screenName, id: item.id, target: 'linked_contents_books' };
  await expect.poll(() => view.route.params).toEqual({ params, screen: 'ContentsHome' });
  view.goBack();
  view.current.share();
  await expect.poll(() => view.route.params).toMatchObject({ categoryId: String(webtoon.category.id), delegateId: itemId });
});

test('shows the terms of the free tickets, if the series has any', async () => {
  const open = (book: MagicBook) => runOnScreen(() => usePressWaitForFree({ book, screenName }));
  // Without a series there are no terms, so the press is logged but no dialog opens.
  (await open({ ...webtoon, serial: undefined })).current();
  expect([lastEvent(), ModalHandler.getType()]).toEqual([['wait_free', { isAvailable: true, itemId }], undefined]);

  // The interval of 36 hours is shown as one day and 12 hours. A `lastRestrictedEpisodes` of 0
  // still gets its line, so zero must not be treated as a missing value.
  const terms = { intervalHours: 36, lastRestrictedEpisodes: 0, nextAvailableDate: '2099-01-01', rentalDays: 3, rentalVolume: 2 };
  const waitForFree = { ...terms, progress: 0, remainingTimeText: '' };
  (await open({ ...webtoon, serial: { ...webtoon.serial!, waitForFree } })).current();
  expect(lastEvent()).toEqual(['wait_free', { isAvailable: false, itemId }]);
  for (const line of [
    '이 작품의 무료이용권 2장을 보내드립니다.',
    '이용권 사용 후 1일 12시간마다 2장이 충전됩니다.',
    '해당 이용권으로 3일 동안 대여하실 수 있습니다.',
    '최근 0편은 이용권 사용이 불가합니다.',
  ])
    await expect.element(page.getByText(line)).toBeVisible();

  ModalHandler.hideModal();
  // The first dialog has to be gone from the page, or its lines would be found by the checks of
  // the second one.
  await expect.element(page.getByText('최근 0편')).not.toBeInTheDocument();
  // Without `rentalDays` only the line about the rental period is dropped; the one about recent
  // episodes remains.
  (await open({ ...webtoon, serial: { ...webtoon.serial!, waitForFree: { ...waitForFree, rentalDays: undefined } } })).current();
  await expect.element(page.getByText('최근 0편')).toBeVisible();
  expect(page.getByText('해당 이용권으로').elements()).toHaveLength(0);
});

/** Opens a series whose last read episode differs between the store and the phone. */
async function openReading({ isExpired = false, hasNext = false, hasRecord = true, isLate = false } = {}) {
  // `isExpired` applies to `noted` and `recorded`. The episodes `late` and `next` override it
  // below and can be read in every test.
  const episode = (bookId: string) => ({
    ...webtoon,
    bookId,
    isExpired,
    isFree: false,
    isPurchased: true,
    ownership: { type: 'rental' },
  });
  // The downloaded copy lets a press end in `tryOpenBook`, the call that `opened` collects.
  const downloaded = (bookId: string) => ({
    ...episode(bookId),
    downloadedItem: { id: bookId, isDownloaded: true, isStreamingAvailable: false },
  });
  // This slice is the phone's own note of the last read episode. The store's record reaches the
  // hook through its options instead, under the id `recorded`.
  queryClient.setQueryData(['LastReadContentsMap'], { [webtoon.selectorKey]: downloaded('noted') });
  return runOnScreen(() =>
    usePressReadSerial({
      book: webtoon,
      currentEpisodeBook: hasRecord ? { lastReadRecord: { readPage: 45, totalPage: 200 }, productItem: downloaded('recorded') } : undefined,
      // Stands for asking the store again at the press. Without `isLate` it yields undefined, and
      // the hook has to work with what the page already had.
      loadRecord: async () => (isLate ? { currentEpisodeBook: { productItem: { ...downloaded('late'), isExpired: false } } } : undefined),
      nextEpisodeBook: hasNext ? { productItem: { ...downloaded('next'), isExpired: false } } : undefined,
      screenName,
    }),
  );
}
/**
 * Earlier calls stay in the list, so a test with several presses compares the whole sequence of
 * ids.
 */
const opened = () =>
  host
    .calls('RNLibraryManager')
    .filter(({ method }) => method === 'tryOpenBook')
    .map(({ args }) => args[0]);

test('continues at the last read episode of the account, or of the phone if nobody is signed in', async () => {
  host.answer('RNLibraryManager', 'tryOpenBook', null);
  const view = await openReading();
  // Nobody is signed in yet, so the phone's note wins even though the page also has the account's
  // record.
  await view.current();
  await expect.poll(opened).toEqual(['noted']);
  // The user signs in after the page was rendered.
  await host.user('reader');
  await view.current();
  await expect.poll(opened).toEqual(['noted', 'recorded']);

  await host.user(null);
  forgetUser(queryClient);
  const withoutRecord = await openReading({ hasRecord: false });
  // The note is cleared after the page was rendered and there is no record either. The press then
  // has nothing to go on, and the count stays at the two earlier calls.
  forgetUser(queryClient);
  await withoutRecord.current();
  expect(opened()).toHaveLength(2);
});

test('signed out, reading goes on at a free episode without a login, whether the page lists it or not', async () => {
  host.answer('RNLibraryManager', 'downloadBook', null);
  // The first id is put among the page's rows below, the second isn't, so the second press has to
  // find its episode without them.
  const [free, unlisted] = ['20010001', '26460001'];
  // Replaces the last read episode in the slice, in the form the app's own conversion gives it.
  const note = (bookId: string) => {
    const content = { bookId, isAdultsOnly: false, isOpened: true, isTrial: false, title: '' };
    queryClient.setQueryData(['LastReadContentsMap'], { [webtoon.selectorKey]: convertLastReadContentToMagicContent(content) });
  };
  queryClient.setQueryData(['ContentsProductItemsMap'], { [webtoon.selectorKey]: [{ ...webtoon, bookId: free }] });
  const downloaded = () =>
    host
      .calls('RNLibraryManager')
      .filter(({ method }) => method === 'downloadBook')
      .map(({ args }) => args[0]);
  const view = await runOnScreen(() => usePressReadSerial({ book: webtoon, screenName }));
  note(free);
  await view.current();
  await expect.poll(downloaded).toEqual([free]);
  note(unlisted);
  await view.current();
  await expect.poll(downloaded).toEqual([free, unlisted]);
});

test('two presses before the reading record has loaded wait for it, and open one episode', async () => {
  host.answer('RNLibraryManager', 'tryOpenBook', null);
  await host.user('reader');
  const view = await openReading({ hasRecord: false, isLate: true });
  // Both presses start before `loadRecord` has resolved. A single `late` shows that the second
  // neither opens another episode nor falls back on the phone's `noted`.
  await Promise.all([view.current(), view.current()]);
  await expect.poll(opened).toEqual(['late']);
});

test('continues at an expired episode that was bought again after the page had loaded', async () => {
  host.answer('RNLibraryManager', 'tryOpenBook', null);
  await host.user('reader');
  // The page knows `recorded` as expired and has a `next`, but the record loaded at the press
  // brings a readable `late`. That one must open, without the offer of the next episode.
  const view = await openReading({ hasNext: true, isExpired: true, isLate: true });
  await view.current();
  await expect.poll(opened).toEqual(['late']);
});

test('after an expired episode the next one is offered', async () => {
  host.answer('RNLibraryManager', 'tryOpenBook', null);
  await host.user('reader');
  // Here `loadRecord` brings nothing newer, so the expired `recorded` stands and the reader is
  // asked what to do.
  const view = await openReading({ hasNext: true, isExpired: true });
  await view.current();
  // The record says page 45 of 200, which is 22.5 % and is shown rounded up as 23%.
  await expect.element(page.getByText('보던 편(23% 읽음)의 대여 기간이 만료되었습니다.')).toBeVisible();
  // No episode may open before the reader has chosen one in the sheet.
  expect(opened()).toEqual([]);
  await page.getByText('다음편').click();
  await expect.poll(opened).toEqual(['next']);
  expect(logEvent).toHaveBeenCalledWith(screenName, 'select', 'serial_actionsheet', { type: 'next' });
});
