/*
 * Draws one line of a library list: the framed cover, then a title with an optional badge, and
 * under it whatever description element the caller passes in. The type of the line decides whether
 * a badge is possible, and a display setting can override how the cover is shown. Depending on
 * whether a press handler is given, the same content is wrapped in a button or in a plain view.
 */
import { memo, type ReactNode } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { BadgeType, type ReadRecordType, UserInterestBookType } from '#/api/graphql/enums';
import type { LibraryBook as LibraryBookRecord } from '#/models/library/library-book';
import { useQuerySelector } from '#/store/useQuerySelector';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { FramedCover } from '#/ui/book/FramedCover';
import { ProductRestrictionType } from '#/ui/book/product-restriction';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

type LineType = ReadRecordType | UserInterestBookType;

/** `ReadRecordType` and `UserInterestBookType` share the value for series. */
export const isSeriesLine = (type: LineType) => type === UserInterestBookType.Series;

interface TitleProps {
  badges: LibraryBookRecord['badges'];
  isCompleted?: boolean;
  isSeries: boolean;
  title: string;
}

/**
 * Only a series gets a badge, and completion comes first: a completed series that also has an `Up`
 * badge shows the completed picture. If neither applies the result is `undefined`, and `BookTitle`
 * leaves the image out.
 */
function getBadgePicture({ badges, isCompleted, isSeries }: TitleProps) {
  if (!isSeries) return undefined;
  if (isCompleted) return Images.iconCompleteRound;
  return badges.some(({ type }) => type === BadgeType.Up) ? Images.iconUpRound : undefined;
}

const BookTitle = memo(function BookTitle(props: TitleProps) {
  const badge = getBadgePicture(props);
  return (
    <View style={styles.titleLine}>
      {badge && <ThemedImage asset={badge} style={styles.badge} />}
      <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={1} style={styles.title}>
        {props.title}
      </ThemedText>
    </View>
  );
});

interface Props {
  book: LibraryBookRecord;
  /**
   * A finished element, not a component, despite its capital letter. `memo` compares it by
   * reference, so an element created anew on each render of the parent makes this line render
   * again too.
   */
  BookDescription: ReactNode;
  displayTitle: string;
  /** `undefined` if the line is part of a larger button. */
  onPressBook?: () => void;
  productRestrictionType?: ProductRestrictionType;
  type: LineType;
}

/** A book in the library's lists: its cover, and beside it the texts. */
export const LibraryBook = memo(function LibraryBook({
  book,
  BookDescription,
  displayTitle,
  onPressBook,
  productRestrictionType,
  type,
}: Props) {
  // While this setting is on, `HIDDEN_COVER` replaces the caller's `productRestrictionType`, so
  // the cover is not told of the book's own restriction.
  const [isCoverHidden] = useQuerySelector('Settings', settings => settings.isBookCoverHiddenOnLibrary);
  const line = (
    <>
      <FramedCover
        coverUrl={book.displayCoverUrl}
        frame={ThumbnailTypeSize.List}
        isAdultsOnly={book.isAdultOnly}
        justifyContent="center"
        originalCoverSize={book.originalCoverSize}
        productRestrictionType={isCoverHidden ? ProductRestrictionType.HIDDEN_COVER : productRestrictionType}
      />
      <View style={styles.texts}>
        <BookTitle badges={book.badges} isCompleted={book.series?.isCompleted} isSeries={isSeriesLine(type)} title={displayTitle} />
        {BookDescription}
      </View>
    </>
  );
  // Inside a larger button, such as `EditItem`, the line must stay a plain view: a nested button
  // could take the press from the one around it.
  if (!onPressBook) return <View style={styles.line}>{line}</View>;
  return (
    <Pressable onPress={onPressBook} style={styles.line}>
      {line}
    </Pressable>
  );
});

/**
 * `flexShrink` makes a long title give way, so that it is cut off on its single line and leaves
 * room for the badge. The badge is lowered by half a point, rounded to whole device pixels: at a
 * pixel ratio of 3, 0.5 is 1.5 pixels, which rounds to 2, or about 0.67 points.
 */
const styles = StyleSheet.create({
  line: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, justifyContent: 'center', marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  titleLine: { flexDirection: 'row', alignItems: 'center' },
  badge: { marginRight: 4, top: PixelRatio.roundToNearestPixel(0.5) },
  title: { flexShrink: 1, fontSize: 15, lineHeight: 18, fontWeight: FontWeight.Medium },
});
