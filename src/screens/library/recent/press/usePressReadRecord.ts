/*
 * Turns a press on a recent record into one action: the book's current ownership and its download
 * on the device give a reading step, which `take` carries out. Control runs from
 * `onPressReadRecord` through `read` to `take`, and on to `buyOrGoOn` when the step needs a
 * purchase. Several stages wait for an answer, so checks made before the wait stop the work if the
 * user, the screen or the pressed book has changed meanwhile. `lastPressedBook` has to be set
 * before `read` starts, because those checks compare against it.
 */
import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { ReadRecordType } from '#/api/graphql/enums';
import { ownershipsAnswer, OwnershipsDocument, useOwnershipsQuery } from '#/api/graphql/recently-read';
import { fetcher } from '#/api/GraphQLApi';
import { getReadingRecord, type ReadingRecordResponse } from '#/api/reading-records';
import { LibraryBridge, OpenFrom } from '#/bridges/LibraryBridge';
import { useEffectRef } from '#/hooks/useEffectRef';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { useVerifyAdult } from '#/links/useVerifyAdult';
import { convertResourceBookToMagicBook } from '#/models/book/convert-book';
import { getLastReadSerialSheetTitle } from '#/models/book/last-read-title';
import {
  buildReadRecordItemLatestOwnership,
  type LatestOwnership,
  type RecentRecordWithLibraryBook,
} from '#/models/library/recently-read/items';
import { getReadRecordState, ReadRecordState } from '#/models/library/recently-read/record-state';
import { usePurchaseRequest } from '#/purchase/usePurchaseRequest';
import { followScreen, followUser } from '#/store/late-answers';
import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import { SerialContinueActionSheetOptions } from '#/ui/book/book-sort';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { useNetworkConnected } from '#/ui/network-error/useNetworkConnected';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { getReadingStep, type ReadableBook, ReadingStep, toPurchaseRequest, toReadableBook } from './reading-step';
import { useOfferInPlaceOfSelect } from './useOfferInPlaceOfSelect';

const FROM = OpenFrom.RECENT_HOME;

/** Resolves to null if the book was never owned, or deleted for good. */
async function fetchLatestOwnership(client: QueryClient, bookId: string): Promise<LatestOwnership | null> {
  // The same object goes into the request and the query key, so the cache entry belongs to exactly
  // this one-book request.
  const variables = { bookIds: [bookId] };
  // With `staleTime: 0` a cached answer is not reused, since the step must rest on the ownership
  // at the time of the press. A failure rejects, which `read` keeps apart from null.
  const { ownerships } = await client.fetchQuery({
    gcTime: 0,
    queryFn: fetcher(OwnershipsDocument, variables, ownershipsAnswer),
    queryKey: useOwnershipsQuery.getKey(variables),
    staleTime: 0,
  });
  return buildReadRecordItemLatestOwnership<LatestOwnership | null>(ownerships[0] ?? null);
}

const fetchDownloadedItem = async (bookId: string) => (await LibraryBridge.fetchBooks([bookId]))[bookId] ?? null;

type Episodes = ReadingRecordResponse['data'];

/**
 * Gives undefined if the response names no next episode or that episode has no book id;
 * `buyOrGoOn` then goes straight to the purchase.
 */
async function findNextEpisode({ nextEpisodeBook: next }: Episodes): Promise<ReadableBook | undefined> {
  if (!next?.book.bookId) return undefined;
  const downloadedItem = await fetchDownloadedItem(next.book.bookId);
  return convertResourceBookToMagicBook({ book: next.book, downloadedItem, isProduct: true, ownership: next.ownership });
}

export interface ReadRecordPress {
  index: number;
  /** Whether the pressed control showed a download. */
  isClickDownloadButton: boolean;
  recentRecordWithLibraryBook: RecentRecordWithLibraryBook;
}

interface Options {
  isFocusedTab: boolean;
  /** Key of the pressed list. A new key clears earlier errors. */
  listKey: number;
  screenName: string;
}

