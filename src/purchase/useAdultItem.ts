import { OwnershipsDocument, ownershipsAnswer } from '#/api/graphql/recently-read';
import { fetcher } from '#/api/GraphQLApi';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { isSignedIn } from '#/models/account/sign-in';
import type { OpenableItem } from '#/models/book/magic-book';
import { getOwnershipData } from '#/models/book/ownership';
import { buildReadRecordItemLatestOwnership } from '#/models/library/recently-read/items';
import { ModalType } from '#/ui/dialog/contents';
import { useVerifyAdult } from '#/links/useVerifyAdult';
import { getRequestBookId, isOwnedNow } from './usePressProductItem';

/** The item as it is to whoever has just signed in. */
async function renewOwnership<Item extends OpenableItem>(item: Item): Promise<Item> {
  const { ownerships } = await fetcher(OwnershipsDocument, { bookIds: [item.bookId] }, ownershipsAnswer)();
  const ownership = buildReadRecordItemLatestOwnership(ownerships[0])?.ownership;
  if (!ownership) return item;
  const owned = { ...item, ...getOwnershipData({ isOpened: item.isOpened, ownership }), ownership };
  const id = getRequestBookId(owned)!;
  const records = await LibraryBridge.fetchBooks([id]);
  return { ...owned, downloadedItem: records[id] ?? null };
}

/**
 * The gate before a press on an adults-only item that isn't owned. Yields the item to act on, none where the gate stays
 * shut: who signs in there may own what was drawn as on sale.
 */
export function useAdultItem(screenName: string) {
  const verifyAdult = useVerifyAdult(screenName, ModalType.NeedsVerifyAdultForContents);
  return async <Item extends OpenableItem>(item: Item): Promise<Item | undefined> => {
    if (!item.isAdultsOnly || isOwnedNow(item)) return item;
    const wasSignedIn = await isSignedIn();
    if (!(await verifyAdult())) return undefined;
    return wasSignedIn ? item : renewOwnership(item).catch(() => item);
  };
}
