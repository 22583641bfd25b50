import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { CoverSize, CoverUrls } from '#/api/resource-book';
import { useWindowInfo } from '#/context/WindowInfo';
import { getAuthorNames } from '#/models/book/book-text';
import type { MagicBook } from '#/models/book/magic-book';
import { COMMON_SECTION_ITEM_TEXTAREA, COMMON_SECTION_ITEM_TEXTAREA_WITH_RANKING } from '#/ui/layout/sizes';
import { FontWeight, RankingFontStyle } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { BadgeList } from './BadgeList';
import { BookCover } from './BookCover';
import { getVidoDeviCoverSize, type SetBookBeltSize, ThumbnailRatioType } from './cover-sizes';
import { useGetProductRestrictionType } from './product-restriction';
import { QuvoOnlyBadge } from './QuvoOnlyBadge';
import { Rating } from './Rating';

export const RatingVisibility = { GONE: 'gone', SCORE_ONLY: 'score_only', ALL: 'all' } as const;
export type RatingVisibility = (typeof RatingVisibility)[keyof typeof RatingVisibility];

interface Props<LogParam> {
  /** Without it there is no author line. */
  authorNamesDisplayType?: 'normal' | 'shorthand';
  book: MagicBook;
  /** The cover's frame; the card is as wide. */
  coverSize: CoverSize;
  index: number;
  /** False gives the text block the height that rows of fixed height reckon with. */
  isFlexible?: boolean;
  isQuvoOnlyBadgeVisible?: boolean;
  isRankingVisible?: boolean;
  isSetBookBeltVisible?: boolean;
  /** Handed back with a press. */
  logParam?: LogParam;
  onPress: (book: MagicBook, index: number, logParam?: LogParam) => void;
  ratingVisibility?: RatingVisibility;
  setBookBeltBottom?: number;
  setBookBeltSize?: SetBookBeltSize;
  showBadgeList?: boolean;
  thumbnailSize?: keyof CoverUrls;
  titleStyle?: StyleProp<TextStyle>;
  titleWrapperStyle?: StyleProp<ViewStyle>;
}

function BookCard<LogParam>(props: Props<LogParam>) {
  const { book, coverSize, index, isFlexible = true, isRankingVisible = false, logParam, onPress, ratingVisibility } = props;
  const { isCompactLayout } = useWindowInfo();
  const textHeight = isRankingVisible ? COMMON_SECTION_ITEM_TEXTAREA_WITH_RANKING : COMMON_SECTION_ITEM_TEXTAREA;
  const press = () => (logParam === undefined ? onPress(book, index) : onPress(book, index, logParam));

  return (
    <Pressable onPress={press} style={{ width: coverSize.width }}>
      <Cover {...props} />
      <View
        style={[styles.texts, { marginRight: isCompactLayout ? 8 : 12 }, !isFlexible && { height: textHeight }, props.titleWrapperStyle]}
      >
        {isRankingVisible && (
          <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.ranking}>
            {index + 1}
          </ThemedText>
        )}
        <ThemedText themeColor={VizeDezoz.grey600} numberOfLines={2} style={[styles.title, props.titleStyle]}>
          {book.displayTitle}
        </ThemedText>
        {props.authorNamesDisplayType && (
          <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={styles.authors}>
            {getAuthorNames(book.authors, props.authorNamesDisplayType === 'shorthand')}
          </ThemedText>
        )}
        {ratingVisibility !== RatingVisibility.GONE && (
          <View style={styles.rating}>
            <Rating
              score={book.rating.score}
              count={ratingVisibility === RatingVisibility.ALL ? book.rating.count : undefined}
              countStyle={styles.count}
              showScoreSuffix={false}
            />
          </View>
        )}
      </View>
    </Pressable>
  );
}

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
  const fill = useThemeColor(VizeDezoz.grey100);
  const { ratioType, ...size } = getVidoDeviCoverSize({ maxCoverSize: coverSize, originalCoverSize: book.originalCoverSize });
  return (
    <View>
      <BookCover
        borderRadius={4}
        coverUrl={thumbnailSize ? book.coverUrls[thumbnailSize] : book.displayCoverUrl}
        isAdultsOnly={book.isAdultsOnly}
        productRestrictionType={restriction}
        ratioType={ratioType}
        resizeMode={ratioType === ThumbnailRatioType.Basic ? undefined : 'contain'}
        setBookBeltBottom={setBookBeltBottom}
        setBookBeltSize={setBookBeltSize}
        setBookCount={isSetBookBeltVisible ? book.set?.total : undefined}
        size={size}
        wrapperSize={coverSize}
        wrapperStyle={[styles.frame, coverSize, ratioType === ThumbnailRatioType.Long && { backgroundColor: fill }]}
      />
      {isQuvoOnlyBadgeVisible && book.isDelegateQuvoOnly && <QuvoOnlyBadge top={coverSize.height - size.height} />}
      {showBadgeList && <BadgeList book={book} coverSize={coverSize} />}
    </View>
  );
}

/** A book in a shelf, a grid or a carousel. */
export const VidoDevi = memo(BookCard) as typeof BookCard;

const styles = StyleSheet.create({
  frame: { alignItems: 'flex-start', borderRadius: 4, justifyContent: 'flex-end' },
  texts: { paddingTop: 6 },
  ranking: { ...RankingFontStyle, fontSize: 18, lineHeight: 21, marginBottom: 4 },
  title: { fontSize: 15, lineHeight: 18, fontWeight: FontWeight.Medium },
  authors: { fontSize: 13, lineHeight: 16, minHeight: 16, fontWeight: FontWeight.Regular, marginTop: 4 },
  rating: { marginTop: 5 },
  count: { marginLeft: 1 },
});
