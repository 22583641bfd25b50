/*
 * Draws a pressable book card: a cover in its frame, with badges on request, above the title,
 * authors and rating. The card hands all its props to the cover part, which picks its own and
 * looks up the book's restriction, and prepares the texts itself. A press gives the caller the
 * same book and index that came in, so one handler can serve a whole list.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { CoverSize, CoverUrls } from '#/api/resource-book';
import { getAuthorNames } from '#/models/book/book-text';
import type { MagicBook } from '#/models/book/magic-book';
import { COMMON_SECTION_ITEM_TEXTAREA, COMMON_SECTION_ITEM_TEXTAREA_WITH_RANKING } from '#/ui/layout/sizes';
import { RankingFontStyle } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { BadgeList } from './BadgeList';
import { CardTexts } from './CardTexts';
import type { SetBookBeltSize } from './cover-sizes';
import { FramedCover } from './FramedCover';
import { useGetProductRestrictionType } from './product-restriction';

export const RatingVisibility = { GONE: 'gone', SCORE_ONLY: 'score_only', ALL: 'all' } as const;
export type RatingVisibility = (typeof RatingVisibility)[keyof typeof RatingVisibility];

interface Props<LogParam> {
  /** `undefined` hides the author line. */
  authorNamesDisplayType?: 'normal' | 'shorthand';
  book: MagicBook;
  /** Size of the cover's frame, which is as wide as the card. */
  coverSize: CoverSize;
  /**
   * Place of the book in its list, from 0. The ranking shows this plus 1.
   */
  index: number;
  /** `false` gives the texts a fixed height, for lists with rows of fixed height. */
  isFlexible?: boolean;
  isQuvoOnlyBadgeVisible?: boolean;
  isRankingVisible?: boolean;
  isSetBookBeltVisible?: boolean;
  /**
   * Passed to `onPress` as a third argument unless it is `undefined`, so `null` does get through.
   */
  logParam?: LogParam;
  onPress: (book: MagicBook, index: number, logParam?: LogParam) => void;
  /**
   * `undefined` works like `SCORE_ONLY`. Only `GONE` removes the rating.
   */
  ratingVisibility?: RatingVisibility;
  setBookBeltBottom?: number;
  setBookBeltSize?: SetBookBeltSize;
  showBadgeList?: boolean;
  /**
   * Picks one of the book's cover addresses. Without it the card uses `displayCoverUrl`.
   */
  thumbnailSize?: keyof CoverUrls;
  titleStyle?: StyleProp<TextStyle>;
  titleWrapperStyle?: StyleProp<ViewStyle>;
}

/**
 * Generic, so that `logParam` and the handler's third parameter have the same type. `memo` would
 * lose the type parameter, hence the cast at the export.
 */
function BookCard<LogParam>(props: Props<LogParam>) {
  const { book, coverSize, index, isFlexible = true, isRankingVisible = false, logParam, onPress, ratingVisibility } = props;
  // The ranking needs a line of its own above the title, so a card with it gets the taller area.
  // The value matters only when `isFlexible` is `false`; otherwise the texts take the height they
  // need.
  const textHeight = isRankingVisible ? COMMON_SECTION_ITEM_TEXTAREA_WITH_RANKING : COMMON_SECTION_ITEM_TEXTAREA;
  const press = () => (logParam === undefined ? onPress(book, index) : onPress(book, index, logParam));

  return (
    <Pressable onPress={press} style={{ width: coverSize.width }}>
      <Cover {...props} />
      <CardTexts
        authors={props.authorNamesDisplayType && getAuthorNames(book.authors, props.authorNamesDisplayType === 'shorthand')}
        height={isFlexible ? undefined : textHeight}
        rating={
          ratingVisibility === RatingVisibility.GONE
            ? undefined
            : { score: book.rating.score, count: ratingVisibility === RatingVisibility.ALL ? book.rating.count : undefined }
        }
        style={props.titleWrapperStyle}
        title={book.displayTitle}
        titleStyle={props.titleStyle}
      >
        {isRankingVisible && (
          <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.ranking}>
            {index + 1}
          </ThemedText>
        )}
      </CardTexts>
    </Pressable>
  );
}

/**
 * The two omitted props are those whose types depend on `LogParam`, so a card with any log type
 * can spread its props here. A hidden belt, or a book without a set, passes `undefined` as the
 * number of volumes.
 */
function Cover({
  book,
  coverSize,
  isQuvoOnlyBadgeVisible = true,
  isSetBookBeltVisible = true,
  setBookBeltBottom,
  setBookBeltSize,
  showBadgeList,
  thumbnailSize,
}: Omit<Props<never>, 'logParam' | 'onPress'>) {
  const restriction = useGetProductRestrictionType({ item: book });
  return (
    <View>
      <FramedCover
        coverUrl={thumbnailSize ? book.coverUrls[thumbnailSize] : book.displayCoverUrl}
        frame={coverSize}
        isAdultsOnly={book.isAdultsOnly}
        isExclusive={isQuvoOnlyBadgeVisible && book.isDelegateQuvoOnly}
        originalCoverSize={book.originalCoverSize}
        productRestrictionType={restriction}
        setBookBeltBottom={setBookBeltBottom}
        setBookBeltSize={setBookBeltSize}
        setBookCount={isSetBookBeltVisible ? book.set?.total : undefined}
      />
      {showBadgeList && <BadgeList book={book} coverSize={coverSize} />}
    </View>
  );
}

/** A book in a shelf, a grid or a carousel. */
export const VidoDevi = memo(BookCard) as typeof BookCard;

/**
 * The shared font style is spread first, so the size and line height given here win. Line height
 * and margin make 25 points, which the fixed text height for ranked cards has to cover; change
 * them together.
 */
const styles = StyleSheet.create({
  ranking: { ...RankingFontStyle, fontSize: 18, lineHeight: 21, marginBottom: 4 },
});
