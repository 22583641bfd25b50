/*
 * Shows the lists of the book page: episodes, volumes, a set, discounts, goods and linked
 * contents. Loaded fetches the items of one book and hands them to its children. States lays
 * invented ownership, download and date fields over them, one row for each state, while Episodes
 * keeps them in React state so that downloads can change them. Most presses do nothing; those on
 * the first list's episodes start downloads through LibraryBridge.
 */
import { useQuery } from '@tanstack/react-query';
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { AdultVerificationStatus } from '#/api/graphql/enums';
import { useGoodsQuery } from '#/api/graphql/goods-and-wishes';
import { getLinkedContents } from '#/api/linked-contents';
import { ProductsSortType } from '#/api/product-list-params';
import { getProducts } from '#/api/products';
import { getSets } from '#/api/sets';
import { DownloadState } from '#/bridges/host-contract';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { convertProductListToMagicBooks } from '#/models/book/convert-book';
import type { BookOwnership, MagicBook } from '#/models/book/magic-book';
import { buildUpdatedProductItem, getOwnershipData } from '#/models/book/ownership';
import { DiscountSection } from '#/screens/book-detail/episodes/discount/DiscountSection';
import { ProductList } from '#/screens/book-detail/episodes/ProductList';
import { ProductToolbar } from '#/screens/book-detail/episodes/ProductToolbar';
import { Product } from '#/screens/book-detail/episodes/row/Product';
import { SetBookList } from '#/screens/book-detail/episodes/set/SetBookList';
import { GoodsSection } from '#/screens/book-detail/sections/goods/GoodsSection';
import { convertLinkedContents } from '#/screens/book-detail/sections/linked-contents/convert-linked-contents';
import { LinkedContentsSection } from '#/screens/book-detail/sections/linked-contents/LinkedContentsSection';
import { useQuerySelector } from '#/store/useQuerySelector';
import { Books, VerifiedAdult } from '../books';
import { Group } from '../parts';

export const title = 'Book page: episodes, volumes, goods';

const SERIAL = '20010001';
const VOLUMES = '20040001';
const SET = '1112006';
const FOR_ADULTS = '20080001';

/**
 * The negative margin offsets the 16 points of padding that frame puts around a page, so rows
 * start at the edge as they do in a full-width list.
 */
const Wide = ({ children }: PropsWithChildren) => <View style={{ flexGrow: 1, width: '100%', marginHorizontal: -16 }}>{children}</View>;

/**
 * Takes a book's id and gives its items already converted, so Loaded need not know which request
 * they come from.
 */
type Loader = (id: string) => Promise<MagicBook[]>;
/**
 * Asks for up to 20 items, more than the 17 states below. A book with fewer lends its items
 * repeatedly: with five, the first serves rows 0, 5, 10 and 15.
 */
const loadProducts: Loader = async id =>
  convertProductListToMagicBooks(
    (await getProducts({ bookId: id, order: ProductsSortType.FIRST, limit: 20, offset: 0 }))!.data.sellingBooks,
    {},
  );
const loadVolumes: Loader = async id => convertProductListToMagicBooks((await getSets({ bookId: id }))!.data.setItemBooks, {});

/**
 * Renders nothing until the items are there.
 */
function Loaded({ id, load = loadProducts, children }: { id: string; load?: Loader; children: (items: MagicBook[]) => ReactNode }) {
  // The loader is not part of the key, so an id must stay with one loader: the set uses
  // loadVolumes, the other books loadProducts. The two groups with the serial's episodes thereby
  // share one answer.
  const { data } = useQuery({ queryKey: ['gallery', 'rows', id], queryFn: () => load(id) });
  return data ? children(data) : null;
}

/**
 * Negative hours lie in the past: -9 is nine hours ago. The states below call it once, when the
 * module loads, so their times stand still while the page is open.
 */
const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();
/**
 * Returns the fields that getOwnershipData derives together with the ownership itself, ready to be
 * spread over an item. A purchase is given no expiry date.
 */
const owned = (type: string, expirationDate?: string, isOpened?: boolean) => {
  const ownership: BookOwnership = { type, expirationDate };
  return { ...getOwnershipData({ isOpened, ownership }), ownership };
};
/**
 * Called without a state it describes a finished download: isDownloaded is true, there is no task
 * and the progress goes unused. A read book was last opened three hours ago.
 */
const onPhone = (state?: DownloadState, progress = 0, isRead = false) => ({
  downloadedItem: {
    id: '',
    isDownloaded: !state,
    downloadTask: state ? { progress, state } : null,
    isStreamingAvailable: false,
    lastOpenDate: isRead ? inHours(-3) : null,
  },
});

