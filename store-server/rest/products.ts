/*
 * Answers the calls behind the page of a book: what is for sale with it, where the reader stopped,
 * and the contents of a series or set. Each handler resolves an id to a book, widens it to the
 * books of its work where that applies, and turns these into rows that combine catalogue data with
 * the reader's own records. Longer lists go through `cutList`, which makes the links to other
 * pages from the query it is given.
 */
import { bookOf, booksOf, delegateId, findBook, isSeries, isVolumeOfSet, mainBook, seriesId, type Book } from '../catalogue/books.ts';
import { pricePolicyOf, toResourceBook } from '../catalogue/resource-book.ts';
import type { Call } from '../exchange.ts';
import { ownershipOf } from '../readers/library.ts';
import { mayWaitFor } from '../readers/orders.ts';
import { isOwnedNow, waitUntil, type Reader } from '../readers/reader.ts';
import type { Routes } from '../routes.ts';
import { failure, success } from './envelope.ts';
import { cutList, pageStart } from './paging.ts';

const PAGE = 50;
const VOLUMES = 10;
/** Rows before the one read last, so that it isn't the first of its page. */
const PADDING = 5;

const MISSING = failure(400, '판매가 중지된 작품입니다.');

/** Rows leave out the introduction, which only the page of a book shows. */
const toRow = ({ place: { domain }, reader }: Call, book: Book) => ({
  ...toResourceBook(domain, book, waitUntil(reader, book.work)),
  introduction: null,
});

/**
 * A book can have an ownership record and still not be owned now, so waiting for a free episode
 * depends on `isOwnedNow` and not on whether the record exists.
 */
const toSellingBook = (call: Call, book: Book) => {
  const owned = call.reader.owned.get(book.id);
  return {
    book: toRow(call, book),
    ownership: ownershipOf(book.id, owned),
    isWaitFreeAvailable: !isOwnedNow(owned) && mayWaitFor(call.reader, book),
  };
};

/** The page of a book sells its whole series, or the book alone. */
const productsOf = (book: Book) => (isSeries(book.work) ? booksOf(book.work) : [book]);

function lastBought({ owned }: Reader, products: readonly Book[]) {
  // Drops books without a record, and adds the id to the others because the record is looked up by
  // it.
  const bought = products.flatMap(({ id }) => (owned.has(id) ? [{ id, ...owned.get(id)! }] : []));
  // The latest purchase has the highest `at`. If nothing was bought, the first element is
  // undefined and the result null.
  const last = bought.toSorted((a, b) => b.at - a.at)[0];
  return last ? { ownership: ownershipOf(last.id, last) } : null;
}

function listProducts(call: Call) {
  const { query, reader } = call;
  const book = findBook(query.book_id ?? '');
  if (!book) return MISSING;
  const products = productsOf(book);
  const lastRead = reader.reads.get(delegateId(book))?.book;
  const isAtLastRead = query.checkpoint !== undefined;
  // A checkpoint of any value opens the list near the last read book: at index 40 the page starts
  // at 35, at index 2 it starts at 0. If nothing was read, `findIndex` gives -1 and the page also
  // starts at 0.
  const start = isAtLastRead ? Math.max(0, products.findIndex(({ id }) => id === lastRead?.id) - PADDING) : pageStart(call);
  // The start was counted in sequential order, so a checkpoint overrides the requested order.
  // `cutList` gets this changed query so that its links name the order that was used.
  const asked = { ...call, query: { ...query, order: isAtLastRead ? 'sequential' : (query.order ?? 'sequential') } };
  const { items, pagination } = cutList(asked, asked.query.order === 'latest' ? products.toReversed() : products, PAGE, start);
  return success({
    sellingBooks: items.map(item => toSellingBook(call, item)),
    lastReadBook: lastRead ? { book: toRow(call, lastRead), ownership: ownershipOf(lastRead.id, reader.owned.get(lastRead.id)) } : null,
    lastPurchasedBook: lastBought(reader, products),
    pagination,
    ...pricePolicyOf(book),
  });
}

/** Returns the last read episode of a serial, by default the first one, with its neighbours. */
function readingRecord(call: Call) {
  const book = findBook(call.query.book_id ?? '');
  if (!book || !isSeries(book.work)) return failure(400, 'episode id is not a part of serial');
  const { work } = book;
  const { reader } = call;
  const last = reader.reads.get(seriesId(work));
  // Without a record the first episode is the current one, with no reading position.
  const number = last?.book.number ?? 1;
  const entry = (at: number) => {
    // Beyond either end there is no neighbour: for episode 1 the previous entry asks for 0 and
    // gets null.
    if (at < 1 || at > work.total) return null;
    const episode = bookOf(work, at);
    return {
      book: toRow(call, episode),
      ownership: ownershipOf(episode.id, reader.owned.get(episode.id)),
      lastReadRecord: last && at === number ? { readPage: last.page, totalPage: last.pages } : null,
    };
  };
  return success({ currentEpisodeBook: entry(number), nextEpisodeBook: entry(number + 1), previousEpisodeBook: entry(number - 1) });
}

export const productRoutes: Routes = {
  'GET /v1/products': listProducts,
  'GET /v1/books/serials/current': readingRecord,
  'GET /v1/books/serials/:id': call => {
    const book = findBook(call.params.id!);
    if (!book) return MISSING;
    // A book that is neither in a series nor a volume of a set gives an empty list, not an error.
    const books = isSeries(book.work) || isVolumeOfSet(book) ? booksOf(book.work) : [];
    const ordered = call.query.order === 'latest' ? books.toReversed() : books;
    const { items, pagination } = cutList(call, ordered, 30);
    return success({ episodeBooks: items.map(one => ({ book: toRow(call, one) })), pagination });
  },
  'GET /v1/books/sets/:id': call => {
    const book = findBook(call.params.id!);
    // The set is addressed by the id of its main book; the id of another book in it is refused.
    if (!book?.work.isSet || book.id !== mainBook(book.work).id) return failure(400, '세트가 아닌 작품입니다.');
    const { items, pagination } = cutList(call, booksOf(book.work), VOLUMES);
    return success({ setItemBooks: items.map(one => toSellingBook(call, one)), pagination });
  },
};
