import { Analytics } from '#/analytics/Analytics';
import { getSnakeCase } from '#/base/name-case';
import { useRouteParams, useScreenName } from '#/context/route';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { MagicBook } from '#/models/book/magic-book';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { NoBooks } from '#/ui/lists/NoBooks';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { useNotifyRenderFinishedEffect, useNotifyRenderStarted } from '#/ui/screen/render-time';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { VerticalRankingBookSection } from '../ranked-books/VerticalRankingBookSection';
import { useVerticalRankingList } from './useVerticalRankingList';

/** Full ranking of a store-home section. */
export function GenreHomeRankingList() {
  const { layout, resourceUrl, title } = useRouteParams('GenreHomeRankingList');
  const screenName = useScreenName();
  const { books, fetchMoreBooks, isLoading, isLoadingError, refetch } = useVerticalRankingList(resourceUrl);
  useNotifyRenderStarted(screenName);
  useNotifyRenderFinishedEffect({ condition: !isLoading, key: screenName });

  const openBook = useOpenBookContentsHome();
  const onPress = useStableCallback(({ bookId, isRecommended }: MagicBook, index: number) => {
    const type = getSnakeCase(layout);
    const params = { index, isRecommendedBestseller: isRecommended, itemId: bookId, sectionTitle: title, type };
    Analytics.logEvent(screenName, 'select', 'item', params);
    openBook({ from: screenName, id: bookId, target: type });
  });

  return (
    <ScreenFrame>
      <NavigationBar title={title} />
      <VerticalRankingBookSection
        books={books}
        isLoading={isLoading}
        ListEmptyComponent={<NoBooks onRefresh={isLoadingError ? refetch : undefined} />}
        onEndReached={fetchMoreBooks}
        onPress={onPress}
      />
    </ScreenFrame>
  );
}
