/*
 * Draws the typing page as a scrolling list: a button for the typed keyword, matching works with
 * covers, and the switch that leaves out adult works. All data comes in through props and all
 * presses go out through callbacks, so the page holds no state. The start of a drag calls the same
 * callback that variant A uses for a press on its background. The fixed heights come from
 * `search-sizes`, and the styles are fitted to them.
 */
import { StyleSheet, View } from 'react-native';
import type { InstantBook } from '#/api/search';
import { isAndroid } from '#/bridges/platform';
import { useWindowInfo } from '#/context/WindowInfo';
import { getAuthorNames } from '#/models/book/book-text';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { FramedCover } from '#/ui/book/FramedCover';
import { useGetProductRestrictionType } from '#/ui/book/product-restriction';
import { HTMLParser } from '#/ui/html/HTMLParser';
import { Images } from '#/ui/images';
import { HAIRLINE } from '#/ui/layout/hairline';
import { COMMON_SECTION_HORIZONTAL_SPACING, TAB_BAR_HEIGHT } from '#/ui/layout/sizes';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { Switch } from '#/ui/primitives/Switch';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { BAR_HEIGHT, INSTANT_HEIGHT, SHORTCUT_HEIGHT } from '../search-sizes';
import { SectionTitle } from '../SectionTitle';
import type { TypingPageProps } from './typing-props';

/** Button that searches the typed keyword. */
function Shortcut({ keyword, onPress }: { keyword: string; onPress: () => void }) {
  // The keyword and the closing quote with its label are separate texts. Only the first can
  // shrink, so a long keyword is cut off with dots while the quote and the label after it stay
  // readable.
  const borderColor = useThemeColor(VizeDezoz.grey300);
  return (
    <>
      <Pressable accessibilityLabel={`'${keyword}' 검색`} style={styles.shortcut} onPress={onPress}>
        <View style={[styles.lens, { borderColor }]}>
          <ThemedImage asset={Images.iconSearch} themeColor={VizeDezoz.fillSecondary} style={styles.lensIcon} />
        </View>
        <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={1} style={[styles.shortcutText, styles.keyword]}>
          &apos;{keyword}
        </ThemedText>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.shortcutText}>
          &apos; 검색
        </ThemedText>
      </Pressable>
      <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey300} />
    </>
  );
}

/**
 * The badge sits beside the title and not inside its text, so a title that is cut off doesn't take
 * the badge with it.
 */
function SearchInstantB({ book, onPress }: { book: InstantBook; onPress: () => void }) {
  // `highlightTitle` may be empty, and the plain title is shown then. Empty facts are filtered out
  // before joining, so a work without a publisher reads 'tab · author' with no dot left at the
  // end.
  const { authorsInfo, cover, highlightTitle, isAdultOnly, originalCoverSize, parentTab, publisher, title } = book;
  return (
    <Pressable style={styles.item} onPress={onPress}>
      <FramedCover
        coverUrl={cover.xxlarge}
        frame={ThumbnailTypeSize.Genre}
        originalCoverSize={originalCoverSize}
        productRestrictionType={useGetProductRestrictionType({ item: { isAdultsOnly: isAdultOnly } })}
      />
      <View style={styles.texts}>
        <View style={styles.line}>
          <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={1} style={styles.title}>
            {HTMLParser.parseBoldTag(highlightTitle || title, true, { fontWeight: FontWeight.Bold })}
          </ThemedText>
          {isAdultOnly && <ThemedImage asset={Images.iconAdultsOnlyTypo} themeColor={VizeDezoz.red} style={styles.badge} />}
        </View>
        <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={styles.facts}>
          {[parentTab, getAuthorNames(authorsInfo), publisher].filter(Boolean).join(' · ')}
        </ThemedText>
      </View>
    </Pressable>
  );
}

/**
 * Adds what the shortcut button needs to the props that both variants share.
 */
interface Props extends TypingPageProps {
  keyword: string;
  onPressShortcut: () => void;
}

/** Variant B of the typing page: works with covers, below a button that searches the keyword. */
export function TypingPageB({
  books,
  isAdultExclude,
  keyword,
  onToggleAdultExclude,
  onPressBook,
  onPressBackground,
  onPressShortcut,
}: Props) {
  // The height is what remains between the search bar and the tab bar. With a window of 800,
  // insets of 24 and 0, the bar's 60 and, say, 50 for the tab bar, 666 points remain and
  // `minHeight` is 667. On other platforms it stays undefined and the content sets the height.
  const { height, insets } = useWindowInfo();
  // The list is one point higher than its space: Android can't drag shorter ones, and a drag closes the keyboard.
  const minHeight = isAndroid() ? height - insets.top - BAR_HEIGHT - TAB_BAR_HEIGHT - insets.bottom + 1 : undefined;
  // The button appears from the second character on: '겨' shows none, '겨울' does. Spaces count too,
  // as the keyword isn't trimmed. Because taps are persisted as "handled", a press on a work or
  // the button counts at once while the keyboard is open.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ minHeight }} onScrollBeginDrag={onPressBackground}>
      {keyword.length > 1 && <Shortcut keyword={keyword} onPress={onPressShortcut} />}
      {books.length > 0 && <SectionTitle title="작품" />}
      {books.map((book, index) => (
        <SearchInstantB key={book.bId} book={book} onPress={() => onPressBook(book, index)} />
      ))}
      <View style={styles.option}>
        <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.optionText}>
          성인 제외
        </ThemedText>
        <Switch accessibilityLabel="성인 제외" value={isAdultExclude} onValueChange={onToggleAdultExclude} />
      </View>
    </ScrollView>
  );
}

/**
 * The sizes depend on each other. The shortcut's 56 less its padding of 12 twice leaves 32, the
 * size of the lens, whose radius of 16 makes it a circle; a top margin of 5 centres the 22 point
 * line in it. An item's 70 less 10 twice leaves 50, and less 6 twice leaves 38 for the texts,
 * which is exactly 20 + 2 + 16. A change to one line height or to a shared height needs the others
 * adjusted.
 */
const styles = StyleSheet.create({
  shortcut: {
    flexDirection: 'row',
    height: SHORTCUT_HEIGHT,
    paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
    paddingVertical: 12,
  },
  lens: {
    alignItems: 'center',
    borderRadius: 16,
    borderWidth: 1,
    height: 32,
    justifyContent: 'center',
    marginRight: 8,
    width: 32,
  },
  lensIcon: { height: 14, width: 14 },
  shortcutText: { flexShrink: 0, fontSize: 15, fontWeight: FontWeight.Bold, lineHeight: 22, marginTop: 5 },
  keyword: { flexShrink: 1 },
  item: {
    flexDirection: 'row',
    gap: 16,
    height: INSTANT_HEIGHT,
    paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
    paddingVertical: 10,
  },
  texts: { flex: 1, paddingVertical: 6 },
  line: { alignItems: 'center', flexDirection: 'row' },
  title: { flexShrink: 1, fontSize: 15, fontWeight: FontWeight.Medium, lineHeight: 20, marginBottom: 2 },
  badge: { marginLeft: 4 },
  facts: { fontSize: 12, fontWeight: FontWeight.Regular, lineHeight: 16 },
  option: {
    alignItems: 'center',
    flexDirection: 'row',
    height: 16,
    justifyContent: 'space-between',
    marginBottom: 40,
    marginTop: 16,
    paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
  },
  optionText: { fontSize: 13, fontWeight: FontWeight.Medium, lineHeight: 16 },
});
