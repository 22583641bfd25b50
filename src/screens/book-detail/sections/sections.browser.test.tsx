/*
 * Renders the sections for related sets, shelves and the introduction in a browser and compares
 * the visible text line by line. Books come from the API and are changed only where a test needs
 * it. One mock, `press`, stands in for all the handlers.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { getBooks } from '#/api/books';
import { convertResourceBookToMagicBook } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';
import { host } from '#host';
import { render } from '#host/testing/render';
import type { ContentsHomeSection } from '../page-props';
import { ContentsIntro } from './introduction/ContentsIntro';
import { RelatedSetBook } from './related-sets/RelatedSetBook';
import { ContentsHomeHorizontalBookSection } from './shelves/ContentsHomeHorizontalBookSection';

/**
 * Takes the same way as the app, from the API's answer through the conversion, so the tests get a
 * complete book.
 */
const load = async (id: string) => convertResourceBookToMagicBook({ book: (await getBooks(id))!.data.book });
/**
 * Splits at runs of line breaks, so empty lines between blocks don't count.
 */
const texts = () => document.body.innerText.split(/\n+/);
const press = vi.fn<(...pressed: unknown[]) => void>();

const price = (fullPrice: number, salePrice: number) => ({ fullPrice, salePrice });

// The cases cover the choice of the full price: from the purchase, from the rental if only that is
// reduced, and none without a discount. In the last one a sale price of 0 hides its label while
// the full price remains.
test.each<[string, Pick<MagicBook, 'purchase' | 'rental'>, string[]]>([
  ['buying and renting', { purchase: price(900, 800), rental: price(300, 300) }, ['정가 900원', '대여 300원', '소장 800원']],
  ['a rental at a discount', { purchase: price(9000, 9000), rental: price(5000, 3000) }, ['정가 5,000원', '대여 3,000원', '소장 9,000원']],
  ['the full price', { purchase: price(12_000, 12_000) }, ['소장 12,000원']],
  ['nothing to pay', { purchase: price(900, 0) }, ['정가 900원']],
])('a set shows its prices: %s', async (_, { purchase, rental }, prices) => {
  // `purchase` and `rental` are set even when undefined, so the loaded book's own prices can't
  // slip in.
  const book = { ...(await load('1112006')), displayTitle: '세트', purchase, rental };
  render(<RelatedSetBook book={book} onPress={press} />);
  expect(texts()).toEqual(['세트', ...prices]);
});

test('a shelf shows its first ten books, and opens the full list if there is one', async () => {
  await page.viewport(1700, 900);
  const book = await load('20050001');
  // Twelve books, two more than a shelf shows. The id equals the index, so the press below can be
  // checked for both.
  const initialBooks = Array.from({ length: 12 }, (_, index) => ({ ...book, bookId: String(index), displayTitle: `책${index}` }));
  const shelves: ContentsHomeSection[] = [
    { type: 'Author', title: '작가', initialBooks },
    { type: 'BestSeller', title: '베스트', initialBooks: initialBooks.slice(0, 1) },
  ];
  render(
    <ContentsHomeHorizontalBookSection
      bookId="1"
      horizontalSectionList={shelves}
      screenName="contents_page"
      logSwipeEvent={press}
      onPressBook={(pressed, ...rest) => press(pressed.bookId, ...rest)}
      onPressNavigate={press}
    />,
    { width: 1700 },
  );
  // Ten from the first shelf, cut down from twelve, and one from the second.
  expect(texts().filter(text => text.startsWith('책'))).toHaveLength(11);
  press.mockClear();
  // The press on the second title must do nothing, since a bestseller shelf has no full list. That
  // leaves two calls for three presses.
  for (const text of ['작가', '베스트', '책3']) await page.getByText(text, { exact: true }).click({ force: true });
  expect(press.mock.calls).toEqual([[shelves[0]], ['3', 3, 'author']]);
});

test('an introduction shows its picture, else its text, else nothing', async () => {
  // Returns the width it was asked for, so the calls reveal how wide the picture was meant to be.
  const measure = vi.fn(async (_url: string, { width }: { width: number }) => ({ width, height: 200 }));
  host.answer('RNLargeImageLoader', 'getSize', measure);
  const show = (intro: { content?: string; trailerImage?: string }, width: number) =>
    render(<ContentsIntro title="작품 소개" {...intro} onPressIntro={press} />, { width });

  show({}, 390);
  expect(document.body.innerText).toBe('');
  show({ content: '<b>글</b>과 &lt;말&gt;' }, 390);
  // The tags are gone and the entities have become plain characters.
  expect(texts()).toEqual(['작품 소개', '글과 <말>', '더보기']);

  // On a wide screen the picture is as wide as the column beside the header.
  show({ content: '글', trailerImage: '/picture' }, 1024);
  // The picture takes the place of the text, though both are given.
  expect(texts()).toEqual(['작품 소개', '더보기']);
  // The size is asked for asynchronously, so the test waits until the expected call is among those
  // made.
  await expect.poll(() => measure.mock.calls.map(([, size]) => size)).toContainEqual({ width: 578 });
});
