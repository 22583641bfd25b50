/*
 * Checks how a book's page keeps up with purchases, rentals and reading that happen elsewhere. The
 * first tests run `useRenewal` on a screen with a second route to leave to, and end its loads by
 * hand to control which response comes first. The other tests send events of the host's reader: a
 * closed book may reload the list, and an opened one updates the last read episode and its row in
 * the slices. The events must carry the right ids, since these decide whether a page reacts.
 */
import { useNavigation } from '@react-navigation/native';
import { beforeEach, expect, test, vi } from 'vitest';
import { ContentsLayoutStyle } from '#/api/book-styles';
import { RouteName } from '#/base/route-names';
import { sleep } from '#/base/timing';
import { navigate } from '#/context/navigate';
import type { MagicBook } from '#/models/book/magic-book';
import { createQueryClient } from '#/store/query-client';
import { useQuerySelector } from '#/store/useQuerySelector';
import { host } from '#host';
import { storeBook } from '#host/testing/books';
import { pause } from '#host/testing/pause';
import { runHook } from '#host/testing/run-hook';
import { runOnScreen } from '#host/testing/run-on-screen';
import { useRenewal } from './useRenewal';
import { useUpdateLastReadContentsOnBookOpen } from './useUpdateLastReadContentsOnBookOpen';

const webtoon = await storeBook('20020001');
/**
 * The same episode before and after a purchase. Both have id 5, so a reload can replace one with
 * the other.
 */
const forSale = { ...webtoon, bookId: '5', ownership: undefined };
const owned = { ...forSale, isPurchased: true, ownership: { type: 'purchase' } };

beforeEach(() => host.reset());

/** Opens a list of one episode. Its loads wait until `answer` ends them, one at a time. */
async function openList(traits: Partial<MagicBook> = {}) {
  let items: MagicBook[] = [forSale];
  // Loads wait here in the order of their start, and `answer` ends the oldest one first.
  const answers: ((isBought: boolean | null) => void)[] = [];
  const load = vi.fn(async () => {
    const isBought = await new Promise<boolean | null>(resolve => answers.push(resolve));
    // Null stands for a failed load and leaves the items as they were. After true or false the
    // items are replaced before the load ends, so `getItems` already returns the new ones.
    if (isBought === null) return null;
    items = [isBought ? owned : forSale];
  });
  const view = await runOnScreen(() => {
    const navigation = useNavigation();
    const leave = () => navigate(navigation, RouteName.Settings);
    return { ...useRenewal({ book: { ...webtoon, ...traits }, getItems: () => items, load }), leave };
  }, [RouteName.Settings]);
  // Waits for both route changes, because the return counts only after the page was really left.
  const comeBack = async () => {
    view.current.leave();
    await expect.poll(() => view.route.name).toBe(RouteName.Settings);
    view.goBack();
    await expect.poll(() => view.route.name).toBe('Page');
  };
  return { answer: (isBought: boolean | null) => answers.shift()!(isBought), comeBack, load, view };
}

test('two presses on an episode for sale wait for the reload and count once; an owned episode does not wait', async () => {
  const { answer, comeBack, load, view } = await openList();
  // Nothing is being reloaded yet, so the press gets its episode without a load. The count of 1
  // below confirms that.
  expect(await view.current.getRenewed(forSale)).toMatchObject({ bookId: '5', isPurchased: false });
  await comeBack();
  await expect.poll(() => load).toHaveBeenCalledTimes(1);
  // The load from coming back is still open here, so this would hang if an owned episode waited
  // for it.
  expect(await view.current.getRenewed(owned)).toMatchObject(owned);
  const presses = [view.current.getRenewed(forSale), view.current.getRenewed(forSale)];
  // Only the response to the latest request counts.
  void view.current.renew();
  // Ends the older of two open loads, with the episode still for sale. If the presses settled on
  // it, the first would get `isPurchased: false`.
  answer(false);
  await pause(50);
  answer(true);
  // The first press gets the bought episode and the second undefined, so one double press can't
  // act twice.
  expect(await Promise.all(presses)).toEqual([expect.objectContaining({ isPurchased: true }), undefined]);

  // An episode whose rental expired while it was shown is for sale again.
  const rented = { ...owned, isRented: true, ownership: { expirationDate: '2020-01-01T00:00:00+09:00', type: 'rental' } };
  expect(await view.current.getRenewed(rented)).toMatchObject({ isExpired: true });
  void view.current.renew();
  // This press is still waiting when the user leaves the screen. It then gets undefined, even
  // though the load succeeds afterwards.
  const late = view.current.getRenewed(rented);
  view.current.leave();
  await expect.poll(() => view.route.name).toBe(RouteName.Settings);
  answer(true);
  expect(await late).toBeUndefined();
});

