/*
 * Offers goods for a work and keeps the reader's wishlist. Goods are built on request from a fixed
 * list and the work's own code and title. The wishlist lives in reader.wishes, a map keyed by book
 * id whose insertion order gives the display order. Adding and removing require an account and let
 * booksNamed turn the request's selection into books; addWishes then reports an outcome that is
 * looked up in ADDED.
 */
import { findBook, isSeries, seriesId } from '../catalogue/books.ts';
import { imageUrl } from '../catalogue/resource-book.ts';
import type { Call } from '../exchange.ts';
import { addWishes, booksNamed, LONGEST_WISH_LIST, type Selection } from '../readers/baskets.ts';
import { needsAccount } from './needs-account.ts';

/**
 * The same four products serve each qualifying work. Their position becomes part of the product id
 * and of the item link, so reordering them changes both.
 */
const GOODS = [
  { name: '아크릴 스탠드', subname: '12,000원', picture: 'stand' },
  { name: '엽서 세트', subname: '6,500원 · 오늘 출발', picture: 'card' },
  { name: '머그컵', subname: '15,000원 · 예약 판매', picture: 'mug' },
  { name: '마스킹 테이프', subname: '5,000원 · 품절', picture: 'tape' },
];

function goodsOf(domain: string, id: string) {
  const work = findBook(id)?.work;
  // A work needs to be an original or to have a header image; either is enough. For an unknown id
  // work is undefined, both tests hold, and the result is null too.
  if (!work?.isOriginal && !work?.hasHeaderImage) return null;
  // An empty path gives the shop page of the work, and a query such as ?item=2 points at the third
  // product, as the index starts at 0.
  const link = (path: string) => `https://${domain}/event/goods-${work.code}${path}`;
  return {
    title: '이 작품의 굿즈',
    seller: { id: 'goods', name: '종이고래 상점', link: link(''), thumbnail: imageUrl(domain, '/goods/shop') },
    products: GOODS.map(({ name, subname, picture }, index) => ({
      id: `${work.code}${index}`,
      name: `${work.title} ${name}`,
      subname,
      thumbnail: imageUrl(domain, `/goods/${picture}?work=${work.code}`),
      link: link(`?item=${index}`),
    })),
  };
}

/**
 * Pages are counted from 1 here, unlike the offsets used for followed and recently read works.
 */
interface WishlistQuery {
  options?: { filters?: { bookIds?: string[] | null } | null } | null;
  pageLimitInput: { limit: number; page: number };
}

interface WishAddition extends Selection {
  options?: { filters?: { isPurchaseable?: boolean | null; isRentable?: boolean | null } | null } | null;
}

export const goodsAndWishesRoot = (call: Call) => {
  const { reader, place } = call;
  return {
    ipGoodsSection: ({ bookId }: { bookId: string }) => goodsOf(place.domain, bookId),
    wishlist: ({ options, pageLimitInput: { limit, page } }: WishlistQuery) => {
      const asked = options?.filters?.bookIds;
      // A map yields its keys in insertion order, so reversing puts the last inserted wish first.
      // Without bookIds all wishes are listed, but an empty array is truthy and therefore gives an
      // empty list.
      const ids = [...reader.wishes.keys()].reverse().filter(id => !asked || asked.includes(id));
      // With limit 10, page 2 takes positions 10 to 19. The total is that of the filtered list
      // before the cut.
      return { totalItemCount: ids.length, items: ids.slice((page - 1) * limit, page * limit).map(bookId => ({ bookId })) };
    },
    // The rest pattern separates the options, so booksNamed receives just the fields that name
    // books.
    addWishlist: ({ options, ...selection }: WishAddition) => {
      needsAccount(call);
      const { isPurchaseable, isRentable } = options?.filters ?? {};
      // Purchase wins if both flags are set. With neither flag the kind is null, which is passed
      // on as no preference.
      const kind = isPurchaseable ? 'purchase' : isRentable ? 'rental' : null;
      return ADDED[addWishes(reader, booksNamed(selection, kind), kind)];
    },
    removeWishlist: (selection: Selection) => {
      needsAccount(call);
      for (const { id, work } of booksNamed(selection, null)) {
        reader.wishes.delete(id);
        // A series can be on the list under its series id as well as under its books, so a request
        // that names series deletes that key too. A request by book ids alone leaves it. Deleting
        // an absent key does nothing.
        if (selection.seriesIds?.length && isSeries(work)) reader.wishes.delete(seriesId(work));
      }
      return { status: 'SUCCESS', message: '위시리스트에서 삭제했습니다.' };
    },
  };
};

/**
 * Has to stand before ADDED, which calls it while the module loads.
 */
const answer = (status: string, message: string) => ({ status, message });

/**
 * The keys are the outcomes that addWishes returns, so a new outcome needs an entry here. The
 * statuses must also be values of AddWishlistStatus in the schema, or GraphQL rejects the result.
 */
const ADDED = {
  added: answer('SUCCESS', '위시리스트에 추가했습니다.'),
  known: answer('ALREADY_IN_WISHLIST', '이미 위시리스트에 있는 작품입니다.'),
  owned: answer('ALREADY_PURCHASED', '이미 구매한 작품입니다.'),
  full: answer('MAX_SIZE_EXCEEDED', `위시리스트에는 ${LONGEST_WISH_LIST}개까지 담을 수 있습니다.`),
};
