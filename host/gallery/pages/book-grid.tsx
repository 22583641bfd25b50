/*
 * Shows the vertical book list twice: filled, growing as it is scrolled, and in its loading state.
 * All books are fetched up front, and reaching the end merely reveals more of them.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { VerticalBookList } from '#/ui/book/VerticalBookList';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { Books, KNOWN, someBooks } from '../books';

export const title = 'Book grid';

const PAGE = 24;
/**
 * Gives 60 ids, the 10 known ones and 50 from 20130001 to 23560001, enough for two further steps
 * of 24.
 */
const ids = [...KNOWN, ...someBooks(50)];

const header = (
  <ThemedText themeColor={VizeDezoz.fillSecondary} style={{ marginBottom: 12 }}>
    Scroll on for more
  </ThemedText>
);

export function Page() {
  // Goes from 24 to 48 to 72. The slice stops at the books there are, so overshooting does no
  // harm.
  const [count, setCount] = useState(PAGE);
  return (
    <>
      <View style={{ height: 660, marginHorizontal: -16 }}>
        <Books ids={ids}>
          {books => (
            <VerticalBookList
              ListHeaderComponent={header}
              books={books.slice(0, count)}
              isLoading={false}
              onEndReached={() => setCount(count + PAGE)}
              onPressBook={() => {}}
            />
          )}
        </Books>
      </View>
      <View style={{ height: 480, marginHorizontal: -16, marginTop: 24, overflow: 'hidden' }}>
        <VerticalBookList ListHeaderComponent={header} books={[]} isLoading onPressBook={() => {}} />
      </View>
    </>
  );
}
