import { useNavigation } from '@react-navigation/native';
import { Analytics } from '#/analytics/Analytics';
import { fire } from '#/bridges/host-module';
import { OpenFrom } from '#/bridges/LibraryBridge';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { isSignedIn } from '#/models/account/sign-in';
import { getLastReadSerialSheetTitle } from '#/models/book/last-read-title';
import type { MagicBook } from '#/models/book/magic-book';
import { useProduct } from '#/purchase/useProduct';
import { followUser } from '#/store/late-answers';
import { useSlice } from '#/store/useQuerySelector';
import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import { SerialContinueActionSheetOptions } from '#/ui/book/book-sort';
import type { ReadingRecordEpisodes } from '../loading/useLazyLoadLastReadingRecord';

interface Options extends ReadingRecordEpisodes {
  book: MagicBook;
  screenName: string;
  /** For a press that finds no record: it may have failed to load, or be on its way. */
  loadRecord?: () => Promise<ReadingRecordEpisodes | undefined>;
}

/** Goes on reading a series where the user left it. */
export function usePressReadSerial({ book, screenName, loadRecord, ...record }: Options) {
  const { delegateId, selectorKey } = book;
  const navigation = useNavigation();
  const once = useOnceAtATime();
  const { read: readLastRead } = useSlice('LastReadContentsMap');
  const openEpisode = useProduct({ book, from: OpenFrom.CONTENTS_HOME_READ_SERIAL, screenName });
  const open = (productItem?: Parameters<typeof openEpisode>[0]['productItem']) => fire(openEpisode({ productItem }));

  /** The record, loaded first where there is none. Nothing where the user has changed, or gone on to another screen, meanwhile. */
  const findRecord = async (): Promise<ReadingRecordEpisodes | undefined> => {
    if (record.currentEpisodeBook || !loadRecord) return record;
    const isSameUser = followUser();
    const loaded = await loadRecord();
    return navigation.isFocused() && isSameUser() ? loaded : undefined;
  };

  const press = async (): Promise<void> => {
    const lastRead = readLastRead()[selectorKey];
    // The store's record is the account's, the note that of this phone.
    const noted = (await isSignedIn()) ? undefined : lastRead;
    const { currentEpisodeBook, nextEpisodeBook } = (noted ? record : await findRecord()) ?? {};
    const episode = noted ?? currentEpisodeBook?.productItem;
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
  return () => once('read', press);
}
