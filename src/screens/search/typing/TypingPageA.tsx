/*
 * Draws the typing page as plain lines of text: matching titles with their authors, then the
 * switch that leaves out adult works. Books and the state of the switch come from the parent, and
 * presses go back to it through callbacks. The only state here is in each item, which measures its
 * title once laid out and then decides whether the authors fit beside it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { InstantBook } from '#/api/search';
import { useWindowInfo } from '#/context/WindowInfo';
import { HTMLParser } from '#/ui/html/HTMLParser';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { PressableBackground } from '#/ui/primitives/PressableBackground';
import { Switch } from '#/ui/primitives/Switch';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { SectionTitle } from '../SectionTitle';
import type { TypingPageProps } from './typing-props';

interface ItemProps {
  book: InstantBook;
  /**
   * Takes no arguments, because the page has already bound the book and its index.
   */
  onPress: () => void;
}

/**
 * The item is keyed by book id, so its layout state lasts while the same book stays in the
 * results, even if the highlighted part of the title changes with the next letter. A book that is
 * new to the list starts with the authors beside the title.
 */
function SearchInstantA({ book, onPress }: ItemProps) {
  const { authorsInfo, highlightTitle, isAdultOnly, title } = book;
  const { width } = useWindowInfo();
  const blue = useThemeColor(VizeDezoz.blue);
  // Once below the title, the authors stay there: an item must not jump while it is read.
  const [isOneLine, setIsOneLine] = useState(true);
  // A title may take up to 90% of the row's inner width before the authors move below it. With a
  // width of 360 and a spacing of 20, for example, the limit is (360 - 40) * 0.9 = 288.
  const longest = (width - 2 * COMMON_SECTION_HORIZONTAL_SPACING) * 0.9;
  return (
    <Pressable style={styles.item} onPress={onPress}>
      <ThemedText
        themeColor={VizeDezoz.fillPrimary}
        numberOfLines={2}
        style={[styles.title, isOneLine ? styles.besideAuthors : styles.aboveAuthors]}
        onTextLayout={({ nativeEvent: { lines } }) => {
          // The length is checked first, so `lines[0]` exists when it is read. The state is only
          // ever set to false, so the new layout can't switch it back and start a loop.
          if (lines.length !== 1 || lines[0]!.width >= longest) setIsOneLine(false);
        }}
      >
        {HTMLParser.parseBoldTag(highlightTitle || title, true, { color: blue })}
      </ThemedText>
      <View style={styles.authors}>
        <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={styles.names}>
          {authorsInfo.map(({ name }) => name).join(' · ')}
        </ThemedText>
        {isAdultOnly && <ThemedImage asset={Images.iconAdultsOnlyTypo} themeColor={VizeDezoz.red} style={styles.badge} />}
      </View>
    </Pressable>
  );
}

/** Variant A of the typing page: a few titles without covers. */
export function TypingPageA({ books, isAdultExclude, onToggleAdultExclude, onPressBook, onPressBackground }: TypingPageProps) {
  // The heading for works is left out when there are no books, while the switch stays, so that the
  // user can still change it when nothing is found.
  return (
    <PressableBackground pressEventThrottle={0} style={styles.page} onPress={onPressBackground}>
      {books.length > 0 && <SectionTitle title="작품" />}
      {books.map((book, index) => (
        <SearchInstantA key={book.bId} book={book} onPress={() => onPressBook(book, index)} />
      ))}
      <SectionTitle
        title="성인 제외"
        RightComponent={<Switch accessibilityLabel="성인 제외" value={isAdultExclude} onValueChange={onToggleAdultExclude} />}
      />
    </PressableBackground>
  );
}

/**
 * An item is a row that wraps. `aboveAuthors` gives the title the full width, which pushes the
 * authors to the next line. The names may shrink, so a long list of authors is cut off and the
 * badge beside it keeps its place.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  item: {
    alignItems: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
    paddingVertical: 9,
  },
  title: { fontSize: 15, fontWeight: FontWeight.Medium, lineHeight: 22 },
  besideAuthors: { marginRight: 10 },
  aboveAuthors: { marginBottom: 3, width: '100%' },
  authors: { alignItems: 'center', flexDirection: 'row', flexShrink: 1 },
  names: { flexShrink: 1, fontSize: 13, fontWeight: FontWeight.Regular, lineHeight: 16 },
  badge: { marginLeft: 4 },
});
