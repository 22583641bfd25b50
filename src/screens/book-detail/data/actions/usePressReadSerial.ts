import { Analytics } from '#/analytics/Analytics';
import { fire } from '#/bridges/host-module';
import { OpenFrom } from '#/bridges/LibraryBridge';
import { isSignedIn } from '#/models/account/sign-in';
import { getLastReadSerialSheetTitle } from '#/models/book/last-read-title';
import type { MagicBook } from '#/models/book/magic-book';
import { useProduct } from '#/purchase/useProduct';
import { useSlice } from '#/store/useQuerySelector';
import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import { SerialContinueActionSheetOptions } from '#/ui/book/book-sort';
import type { ReadingRecordEntry } from '../loading/useLazyLoadLastReadingRecord';

interface Options {
  book: MagicBook;
  currentEpisodeBook?: ReadingRecordEntry;
  nextEpisodeBook?: ReadingRecordEntry;
  screenName: string;
}

/** Goes on reading a series where the user left it. */
export function usePressReadSerial({ book, currentEpisodeBook, nextEpisodeBook, screenName }: Options) {
  const { delegateId, selectorKey } = book;
  const { read: readLastRead } = useSlice('LastReadContentsMap');
  const openEpisode = useProduct({ book, from: OpenFrom.CONTENTS_HOME_READ_SERIAL, screenName });
  const open = (productItem?: Parameters<typeof openEpisode>[0]['productItem']) => fire(openEpisode({ productItem }));

  return async (): Promise<void> => {
    const lastRead = readLastRead()[selectorKey];
    // The store's record is the account's, the note that of this phone.
    const episode = (!(await isSignedIn()) && lastRead) || currentEpisodeBook?.productItem;
    if (!episode) return;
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
}
