import { OwnershipsDocument, ownershipsAnswer } from '#/api/graphql/recently-read';
import { fetcher } from '#/api/GraphQLApi';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import type { OpenableItem } from '#/models/book/magic-book';
import { getOwnershipData } from '#/models/book/ownership';
import { buildReadRecordItemLatestOwnership } from '#/models/library/recently-read/items';

/** A book owned in another edition is known to the library under that edition's id. */
export const getRequestBookId = (item?: Pick<OpenableItem, 'bookId' | 'ownership'>): string | undefined =>
  item?.ownership?.bookId || item?.bookId;

export const isOwnedNow = ({ isExpired, ownership }: Pick<OpenableItem, 'isExpired' | 'ownership'>): boolean =>
  !isExpired && Boolean(ownership);

/** Returns the item with the ownership of the user who has just signed in. */
export async function renewOwnership<Item extends OpenableItem>(item: Item): Promise<Item> {
  const { ownerships } = await fetcher(OwnershipsDocument, { bookIds: [item.bookId] }, ownershipsAnswer)();
  const ownership = buildReadRecordItemLatestOwnership(ownerships[0])?.ownership;
  if (!ownership) return item;
  const owned = { ...item, ...getOwnershipData({ isOpened: item.isOpened, ownership }), ownership };
  const id = getRequestBookId(owned)!;
  const records = await LibraryBridge.fetchBooks([id]);
  return { ...owned, downloadedItem: records[id] ?? null };
}