/** Handles the press on a record's progress, according to the book's current ownership and download. */
export function usePressReadRecord({ isFocusedTab, listKey, screenName }: Options) {
  const client = useQueryClient();
  const once = useOnceAtATime();
  // Read through a ref because the checks run after waits, when the `isFocusedTab` of their own
  // render may be outdated.
  const isInFront = useEffectRef(isFocusedTab);
  const lastPressedBook = useRef<string>(undefined);
  // Holds the key of the list in which the ownership request failed, not a flag. After a failure
  // under key 3 the error shows while `listKey` is 3 and is gone at 4, without a reset.
  const [failedList, setFailedList] = useState<number>();
  const { retryNetworkCheck } = useNetworkConnected();
  const verifyAdult = useVerifyAdult(screenName, ModalType.NeedsReverifyAdult);
  const requestPurchase = usePurchaseRequest();
  const offerInPlaceOfSelect = useOfferInPlaceOfSelect(screenName);

  /** Returns a check whether the user, the screen and the last pressed book are still the same. */
  const followPress = () => {
    // Taken when the check is made. If A is pressed and then B, the checks for A turn false, while
    // another press on A leaves them true.
    const pressed = lastPressedBook.current;
    const isSameUser = followUser();
    const isSameScreen = followScreen();
    return () => pressed === lastPressedBook.current && isInFront.current && isSameScreen() && isSameUser();
  };

  // The caller passes in what a purchase means: `read` passes `buyOrGoOn`, but the action sheet
  // passes a plain `buy`, so going on to the next episode does not open a second sheet.
  const take = async (step: ReadingStep, book: ReadableBook, purchase: () => unknown): Promise<void> => {
    const { bookId } = book;
    const isWaitedFor = followPress();
    switch (step) {
      case ReadingStep.ExplainNotForSale:
        return ModalHandler.showModal(ModalType.NotForSale);
      case ReadingStep.ExplainDeletion:
        return ModalHandler.showModal(ModalType.HardDeletedBook);
      case ReadingStep.ExplainLostSelect:
        return ModalHandler.showModal(ModalType.UnavailableSelect);
      case ReadingStep.OfferInPlaceOfSelect:
        return offerInPlaceOfSelect(bookId, 'read_record_expired_select');
      case ReadingStep.CancelDownload:
        return LibraryBridge.cancelDownloadBook(bookId);
      case ReadingStep.Open:
        return LibraryBridge.tryOpenBook(bookId, FROM);
      case ReadingStep.Download:
        return LibraryBridge.downloadBook(bookId, false, true, FROM);
      case ReadingStep.PurchaseAsAdult:
        // Verifying the user's age is another wait, so the press is checked again before anything
        // is bought.
        if ((await verifyAdult()) && isWaitedFor()) await purchase();
        return;
      case ReadingStep.Purchase:
        await purchase();
    }
  };
  const buy = (book: ReadableBook) => requestPurchase(toPurchaseRequest(book, FROM, screenName));

  /** Lets the user skip an episode of a series that has to be paid for again. */
  const buyOrGoOn = async (book: ReadableBook, type: ReadRecordType) => {
    if (type !== ReadRecordType.Series) return buy(book);
    const isWaitedFor = followPress();
    // The marker 'failed' separates a failed request from an answer without data. The first shows
    // a toast, the second counts as having no next episode and leads to the purchase.
    const answer = await getReadingRecord({ bookId: book.bookId }).catch(() => 'failed' as const);
    if (answer === 'failed') return isWaitedFor() && ToastHandler.showToast(ToastType.InterestContentsError);
    const episodes = answer?.data ?? {};
    const next = await findNextEpisode(episodes);
    // Covers both waits above, the reading record and the download lookup, before a purchase or a
    // sheet appears.
    if (!isWaitedFor()) return;
    if (!next) return buy(book);
    // The sale flag alone chooses the state here; the ownership and download of the next episode
    // reach `getReadingStep` through `next`.
    const state = next.isNotForSale ? ReadRecordState.NOT_FOR_SALE : ReadRecordState.OPEN_VIEWER;
    ActionSheetHandler.showActionSheet({
      items: SerialContinueActionSheetOptions,
      // Index 0 buys the pressed episode; any other index goes on with the next one, which passes
      // through `take` like a pressed book and makes its own check there.
      onPressItem: (_, index) => (index === 0 ? buy(book) : void take(getReadingStep(state, next), next, () => buy(next))),
      screenName,
      title: getLastReadSerialSheetTitle(episodes.currentEpisodeBook),
    });
  };

  const read = async ({ index, isClickDownloadButton, recentRecordWithLibraryBook }: ReadRecordPress) => {
    const { book, bookId, type } = recentRecordWithLibraryBook;
    const isWaitedFor = followPress();
    // Undefined means that the request failed, null that there is no ownership. Merging them would
    // treat a network error as a book the user does not own.
    const latest = await fetchLatestOwnership(client, bookId).catch(() => undefined);
    if (!isWaitedFor()) return;
    if (latest === undefined) return setFailedList(listKey);
    const state = getReadRecordState(book, latest);
    Analytics.logEvent(screenName, 'select', isClickDownloadButton ? 'cancel_product_download' : 'read_record', {
      index,
      itemId: book.bookId,
      landingType: state,
      latestOwnershipType: latest?.type,
    });
    // Looked up only after the ownership is known, and followed by another check, because the
    // host's answer also takes time.
    const readable = toReadableBook(book, latest, await fetchDownloadedItem(book.bookId));
    if (!isWaitedFor()) return;
    await take(getReadingStep(state, readable, isClickDownloadButton), readable, () => buyOrGoOn(readable, type));
  };

  const onPressReadRecord = async (press: ReadRecordPress): Promise<void> => {
    const isSameScreen = followScreen();
    // The screen is followed from before the network check, so leaving during that check ends the
    // press before any book is recorded.
    if (!(await retryNetworkCheck({ showDisconnectedToast: true })) || !isSameScreen()) return;
    const { bookId } = press.recentRecordWithLibraryBook;
    // Set outside `once`, which is keyed by book: a press on B takes over at once, even while the
    // work for A is still running.
    lastPressedBook.current = bookId;
    // Errors after the ownership request were already reported, and the user can press again.
    await once(bookId, () => read(press)).catch(() => {});
  };

  return { isErrorOwnership: failedList === listKey, onPressReadRecord };
}
