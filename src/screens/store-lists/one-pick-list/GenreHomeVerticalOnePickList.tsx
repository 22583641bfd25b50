/*
 * Lists the cards of a one-pick section in a single column and loads further pages as the user
 * scrolls. The route gives the address of the first page, and each answer names the next.
 * `listPicks` flattens the pages into one array of cards, so the index of a card counts through
 * all pages. Pressing a card opens its book, while pressing its event follows the event's link,
 * and both are logged first.
 */
import { type InfiniteData, useInfiniteQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { getSectionItems, type SectionItemsAnswer } from '#/api/store-home-views';
import { getSnakeCase } from '#/base/name-case';
import { useRouteParams, useScreenName } from '#/context/route';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { buildSectionItems, type OnePickItem as Item } from '#/models/store-home/section-items';
import { SectionLayout } from '#/models/store-home/section-layouts';
import { useLinkOpen } from '#/screens/store-home/section-actions/useLinkOpen';
import { useOnePickItemContainerSize } from '#/screens/store-home/sections/kit/useOnePickItemContainerSize';
import { OnePickItem } from '#/screens/store-home/sections/one-pick/OnePickItem';
import { QueryKey } from '#/store/QueryKey';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { List } from '#/ui/lists/List';
import { NoBooks } from '#/ui/lists/NoBooks';
import { Block } from '#/ui/primitives/Block';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';

/**
 * Serves as the top padding, the space between cards and a term in `getItemLayout`. These must
 * agree, or the list computes wrong positions.
 */
const GAP = 16;

/**
 * A page that is `null` adds no cards, and the pages after it still count.
 */
const listPicks = ({ pages }: InfiniteData<SectionItemsAnswer | null>) =>
  pages.flatMap(page => buildSectionItems(SectionLayout.OnePick, page?.data.sectionItems ?? []));

/** All cards of a one-pick section. Each card recommends one book. */
export function GenreHomeVerticalOnePickList() {
  const { layout, resourceUrl, title } = useRouteParams('GenreHomeVerticalOnePickList');
  const screenName = useScreenName();
  const openBook = useOpenBookContentsHome();
  const openLink = useLinkOpen(screenName);
  const { bottom } = useSafeAreaInsets();
  const { height, layoutType, width } = useOnePickItemContainerSize({ isVerticalList: true, itemLength: 0 });
  const { data, fetchNextPage, hasNextPage, isLoadingError, isPending, refetch } = useInfiniteQuery({
    // `||` also turns `null` and an empty text into `undefined`, which React Query takes to mean
    // that there are no more pages.
    getNextPageParam: (last: SectionItemsAnswer | null) => last?.data.pagination?.nextPage || undefined,
    initialPageParam: resourceUrl,
    // The parameter is `resourceUrl` for the first page and the previous answer's `nextPage` after
    // that, so both must be in a form that `getSectionItems` accepts.
    queryFn: ({ pageParam }) => getSectionItems(pageParam),
    queryKey: QueryKey.GenreHomeVerticalOnePickList(resourceUrl),
    select: listPicks,
  });

  const type = getSnakeCase(layout);
  const pressPick = ({ contents: { bookId } }: Item, index: number) => {
    Analytics.logEvent(screenName, 'select', 'item', { index, itemId: bookId, sectionTitle: title, type });
    openBook({ from: screenName, id: bookId, target: type });
  };
  const pressEvent = ({ contents: { bookId, event } }: Item, index: number) => {
    // Not every card has an event, and without one there is nothing to log or open.
    if (!event) return;
    Analytics.logEvent(screenName, 'select', 'event', { index, itemId: bookId, ...event, type });
    openLink(SectionLayout.OnePick, event);
  };

  // While the first page loads, three blocks with the size and spacing of real cards hold their
  // place. If it fails, `isPending` is false and `data` is undefined, so the list is empty and its
  // empty component offers a retry. `getItemLayout` lets the list find a card without measuring:
  // with a height of 200, card 2 starts at 16 + 216 * 2 = 448. It relies on each card being
  // exactly `height` tall.
  return (
    <ScreenFrame>
      <NavigationBar title={title} />
      {isPending ? (
        <View style={styles.content}>
          {[0, 1, 2].map(card => (
            <Block key={card} below={GAP} height={height} width={width} />
          ))}
        </View>
      ) : (
        <List
          contentContainerStyle={styles.content}
          data={data ?? []}
          getItemLayout={(_, index) => ({ index, length: height + GAP, offset: GAP + (height + GAP) * index })}
          ItemSeparatorComponent={Gap}
          keyPrefix="vertical-one-pick-list"
          ListEmptyComponent={<NoBooks onRefresh={isLoadingError ? () => void refetch() : undefined} />}
          ListFooterComponent={<EmptyBlock height={bottom + 24} />}
          renderItem={({ index, item }) => (
            <OnePickItem
              containerHeight={height}
              containerWidth={width}
              index={index}
              item={item}
              layoutType={layoutType}
              onPressOnePick={pressPick}
              onPressOnePickEvent={pressEvent}
            />
          )}
          onEndReached={() => (hasNextPage ? fetchNextPage({ throwOnError: true }) : undefined)}
        />
      )}
    </ScreenFrame>
  );
}

/**
 * Defined outside the component so that its identity is stable. A separator created during render
 * would be a new component type each time, and React would mount all the gaps again.
 */
const Gap = () => <EmptyBlock height={GAP} />;

/**
 * `flexGrow` lets the content fill the screen even when it is short, which gives the empty
 * component the full height.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING, paddingTop: GAP },
});
