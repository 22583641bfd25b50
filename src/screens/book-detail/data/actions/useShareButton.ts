/*
 * Builds the handler that opens the share sheet for a book. The sheet is a navigation route, so it
 * gets a few fields picked from the book as route parameters, with the category id turned into a
 * string.
 */
import { useNavigation } from '@react-navigation/native';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import type { RouteParams } from '#/context/route-params';
import type { MagicBook } from '#/models/book/magic-book';

function useOpenContentsHomeShareSheet() {
  const navigation = useNavigation();
  return (params: RouteParams['ContentsHomeShareSheet']) => navigate(navigation, RouteName.ContentsHomeShareSheet, params);
}

export function useShareButton({ bookId, category, delegateId, displayTitle }: MagicBook) {
  const openShareSheet = useOpenContentsHomeShareSheet();
  return () =>
    openShareSheet({
      bookId,
      categoryId: String(category.id),
      delegateId,
      displayTitle,
      genre: category.genre,
      parentCategoryName: category.parent.name,
    });
}
