/*
 * Tests three parts of the book page that lead to further offers: the conversion of linked
 * contents, the lines for discounted volumes and the row of goods. The first checks plain data
 * from the host's answer, the others render components and click them. Clicks are recorded in one
 * shared mock, so a test that compares its calls depends on what ran before it or has to clear it.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { getLinkedContents } from '#/api/linked-contents';
import { storeBook } from '#host/testing/books';
import { render } from '#host/testing/render';
import { DiscountSection } from '../episodes/discount/DiscountSection';
import { GoodsSection } from './goods/GoodsSection';
import { convertLinkedContents } from './linked-contents/convert-linked-contents';

const press = vi.fn<(...pressed: unknown[]) => void>();

test('other editions of a work come before its animation, which gets the cover of the book', async () => {
  const book = await storeBook('20010001');
  const { linkedContents } = (await getLinkedContents(book.delegateId))!.data;
  const [edition, animation, ...others] = convertLinkedContents(linkedContents!, book);
  // Collecting the rest proves that the answer yields exactly two items, with the edition first.
  expect(others).toEqual([]);
  expect(edition).toMatchObject({ type: 0, title: '겨울 대공의 등대지기', subtitle: '웹소설로 보기', isAdultsOnly: false });
  expect(edition!.coverUrl).toContain(edition!.id.slice(0, 4));
  expect(animation).toMatchObject({ type: 1, id: '72001', coverUrl: book.displayCoverUrl });
  // Both lists may be absent from the answer, which gives an empty result instead of an error.
  expect(convertLinkedContents({}, book)).toEqual([]);
});

test('each discounted offer for all volumes has its own line', async () => {
  // Locators look up their element at each use, so these two can be made before the first render
  // and still serve after the second.
  const [rental, purchase] = [page.getByText('전권 대여'), page.getByText('전권 소장')];
  const on = { onPurchaseAll: () => press('purchase'), onRentalAll: () => press('rental') };
  const all = { discountRate: 20, fullPrice: 12_000, salePrice: 9600, days: null };
  render(<DiscountSection purchaseAll={all} rentalAll={all} {...on} />);
  await expect.poll(() => page.getByText('9,600원').elements().length).toBe(2);
  await rental.click();
  await purchase.click();
  expect(press.mock.calls.flat()).toEqual(['rental', 'purchase']);

  // A discountRate of 0 removes the rental line although its prices are unchanged. With one offer
  // left there is nothing to separate, hence no bottomLine.
  render(<DiscountSection purchaseAll={all} rentalAll={{ ...all, discountRate: 0 }} {...on} />);
  await expect.element(rental).not.toBeInTheDocument();
  await expect.element(purchase).toBeVisible();
  expect(page.getByTestId('bottomLine').elements()).toEqual([]);
});

test('goods share the width of a phone, and scroll in a wide column if there are too many', async () => {
  // Drops the clicks of the previous test, since the last assertion compares the complete list of
  // calls.
  press.mockClear();
  const seller = { id: 's', link: '/shop', name: '상점', thumbnail: '' };
  const open = (count: number, width: number) => {
    const products = Array.from({ length: count }, (_, index) => {
      const id = String(index);
      return { id, link: `/${id}`, name: `굿즈 ${id}`, subname: null, thumbnail: '' };
    });
    render(<GoodsSection goods={{ products, seller, title: '' }} onPressGoodsHeader={press} onPressGoodsItem={press} />, { width });
  };
  const tile = (index: number) => page.getByRole('button', { name: `굿즈 ${index}` });
  // Rounded because three tiles in 296 points have fractional widths.
  const size = () => {
    const { width, height } = tile(0).element().getBoundingClientRect();
    return [width, height].map(Math.round);
  };
  // At 360, one tile takes 296, and two of 147 fill the same width but for a gap of 2. In the wide
  // column, two tiles keep a size of 181 by 120 instead of stretching.
  for (const [count, width, expected] of [
    [1, 360, [296, 97]],
    [2, 360, [147, 97]],
    [3, 360, [97, 97]],
    [2, 1024, [181, 120]],
  ] as const) {
    open(count, width);
    await expect.poll(size).toEqual(expected);
  }
  // Clicks the last of five tiles, index 4, which has to be reachable by scrolling. The header
  // passes just the seller's link, a tile also its name and index.
  open(5, 1024);
  await tile(4).click();
  await page.getByText('굿즈샵 바로가기').click();
  expect(press.mock.calls).toEqual([['/4', { goodsTitle: '굿즈 4', index: 4 }], ['/shop']]);
});
