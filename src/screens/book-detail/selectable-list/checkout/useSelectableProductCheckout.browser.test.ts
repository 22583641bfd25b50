/*
 * Checks that the episode totals in the selection state come from the open list and the current
 * user. The hooks run on a test screen against the host's store, and the assertions read the
 * `SelectableProduct` slice straight from the query cache. Responses are held or made to fail so
 * that the state between two answers can be observed.
 */
import { beforeEach, expect, test } from 'vitest';
import { queryClient } from '#/store/query-client';
import { initialSelectableState, type SelectableProductState } from '#/store/selectable-product-state';
import { initialAccountState, initialSlices } from '#/store/slices';
import { host } from '#host';
import { runOnScreen } from '#host/testing/run-on-screen';
import { EXAMPLE_BOOKS } from '../../../../../store-server/catalogue/example-books';
import { useSelectableProduct } from '../selection/useSelectableProduct';
import { useSelectableProductCheckout } from './useSelectableProductCheckout';

const SERIES = EXAMPLE_BOOKS.romanceSeries;
const path = `/v1/checkout/serials/${SERIES}/episodes`;
const prices = { minSalePrice: 1, maxSalePrice: 1, minFullPrice: 1, maxFullPrice: 1 };
/**
 * Has no `rental` entry, which leaves the rental request disabled. The rate of 30 is what the
 * first test expects back as `totalDiscountRate`.
 */
const policy = { purchase: prices, purchaseAll: { discountRate: 30, fullPrice: 1, salePrice: 1 } };

/**
 * The host's user and the cached account have to change together. The index is part of the
 * checkout query key, so a new one leads to a new request.
 */
async function signIn(name: string, idx: number) {
  await host.user(name);
  queryClient.setQueryData(['Account'], { ...initialAccountState, user: { id: name, idx } });
}

const openList = () =>
  runOnScreen(() => {
    useSelectableProductCheckout(SERIES, policy);
    return useSelectableProduct();
  });
const slice = () => queryClient.getQueryData<SelectableProductState>(['SelectableProduct'])!;
const total = () => slice().소장.checkout.selectableTotalCount;

beforeEach(async () => {
  host.reset();
  await host.store.reset();
  await signIn('newcomer', 1);
});

test('totals belong to the open list and the signed-in user', async () => {
  const view = await openList();
  await expect.poll(total).toBe(4);
  expect(slice().소장.checkout).toMatchObject({ isLoadedFromServer: true, totalDiscountRate: 30 });
  // The series can't be rented, so only the totals for buying are requested.
  expect((await host.store.requests()).filter(request => request.path === path)).toHaveLength(1);

  view.current.updateTab('소장');
  view.current.updateCheckAll();
  expect(slice().소장.checkAll.isOn).toBe(true);
  // Held before the user changes, so the second user's request stays unanswered while the next
  // assertions run.
  const release = await host.store.hold({ path });
  await signIn('reader', 2);
  // While that request is pending, the first user's total of 4 must be gone, and "select all" with
  // it.
  await expect.poll(total).toBe(0);
  expect(slice().소장.checkAll).toEqual({ isAtLeastOnce: false, isOn: false });
  await release();
  await expect.poll(total).toBe(4);
});

test('a list whose totals fail to load does not use those of the previous list', async () => {
  // Leaves a loaded total of 3 behind, as a previously opened list would. The failing answer must
  // not let it survive.
  const checkout = { ...initialSelectableState.checkout, isLoadedFromServer: true, selectableTotalCount: 3 };
  const before = { ...initialSlices.SelectableProduct, 소장: { ...initialSelectableState, checkout } };
  queryClient.setQueryData(['SelectableProduct'], before);
  await host.store.answer({ path }, { status: 500 });
  const view = await openList();
  expect(total()).toBe(0);
  view.current.updateTab('소장');
  view.current.updateCheckAll();
  // Without loaded totals, `updateCheckAll` must not turn "select all" on.
  expect(slice().소장.checkAll.isOn).toBe(false);
});
