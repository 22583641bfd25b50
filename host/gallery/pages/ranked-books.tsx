/*
 * Shows the ranked book list with ranks, with publishers instead, and in two loading states, using
 * books supplied by Books.
 */
import { View } from 'react-native';
import { VerticalRankingBookSection } from '#/screens/store-lists/ranked-books/VerticalRankingBookSection';
import { Books, KNOWN, someBooks } from '../books';

export const title = 'Ranked book list';

const ids = [...KNOWN, ...someBooks(30)];
const ignore = () => {};

export function Page() {
  return (
    <Books ids={ids}>
      {known => {
        // Copies the books so that just the first is marked as recommended, leaving the loaded
        // objects unchanged.
        const books = known.map((book, index) => ({ ...book, isRecommended: index === 0 }));
        // The loading cases pass no books. The fixed height below gives each list its own bounded
        // area to scroll in.
        return [
          { name: 'ranks', books, isLoading: false },
          { name: 'publishers', books, isLoading: false, isPublisherNameVisible: true, isRankVisible: false },
          { name: 'loading', books: [], isLoading: true },
          { name: 'loading without ranks', books: [], isLoading: true, isRankVisible: false },
        ].map(({ name, ...list }) => (
          <View key={name} style={{ height: 640, marginHorizontal: -16, marginBottom: 24 }}>
            <VerticalRankingBookSection {...list} onEndReached={ignore} onPress={ignore} />
          </View>
        ));
      }}
    </Books>
  );
}
