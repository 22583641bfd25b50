/*
 * Lists the sets under a title, one row each, in a box. The rows share the `onPress` they are
 * given, which receives the book of the pressed row. The title is drawn even if the list is empty,
 * so the caller decides whether the section appears.
 */
import { Fragment, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MagicBook } from '#/models/book/magic-book';
import { HAIRLINE } from '#/ui/layout/hairline';
import { COMMON_SECTION_SEPARATOR, COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { SectionNavigationBar } from '#/ui/screen/SectionNavigationBar';
import { VizeDezoz } from '#/ui/theme/colours';
import { SectionBox } from '../SectionBox';
import { RelatedSetBook } from './RelatedSetBook';

interface Props {
  relatedSetBooks: readonly MagicBook[];
  onPress(book: MagicBook): void;
}

/** The sets that contain the page's book. */
export const RelatedSetBookSection = memo(function RelatedSetBookSection({ relatedSetBooks, onPress }: Props) {
  // A line goes above each row but the first, so three sets get two lines and a single set gets
  // none. The key is built from `bookId`, so a set may appear only once in the list.
  return (
    <View style={styles.section}>
      <SectionNavigationBar title="이 작품이 포함된 세트" />
      <SectionBox>
        {relatedSetBooks.map((book, index) => (
          <Fragment key={`relatedSetBook-${book.bookId}`}>
            {index > 0 && <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey300} />}
            <RelatedSetBook book={book} onPress={onPress} />
          </Fragment>
        ))}
      </SectionBox>
    </View>
  );
});

const styles = StyleSheet.create({
  section: { marginBottom: COMMON_SECTION_VERTICAL_SPACING + COMMON_SECTION_SEPARATOR },
});