test('prices count as outdated if a reload is slow or fails, and a press after a failure reloads them', async () => {
  const { answer, load, view } = await openList();
  void view.current.renew();
  // `sleep` is a single timer, so it ends before the hook's longer one, however busy the machine is.
  await sleep(200);
  answer(false);
  await pause(600);
  // Looks through all drawings and not just the current one, so that a brief flash of outdated
  // prices is noticed too.
  expect(view.drawings.some(({ arePricesOld }) => arePricesOld)).toBe(false);

  void view.current.renew();
  // No answer has come yet: the wait alone makes the prices count as outdated.
  await expect.poll(() => view.current.arePricesOld).toBe(true);
  answer(null);
  await pause(50);
  // A failure leaves the prices outdated, since nothing newer has arrived.
  expect(view.current.arePricesOld).toBe(true);
  const press = view.current.getRenewed(forSale);
  // The third load comes from the press itself, after the two calls of `renew`.
  await expect.poll(() => load).toHaveBeenCalledTimes(3);
  answer(true);
  expect(await press).toMatchObject({ isPurchased: true });
  await expect.poll(() => view.current.arePricesOld).toBe(false);
});

/**
 * An e-book is compared by its own id 3. Closing book 1 of series 1 matches its `delegateId` but
 * not its `bookId`, so it causes no load.
 */
const eBook = { bookId: '3', delegateId: '1', layout: ContentsLayoutStyle.EBook };
test.each<[string, Partial<MagicBook>, id: string, seriesId: string, loads: number]>([
  ['of the series', {}, '1', webtoon.delegateId, 1],
  ['of another series', {}, '1', 'another', 0],
  ['of a series no longer on sale', { isOpened: false }, '1', webtoon.delegateId, 0],
  ['that is the e-book itself', eBook, '3', '1', 1],
  ['that is the first volume of the series of the e-book', eBook, '1', '1', 0],
])('closing a book %s reloads the list only if the book belongs to the page and is on sale', async (_, traits, id, seriesId, loads) => {
  const { load } = await openList(traits);
  host.emit('RNLibraryManager', 'bookClosed', { id, isUseSeries: true, seriesId });
  // Checked without polling, so the load has to start while the event is being handled.
  expect(load).toHaveBeenCalledTimes(loads);
});

test("a book that the host's reader opens becomes the last read one, and its row shows the new ownership", async () => {
  const view = await runHook(createQueryClient(), () => {
    useUpdateLastReadContentsOnBookOpen(webtoon);
    const [items, setItems] = useQuerySelector('ContentsProductItemsMap');
    const [lastRead] = useQuerySelector('LastReadContentsMap');
    return { items: items[webtoon.selectorKey], lastRead: lastRead[webtoon.selectorKey], setItems };
  });
  // The event below says nothing about a downloaded file, so this shows whether the row keeps what
  // it knew about its own.
  const downloadedItem = { id: '2', isDownloaded: true, isStreamingAvailable: false };
  const rows = [
    { ...webtoon, bookId: '1' },
    { ...webtoon, bookId: '2', downloadedItem },
  ];
  view.current.setItems({ [webtoon.selectorKey]: rows });
  const opened = { id: '2', isAdultsOnly: false, isLocal: false, isTrial: false, title: '2화' };
  // An end far in the future keeps the rental valid whenever the test runs.
  const ownership = { expirationDate: '2999-06-01T00:00:00+09:00', type: 'rental' };
  host.emit('RNLibraryManager', 'bookOpened', { ...opened, ownership, seriesId: 'another' });
  // The id 2 matches a row, but the event names another series, so the page must ignore it.
  expect(view.current.lastRead).toBeUndefined();

  host.emit('RNLibraryManager', 'bookOpened', { ...opened, ownership, seriesId: webtoon.delegateId });
  await expect.poll(() => view.current.lastRead).toMatchObject({ bookId: '2', displayTitle: '2화', ownership });
  // The row with the other id keeps its state.
  expect(view.current.items![0]).toMatchObject({ bookId: '1', isPurchased: false });
  // `isDownloaded` stays true because the row's `downloadedItem` overrides the default false, and
  // the event has no value of its own to replace it.
  expect(view.current.items![1]).toMatchObject({ downloadedItem: { isDownloaded: true }, isMarkedAsNewFromServer: true, isRented: true });
});
