/*
 * Gathers the shelves under a book's page and supplies the handler for presses on their headers.
 * The book's details and the account's verification status decide what the loading hooks request,
 * and their results are joined in a fixed order. Nothing is listed until no shelf is loading any
 * more. The author sections are also returned unmerged, because the author list opens with them
 * instead of with the shelf.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { ContentsHomeSectionTitle, ContentsHomeSectionType, SectionEventTypeMap } from '#/analytics/names';
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { BookCollection } from '#/api/books';
import { RouteName } from '#/base/route-names';
import { useApp } from '#/context/AppContext';
import { navigate, push } from '#/context/navigate';
import type { RouteParams } from '#/context/route-params';
import { getAdultExclude, getAdultOption } from '#/models/book/adult-option';
import type { MagicBook } from '#/models/book/magic-book';
import { useQuerySelector } from '#/store/useQuerySelector';
import type { BookPageProps, ContentsHomeSection } from '../../page-props';
import { useLoadAuthorBooks } from './author-books';
import { buildAuthorSectionList } from './author-section-list';
import { useLoadCollectionBooks } from './collection-books';
import { useLoadBestsellerBooks, useLoadRecommendationBooks, useLoadSerialBooks } from './single-shelves';

interface Page {
  book: MagicBook;
  collections: readonly BookCollection[];
  /** Whether the shelves have to wait for content above them. */
  isHeldBack?: boolean;
}

/** The shelves under a book's page. They appear together, so that none is pushed down while it is looked at. */
export function useGetHorizontalSectionList({ book, collections, isHeldBack = false }: Page) {
  const { authors, category, delegateId, isAdultsOnly, layout, serial } = book;
  const { isZelkan } = useApp();
  const [status] = useQuerySelector('Account', ({ adultVerificationStatus }) => adultVerificationStatus);
  // The author, bestseller and recommendation hooks all get this option, so it has to be known
  // before they are called.
  const adultOption = getAdultOption(getAdultExclude(isZelkan, isAdultsOnly, status));

  const authorBooks = useLoadAuthorBooks(authors, adultOption);
  const collectionBooks = useLoadCollectionBooks(collections);
  const bestsellers = useLoadBestsellerBooks({ adultOption, categoryId: category.id, categoryName: category.name });
  const recommendations = useLoadRecommendationBooks(delegateId, adultOption);
  // Only e-book pages show their series as a shelf. Others list it as episodes.
  const series = useLoadSerialBooks({ serialId: layout === ContentsLayoutStyle.EBook ? serial?.serialId : undefined });

  const [isRevealed, setIsRevealed] = useState(false);
  // A query that fails is no longer pending, so a shelf that can't be loaded doesn't keep the
  // others hidden. The series query is judged by `isLoading`, since it is disabled for many books
  // and would then stay pending.
  const isLoading =
    [authorBooks, collectionBooks, series].some(shelf => shelf.isLoading) || bestsellers.isPending || recommendations.isPending;
  // Setting state while rendering makes React render this component again at once, and the check
  // of `isRevealed` keeps that from repeating endlessly. The flag is not set back, so shelves that
  // are already shown stay when one of them loads again.
  if (!isRevealed && !isLoading && !isHeldBack) setIsRevealed(true);

  // This shelf is built even if the author has no books to show. The check for empty shelves below
  // removes it then.
  const authorShelf: ContentsHomeSection = {
    initialBooks: buildAuthorSectionList(book, authorBooks.sections),
    title: ContentsHomeSectionTitle.Author!,
    type: ContentsHomeSectionType.Author,
  };
  // The order here is the order on the page.
  const shelves = [series.data, ...collectionBooks.shelves, authorShelf, recommendations.data, bestsellers.data];
  // The first filter drops shelves that are null or have no data, which the second one relies on
  // when it reads `initialBooks`.
  const horizontalSectionList = isRevealed ? shelves.filter(shelf => shelf != null).filter(({ initialBooks }) => initialBooks.length) : [];
  return { authorBooksData: authorBooks.sections, horizontalSectionList };
}

/** Opens the whole list of a shelf. */
function useOpenVerticalBookList() {
  const navigation = useNavigation();
  return (params: RouteParams['ContentsHomeVerticalBookList']) =>
    push(navigation, RouteName.ContentsHomeStack, { screen: RouteName.ContentsHomeVerticalBookList, params });
}

export function useHorizontalBookSection({
  screenName,
  ...page
}: Page & { screenName: string }): BookPageProps['horizontalBookSectionContext'] {
  const navigation = useNavigation();
  const openVerticalBookList = useOpenVerticalBookList();
  const { authorBooksData, horizontalSectionList } = useGetHorizontalSectionList(page);

  return {
    horizontalSectionList,
    // The press is logged before the navigation starts. Author shelves have a screen of their own,
    // and the other types share the vertical list, which gets the whole section.
    onPressHorizontalSection: section => {
      const { title, type } = section;
      Analytics.logEvent(screenName, 'select', 'section_header', { itemId: page.book.delegateId, title, type: SectionEventTypeMap[type] });
      if (type === ContentsHomeSectionType.Author) {
        navigate(navigation, RouteName.ContentsHomeAuthorBookList, { sectionList: authorBooksData, title });
      } else {
        openVerticalBookList({ isAdultsOnly: page.book.isAdultsOnly, section });
      }
    },
  };
}
