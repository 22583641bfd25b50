import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { MagicBook } from '#/models/book/magic-book';
import { HAIRLINE } from '#/ui/layout/hairline';
import { COMMON_SECTION_SEPARATOR, COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { SectionNavigationBar } from '#/ui/screen/SectionNavigationBar';
import { VizeDezoz } from '#/ui/theme/colours';
import { ProductLoadMoreButton } from '../ProductLoadMoreButton';
import { SetBook } from './SetBook';

interface Props extends Pick<ViewProps, 'onLayout'> {
  setBooks: MagicBook[];
  needsAdultsOnlyBadge: boolean;
  totalCountUnitText: string;
  onPressBook(book: MagicBook): void;
  onPressMoreSetBook(): void;
}

/** The first volumes of a set, with a button for the full list. */
export const SetBookList = memo(function SetBookList({ setBooks, totalCountUnitText, onLayout, onPressMoreSetBook, ...row }: Props) {
  return (
    <View style={styles.section} onLayout={onLayout}>
      <SectionNavigationBar title="세트 구성" />
      {setBooks.map(book => (
        <SetBook key={`setBookItem-${book.bookId}`} book={book} {...row} />
      ))}
      <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey300} style={styles.line} />
      <ProductLoadMoreButton totalCountUnitText={totalCountUnitText} onPress={onPressMoreSetBook} />
    </View>
  );
});

const styles = StyleSheet.create({
  section: { paddingBottom: COMMON_SECTION_VERTICAL_SPACING + COMMON_SECTION_SEPARATOR },
  line: { marginTop: 8 },
});
