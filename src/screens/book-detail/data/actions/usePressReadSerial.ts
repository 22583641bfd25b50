import { Analytics } from '#/analytics/Analytics';
import { fire } from '#/bridges/host-module';
import { OpenFrom } from '#/bridges/LibraryBridge';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { isSignedIn } from '#/models/account/sign-in';
import { getLastReadSerialSheetTitle } from '#/models/book/last-read-title';
import type { MagicBook, MagicContent, OpenableItem } from '#/models/book/magic-book';
import { isOwnedNow } from '#/purchase/owned-item';
import { useProduct } from '#/purchase/useProduct';
import { followScreen, followUser } from '#/store/late-answers';
import { useSlice } from '#/store/useQuerySelector';
import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import { SerialContinueActionSheetOptions } from '#/ui/book/book-sort';
import { loadEpisode, type ReadingRecordEpisodes } from '../loading/useLazyLoadLastReadingRecord';

interface Options extends ReadingRecordEpisodes {
  book: MagicBook;
  screenName: string;
  /** Called if a press finds no reading record (failed or still loading), or one whose episode must be paid for. */
  loadRecord?: () => Promise<ReadingRecordEpisodes | undefined>;
}

/** Continues a series at the last read episode. */
export function usePressReadSerial({ book, screenName, loadRecord, ...record }: Options) {
  const { delegateId, selectorKey } = book;
  const once = useOnceAtATime();
  const { read: readLastRead } = useSlice('LastReadContentsMap');
  const { read: readProductItems } = useSlice('ContentsProductItemsMap');
  const openEpisode = useProduct({ book, from: OpenFrom.CONTENTS_HOME_READ_SERIAL, screenName });
  const open = (productItem?: Parameters<typeof openEpisode>[0]['productItem']) => fire(openEpisode({ productItem }));

  /** Reloads a missing record, or one whose episode must be paid for: the user may have bought it meanwhile. */
  const findRecord = async (): Promise<ReadingRecordEpisodes | undefined> => {
    const known = record.currentEpisodeBook?.productItem;
    return !loadRecord || (known && (isOwnedNow(known) || known.isFree)) ? record : ((await loadRecord()) ?? record);
  };

  /** Looks up the episode's price, which the phone doesn't know: a free episode must open without a login. */
  const findNoted = async (noted: MagicContent): Promise<OpenableItem | undefined> => {
    if (isOwnedNow(noted)) return noted;
    const row = readProductItems()[selectorKey]?.find(({ bookId }) => bookId === noted.bookId);
    return row ?? loadEpisode(noted.bookId).catch(() => undefined);
  };

  const press = async (): Promise<void> => {
    const isSameUser = followUser();
    const isSameScreen = followScreen();
    const lastRead = readLastRead()[selectorKey];
    // The store's record belongs to the account. Signed-out users have the phone's note instead.
    const noted = (await isSignedIn()) ? undefined : lastRead;
    const { currentEpisodeBook, nextEpisodeBook } = (noted ? record : await findRecord()) ?? {};
    const episode = noted ? await findNoted(noted) : currentEpisodeBook?.productItem;
    if (!episode || !isSameUser() || !isSameScreen()) return;
    const { bookId: itemEpisodeId, isExpired } = episode;
    Analytics.logEvent(screenName, 'select', 'read_serial', { isExpired, isFirstRead: !lastRead, itemEpisodeId, itemId: delegateId });
    if (!isExpired || !nextEpisodeBook) return open(episode);

    ActionSheetHandler.showActionSheet({
      items: SerialContinueActionSheetOptions,
      onPressItem: (_, index) => {
        Analytics.logEvent(screenName, 'select', 'serial_actionsheet', { type: index === 0 ? 'current' : 'next' });
        open(index === 0 ? episode : nextEpisodeBook.productItem);
      },
      screenName,
      title: getLastReadSerialSheetTitle(currentEpisodeBook),
    });
  };
  return () => once('read', press);
}
