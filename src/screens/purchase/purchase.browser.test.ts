import { host } from '#host';
import { beforeEach, expect, test, vi } from 'vitest';
import type { BookPurchaseRequest, EpisodePurchaseRequest } from '#/models/book/purchase-request';
import { getCheckoutPage } from './checkout-request';
import { handOver } from './hand-over';

const common = { from: 'list', isPointback: false, needsOpenBook: false, screenName: 'book_detail' };
const books: BookPurchaseRequest = { ...common, bookIds: ['1', '2'], isSerialBook: false, orderItemType: 'book' };
const episodes: EpisodePurchaseRequest = {
  ...common,
  episodeIds: [],
  excludedEpisodeIds: ['7', '8'],
  excludeOwnedEpisodes: true,
  features: ['adult_verify'],
  isDragSelected: false,
  isSelectedAll: true,
  orderItemType: 'episode',
  orderType: 'rental',
  serialId: '5',
};

beforeEach(() => host.reset());

test('the checkout page is asked for in the words that it knows', async () => {
  const place = { forceTheme: 'dark', isCompactLayout: false } as const;
  const query = (uri: string) => Object.fromEntries([...new URL(uri).searchParams].filter(([key]) => !/^(in_app|attribution)/.test(key)));

  const page = await getCheckoutPage({ ...books, isSerialBook: true, freeOrderType: 'rental' }, place);
  expect(page).toMatchObject({ body: '', method: 'POST' });
  expect(query(page.uri)).toEqual({
    book_ids: '1,2',
    book_open_on_purchase: 'true',
    free_order_type: 'rental',
    is_pointback: 'false',
    is_zelkan: 'false',
    order_item_type: 'book',
  });
  expect(new URL(page.uri).searchParams.get('in_app_type')).toBe('tablet');

  const { body, uri } = await getCheckoutPage(episodes, place);
  expect(body).toBe('exclude_owned_episodes=true&excluded_episode_ids=7%2C8&serial_id=5');
  expect(query(uri)).toMatchObject({
    book_open_on_purchase: 'false',
    features: 'adult_verify',
    order_item_type: 'episode',
    order_type: 'rental',
  });
});

const success = { isFreeBook: false, message: '', requestBookId: 1 };

test.each([
  ['a book that is only bought', books, success, '결제가 완료되었습니다.'],
  ['a book that the user wants to read', { ...books, needsOpenBook: true }, success, true],
  ['a book that the checkout opens', books, { ...success, needsOpenBook: true }, true],
  ['a book of a series, not opened by the checkout', { ...books, isSerialBook: true }, { ...success, needsOpenBook: true }, false],
  ['episodes', episodes, { ...success, message: '완료' }, '완료'],
  ['episodes that the checkout opens', episodes, { ...success, needsOpenBook: true }, true],
  ['a success that names no book', books, { message: '완료' }, undefined],
])('%s is handed over', async (_, order, told, expected) => {
  const showToast = vi.fn();
  await handOver(order, told, showToast);
  const calls = host.calls('RNLibraryManager').filter(({ method }) => method === 'downloadBook');
  const opens = calls.map(({ args }) => args[2]);
  expect([...opens, ...showToast.mock.calls.flat()]).toEqual(expected === undefined ? [] : [expected]);
});
