/*
 * Builds the press handlers through which a reader leaves a book's page: for another book, the
 * list of volumes, the comments, the preview, the viewer or a link. Where a handler logs its press
 * here, it does so under `screenName` before it opens anything. Presses that lead to another book
 * share `openOther`, which names this book as the place the reader came from. The handlers close
 * over the book data of the current render and are created anew with the next one.
 */
import { useNavigation } from '@react-navigation/native';
import { Analytics } from '#/analytics/Analytics';
import { RouteNameEventScreenMap } from '#/analytics/names';
import type { Pagination } from '#/api/products';
import { getSnakeCase } from '#/base/name-case';
import { RouteName } from '#/base/route-names';
import { LibraryBridge, OpenFrom } from '#/bridges/LibraryBridge';
import { navigate } from '#/context/navigate';
import { useOpenBookDavavezizi } from '#/context/store-home/open-genre-home';
import { useOpenQuvoOnly } from '#/links/openers';
import { useLinkOpenQuvo } from '#/links/useLinkOpenQuvo';
import { useOpenPreviewWebView } from '#/links/useOpenPreviewWebView';
import { isSignedIn } from '#/models/account/sign-in';
import type { ContentsHomeData } from '#/models/book/contents-home-data';
import type { MagicBook } from '#/models/book/magic-book';
import { noteAnonymousRental } from '#/purchase/anonymous-rentals';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import type { PreviewPageProps } from '../page-props';

interface Options {
  bookData: ContentsHomeData;
  screenName: string;
  setBooks: MagicBook[];
  setsPagination?: Pagination | null;
}

type Presses = Pick<
  PreviewPageProps,
  | 'onPressBook'
  | 'onPressComment'
  | 'onPressContinueOnViewer'
  | 'onPressDavavezizi'
  | 'onPressGoodsHeader'
  | 'onPressGoodsItem'
  | 'onPressMoreSetBook'
  | 'onPressPreview'
  | 'onPressQuvoOnly'
  | 'onPressRelatedSetBook'
  | 'onPressSetBook'
>;

/** Presses that lead away from the page. */
export function useBookPresses({ bookData, screenName, setBooks, setsPagination }: Options): Presses {
  const { book, quvoOnlyInfo } = bookData;
  const { bookId, delegateId, isAdultsOnly, serial, set } = book;
  const navigation = useNavigation();
  const openBook = useOpenBookContentsHome();
  const openBookDavavezizi = useOpenBookDavavezizi();
  const openLink = useLinkOpenQuvo(screenName);
  const openPreview = useOpenPreviewWebView(screenName);
  const openQuvoOnly = useOpenQuvoOnly();

  const select = (target: string, params: object) => Analytics.logEvent(screenName, 'select', target, { ...params });
  // The id to open and the ids to log are passed separately, because they can differ:
  // `onPressSetBook` opens the volume's `bookId` but logs its `delegateId` as `targetItemId`.
  // `currentItemId` is this book's id.
  const openOther = (id: string, target: string, params: object) => {
    select('section_item', { currentItemId: delegateId, ...params });
    openBook({ from: screenName, id, target });
  };

  // Notes the book for a reader without an account. The sign-in state is asked for at the time of
  // the press, so a login after the last render counts.
  const noteRental = async () => {
    if (!(await isSignedIn())) await noteAnonymousRental(delegateId);
  };

  return {
    // `sectionName` is the type of the shelf.
    onPressBook: ({ delegateId: id }, index, sectionName) => {
      const type = getSnakeCase(sectionName);
      openOther(id, type, { index, targetItemId: id, type });
    },
    onPressRelatedSetBook: ({ delegateId: id }) => openOther(id, 'related_set_book', { targetItemId: id, type: 'related_set_book' }),
    onPressSetBook: volume =>
      openOther(volume.bookId, 'set_book_item', { itemEpisodeId: volume.bookId, targetItemId: volume.delegateId, type: 'set_book' }),
    onPressMoreSetBook: () => {
      select(RouteNameEventScreenMap.ContentsHomeSetBookList, { itemId: delegateId });
      // The list starts with the volumes already loaded here and gets `nextPage` to continue from,
      // with a null turned into undefined. `totalCount` is 0 for a book that has no set.
      navigate(navigation, RouteName.ContentsHomeSetBookList, {
        bookId: delegateId,
        needsAdultsOnlyBadge: !isAdultsOnly,
        nextPage: setsPagination?.nextPage ?? undefined,
        setBooks,
        totalCount: set?.total ?? 0,
      });
    },
    onPressComment: () => {
      select('comment', { itemId: delegateId });
      navigate(navigation, RouteName.CommentsStack, { screen: RouteName.SerialBookComments, params: { bookId: delegateId } });
    },
    onPressPreview: () => {
      select('button', { button: 'preview', itemId: delegateId });
      // A serial is previewed under its series id, another book under its `delegateId`.
      void openPreview({ bookId: serial?.serialId ?? delegateId, isAdultsOnly });
    },
    onPressContinueOnViewer: initialLocation => {
      // Not awaited, so the viewer doesn't wait for the sign-in check or for the note to be
      // written.
      void noteRental();
      LibraryBridge.tryPurchase({ bookId: delegateId, from: OpenFrom.CONTENTS_HOME_PREVIEW, initialLocation, needsOpenBook: true });
    },
    onPressQuvoOnly: () => {
      // Without `quvoOnlyInfo` the press is neither logged nor acted on. With it but without a
      // genre, the press is logged and nothing opens.
      if (!quvoOnlyInfo) return;
      const { genre } = quvoOnlyInfo;
      select('quvo_only', { category: genre, itemId: delegateId });
      if (genre) openQuvoOnly({ genre });
    },
    onPressDavavezizi: () => void openBookDavavezizi(bookId),
    onPressGoodsHeader: url => {
      select('section_header', { itemId: delegateId, type: 'goods' });
      // The press has been logged by now, so a header without an address still shows up in the
      // events.
      if (url) void openLink({ url });
    },
    onPressGoodsItem: (url, params) => {
      select('section_item', { itemId: delegateId, type: 'goods', ...params });
      if (url) void openLink({ url });
    },
  };
}