const LONG_TITLE = '회귀했더니 제국의 막내 황녀가 되어버린 건에 대하여: 북부 대공과 마탑주와 그 밖의 모든 사정 128화 (시즌 3 마지막 화)';
/**
 * The registration date of every row that does not set its own, so that only the states named new
 * have a recent one.
 */
const OLD = '2024-03-05T00:00:00+09:00';

/**
 * States spreads these last, over an item that is made old, not free and given the state's name as
 * its id. Whatever is set here therefore wins. The long title replaces the one that carries the
 * state's name, and 'read last' takes the id 'last' to match the lastReadContents passed to each
 * row.
 */
const STATES: Record<string, Partial<MagicBook>> = {
  'not owned': {},
  kept: owned('purchase'),
  lent: owned('rental', inHours(50)),
  'lent, ends soon': owned('rental', inHours(5)),
  'lent, not begun': owned('rental', '2999-12-30T00:00:00+09:00'),
  'lent, over': owned('rental', inHours(-9)),
  subscribed: owned('davavezizi', inHours(90)),
  'subscribed, over': owned('davavezizi', inHours(-9)),
  withdrawn: getOwnershipData({ isOpened: false }),
  'new and free': { isFree: true, isWaitFree: false, registrationDate: inHours(-9) },
  'new, free by waiting': { isWaitFree: true, registrationDate: inHours(-9) },
  'long title': { isWaitFree: true, registrationDate: inHours(-9), displayTitle: LONG_TITLE, ...owned('purchase') },
  waiting: { ...owned('purchase'), ...onPhone(DownloadState.waiting, 30) },
  downloading: { ...owned('rental', inHours(50)), ...onPhone(DownloadState.downloading, 65) },
  downloaded: { ...owned('purchase'), ...onPhone() },
  'opened before': { ...owned('purchase'), ...onPhone(undefined, 0, true) },
  'read last': { ...owned('rental', inHours(70)), ...onPhone(undefined, 0, true), bookId: 'last' },
};

const ignore = () => {};

/** One row for each state, with episodes of one book. */
const States = ({ id, latestFirst }: { id: string; latestFirst?: boolean }) => (
  <Wide>
    <Loaded id={id}>
      {items =>
        Object.entries(STATES).map(([name, state], index) => (
          <Product
            key={name}
            productItem={{
              ...items[index % items.length]!,
              displayTitle: `${items[index % items.length]!.displayTitle} (${name})`,
              registrationDate: OLD,
              isFree: false,
              isWaitFree: false,
              bookId: name,
              ...state,
            }}
            needsAdultsOnlyBadge
            lastReadContents={{ bookId: 'last' }}
            sortType={latestFirst ? ProductsSortType.LATEST : ProductsSortType.FIRST}
            handleClickBook={ignore}
            onPressCover={ignore}
          />
        ))
      }
    </Loaded>
  </Wide>
);

/** The book page's episode list, whose buttons start downloads. */
function Episodes({ loaded }: { loaded: MagicBook[] }) {
  // Reads the loaded items on the first render only. A later fetch therefore does not undo what
  // downloads have changed since.
  const [items, setItems] = useState(() => loaded.slice(0, 5));
  // Reaches the toolbar and the rows; the items themselves stay in their loaded order.
  const [sortType, setSortType] = useState<ProductsSortType>(ProductsSortType.FIRST);
  // The outer arrow function is the initialiser, which makes the updater once, so the rows get the
  // same function on every render. It starts from the latest list, so updates that arrive in quick
  // succession build on each other.
  const [updateProductItem] = useState(
    () => (record: Parameters<typeof buildUpdatedProductItem>[1]) => setItems(known => buildUpdatedProductItem(known, record)),
  );
  return (
    <>
      <ProductToolbar isShowLastReadType sortType={sortType} onChangeSortType={setSortType} onPressSelectableProductList={ignore} />
      <ProductList
        ProductItemsComponent={items.map(item => (
          <Product
            key={item.bookId}
            needsAdultsOnlyBadge
            productItem={item}
            sortType={sortType}
            handleClickBook={({ productItem }) => LibraryBridge.downloadBook(productItem.bookId, true, false, 'gallery')}
            onPressCover={ignore}
            updateProductItem={updateProductItem}
          />
        ))}
        totalCountUnitText="총 120화"
        onPressMoreProducts={ignore}
      />
    </>
  );
}

/**
 * Shows at most the given number of products. The page asks for 4, 2 and 1 to compare the layouts.
 */
