import { beforeEach, expect, test } from 'vitest';
import { host } from '#host';
import { books, episodes } from '#host/testing/orders';
import { getCheckoutPage } from './checkout-request';

beforeEach(() => host.reset());

test('an order becomes a request with the parameters of the checkout page', async () => {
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
