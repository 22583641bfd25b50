/*
 * Draws a book's categories as lines of text, with an arrow between a category and its
 * subcategory.
 */
import { StyleSheet, View } from 'react-native';
import type { GroupedCategory } from '#/models/book/magic-book';
import { Images } from '#/ui/images';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { VizeDezoz } from '#/ui/theme/colours';
import { IntroText } from './lines';

interface Props {
  /** Categories by id, listed in the order of their ids. */
  groupedCategory: Readonly<Record<string, GroupedCategory>>;
}

/**
 * Each subcategory gets its own line that repeats the parent: a group A with B and C gives "A → B"
 * and "A → C", while a group without subcategories gives just "A". `Object.values` puts
 * whole-number keys in ascending order, whatever order they were added in.
 */
export const IntroCategory = ({ groupedCategory }: Props) => (
  <View style={styles.lines}>
    {Object.values(groupedCategory)
      .flatMap(({ name, sub }): string[][] => (sub.length ? sub.map(below => [name, below.name]) : [[name]]))
      .map(([name, subName], index) => (
        <View key={index} style={styles.line}>
          <IntroText>{name}</IntroText>
          {subName && (
            <>
              <ThemedImage asset={Images.iconArrowRightRegular9} themeColor={VizeDezoz.fillTertiary} />
              <IntroText>{subName}</IntroText>
            </>
          )}
        </View>
      ))}
  </View>
);

const styles = StyleSheet.create({
  lines: { gap: 6 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4 },
});