function Goods({ count }: { count: number }) {
  const goods = useGoodsQuery({ bookId: SERIAL }).data?.ipGoodsSection;
  // Covers both the time before the answer and an answer without a goods section.
  if (!goods) return null;
  return (
    <GoodsSection goods={{ ...goods, products: goods.products.slice(0, count) }} onPressGoodsHeader={ignore} onPressGoodsItem={ignore} />
  );
}

/**
 * Used twice, inside and outside VerifiedAdult, which provides its own Account entry. The same
 * contents thus appear for a verified adult and for the gallery's usual user.
 */
function Linked({ book }: { book: MagicBook }) {
  const [isVerifiedAdult] = useQuerySelector('Account', account => account.adultVerificationStatus === AdultVerificationStatus.Verified);
  // The key names no book, which holds as long as every use passes the same one, as the page does.
  const { data } = useQuery({ queryKey: ['gallery', 'linked'], queryFn: () => getLinkedContents(book.delegateId) });
  if (!data?.data.linkedContents) return null;
  const items = convertLinkedContents(data.data.linkedContents, book);
  // A copy of the first entry, marked for adults and put in front, so that one is present whatever
  // was loaded. The original stays in the list, hence the different id.
  const forAdults = { ...items[0]!, id: 'adults', isAdultsOnly: true };
  return <LinkedContentsSection linkedContentsList={[forAdults, ...items]} isVerifiedAdult={isVerifiedAdult} onPress={ignore} />;
}

/**
 * The rate is a percentage: 128,000 at 20 gives a sale price of 102,400, and 12,000 at 100 gives
 * 0.
 */
const price = (fullPrice: number, discountRate: number) => ({
  discountRate,
  fullPrice,
  salePrice: (fullPrice * (100 - discountRate)) / 100,
  days: null,
});

/**
 * In the set, the first three volumes are made owned, part of the subscription and withdrawn, and
 * the rest stay as loaded. The cut to five comes after that, so these three are among the volumes
 * shown.
 */
export const Page = () => (
  <>
    <Group title="The page's episodes; press to download">
      <Wide>
        <Loaded id={SERIAL}>{items => <Episodes loaded={items} />}</Loaded>
      </Wide>
    </Group>
    <Group title="Episodes">
      <States id={SERIAL} />
    </Group>
    <Group title="Volumes with prices, latest first">
      <States id={VOLUMES} latestFirst />
    </Group>
    {[false, true].map(isAdult => {
      // The same rows serve both users; what differs is the query client around them. Since
      // VerifiedAdult has its own, its rows are fetched separately.
      const rows = (
        <Wide>
          <Loaded id={FOR_ADULTS}>
            {items => (
              <Product
                needsAdultsOnlyBadge
                productItem={items[0]!}
                sortType={ProductsSortType.FIRST}
                handleClickBook={ignore}
                onPressCover={ignore}
              />
            )}
          </Loaded>
        </Wide>
      );
      // The first pass shows the book under the gallery's own account, the second under the
      // verified one.
      return (
        <Group key={String(isAdult)} title={isAdult ? 'For adults, to one' : 'For adults, to others'}>
          {isAdult ? <VerifiedAdult>{rows}</VerifiedAdult> : rows}
        </Group>
      );
    })}
    <Group title="A set">
      <Wide>
        <Loaded id={SET} load={loadVolumes}>
          {([first, second, third, ...others]) => (
            <SetBookList
              needsAdultsOnlyBadge
              setBooks={[
                { ...first!, ...owned('purchase') },
                { ...second!, isDavavezizi: true },
                { ...third!, ...getOwnershipData({ isOpened: false }) },
                ...others,
              ].slice(0, 5)}
              totalCountUnitText="총 12권"
              onPressBook={ignore}
              onPressMoreSetBook={ignore}
            />
          )}
        </Loaded>
      </Wide>
    </Group>
    <Group title="All volumes at a discount">
      <Wide>
        <DiscountSection purchaseAll={price(128_000, 20)} rentalAll={price(12_000, 5)} onPurchaseAll={ignore} onRentalAll={ignore} />
        <DiscountSection purchaseAll={price(12_000, 100)} onPurchaseAll={ignore} onRentalAll={ignore} />
      </Wide>
    </Group>
    <Group title="Goods">
      <Wide>
        {[4, 2, 1].map(count => (
          <Goods key={count} count={count} />
        ))}
      </Wide>
    </Group>
    <Group title="Linked contents">
      <Wide>
        <Books ids={[SERIAL]}>{([book]) => <Linked book={book!} />}</Books>
        <VerifiedAdult>
          <Books ids={[SERIAL]}>{([book]) => <Linked book={book!} />}</Books>
        </VerifiedAdult>
      </Wide>
    </Group>
  </>
);
