/*
 * Shows the book card in its variants, each as a shelf that scrolls sideways, followed by the
 * loading skeleton and the rating. The books are loaded once for the whole page and handed to
 * every shelf, so the shelves differ by their card props and not by their content.
 */
import { type ComponentProps } from 'react';
import { ScrollView, View } from 'react-native';
import type { MagicBook } from '#/models/book/magic-book';
import { SetBookBeltSize, ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { Rating } from '#/ui/book/Rating';
import { VidoDevi } from '#/ui/book/VidoDevi';
import { VidoDeviSkeleton } from '#/ui/book/VidoDeviSkeleton';
import { Books, KNOWN, someBooks, VerifiedAdult } from '../books';
import { Group } from '../parts';

export const title = 'Book cards';

/**
 * Leaves out the props that Shelf supplies itself, so a variant cannot set them.
 */
type CardProps = Omit<ComponentProps<typeof VidoDevi>, 'book' | 'index' | 'onPress'>;

/**
 * The key becomes the group's title, and the value is spread onto each card of that shelf.
 */
const kinds: Record<string, CardProps> = {
  'Shelf: badges, short author names, votes': {
    coverSize: ThumbnailTypeSize.Horizontal,
    showBadgeList: true,
    authorNamesDisplayType: 'shorthand',
    ratingVisibility: 'all',
    setBookBeltSize: SetBookBeltSize.Medium,
    setBookBeltBottom: 27,
    thumbnailSize: 'xxlarge',
  },
  'Shelf: the plain card': { coverSize: ThumbnailTypeSize.Vertical },
  Ranking: { coverSize: ThumbnailTypeSize.Vertical, isRankingVisible: true, isFlexible: false },
  'Small, without rating': { coverSize: ThumbnailTypeSize.List, ratingVisibility: 'gone', showBadgeList: true },
};

/**
 * Spreads the variant's props first and then adds the book, its position in the list and a press
 * handler that does nothing.
 */
const Shelf = ({ books, ...card }: CardProps & { books: readonly MagicBook[] }) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={{ gap: 8 }}>
    {books.map((book, index) => (
      <VidoDevi key={book.bookId} {...card} book={book} index={index} onPress={() => {}} />
    ))}
  </ScrollView>
);

/**
 * The 12 generated ids run from 20130001 to 20900001 and so repeat none of the known ones, which
 * keeps the cards' keys distinct. VerifiedAdult only swaps the query client beneath it: its shelf
 * filters the books already loaded outside and fetches none again.
 */
export function Page() {
  return (
    <Books ids={[...KNOWN, ...someBooks(12)]}>
      {books => (
        <>
          {Object.entries(kinds).map(([name, card]) => (
            <Group key={name} title={name}>
              <Shelf {...card} books={books} />
            </Group>
          ))}
          <VerifiedAdult>
            <Group title="Adults only, for a verified adult">
              <Shelf books={books.filter(book => book.isAdultsOnly)} coverSize={ThumbnailTypeSize.Vertical} showBadgeList />
            </Group>
          </VerifiedAdult>
          <Group title="Loading" gap={8}>
            {[0, 1, 2].map(index => (
              <VidoDeviSkeleton key={index} {...ThumbnailTypeSize.Vertical} />
            ))}
          </Group>
          <Group title="Rating" gap={20}>
            <Rating score={4.5} count={1000} />
            <Rating score={0} count={0} />
            <Rating score={4} showScoreSuffix={false} />
            <View style={{ paddingTop: 2 }}>
              <Rating score={3.9} starSize={14} />
            </View>
          </Group>
        </>
      )}
    </Books>
  );
}
