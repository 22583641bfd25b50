/*
 * Lists the volumes of a set, starting with those the route's parameters carry, so rows are there
 * on the first render. `useSetBooks` takes over that first page and supplies the list from then
 * on, adding pages as the end of the list comes near. The title's count comes from the route and
 * doesn't change as pages load.
 */
import { StyleSheet, View } from 'react-native';
import { useRouteParams, useScreenName } from '#/context/route';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import type { MagicBook } from '#/models/book/magic-book';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { PRODUCT_ITEM_HEIGHT } from '#/ui/layout/product-list-sizes';
import { List } from '#/ui/lists/List';
import { Spinner } from '#/ui/primitives/Spinner';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { VizeDezoz } from '#/ui/theme/colours';
import { SetBook } from '../episodes/set/SetBook';
import { useSetBooks } from './useSetBooks';

/**
 * Lets the list place rows without measuring them: row 3 starts at three row heights. This holds
 * only while each row is exactly `PRODUCT_ITEM_HEIGHT` high and nothing stands above the first
 * one, so a header or a row of another height needs a change here too.
 */
const getItemLayout = (_: unknown, index: number) => ({ index, length: PRODUCT_ITEM_HEIGHT, offset: index * PRODUCT_ITEM_HEIGHT });

/** All volumes of a set. A press opens the volume's own page. */
export function ContentsHomeSetBookList() {
  const { bookId, needsAdultsOnlyBadge, nextPage, setBooks: initialData, totalCount } = useRouteParams('ContentsHomeSetBookList');
  const screenName = useScreenName();
  const { setBooks, isLoading, fetchMoreSetBooks } = useSetBooks({ bookId, initialData, initialNextPage: nextPage });
  const openBook = useOpenBookContentsHome();
  const { bottom = 0 } = useSafeAreaInsets();

  // This `bookId` is the pressed volume's and hides the set's id from the route.
  const pressBook = ({ bookId }: MagicBook) => openBook({ from: screenName, id: bookId, target: 'set_book' });
  return (
    <ScreenFrame>
      <NavigationBar
        title={`세트 구성 총 ${totalCount}권`}
        iconThemeColor={VizeDezoz.fillPrimary}
        titleThemeColor={VizeDezoz.fillPrimary}
      />
      <List
        data={setBooks}
        directionalLockEnabled
        getItemLayout={getItemLayout}
        keyExtractor={({ bookId }) => `setbook-list-${bookId}`}
        ListFooterComponent={
          <View style={[styles.footer, { marginBottom: bottom }]}>{isLoading && <Spinner style={styles.spinner} />}</View>
        }
        onEndReached={fetchMoreSetBooks}
        onEndReachedThreshold={2}
        renderItem={({ item }) => <SetBook book={item} needsAdultsOnlyBadge={needsAdultsOnlyBadge} onPressBook={pressBook} />}
      />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  footer: { paddingTop: 24 },
  spinner: { marginBottom: 24 },
});
