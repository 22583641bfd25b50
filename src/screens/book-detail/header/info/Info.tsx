/*
 * Stacks the text part of the header: title, meta line, rating line and keywords. It takes the
 * book record apart and hands each child plain values, so the rules on what a kind of book shows
 * are largely decided here. Title and meta line are separate buttons with the same action,
 * `onPressIntro`, while presses on the rating, comments and keywords go to their own handlers.
 */
import { StyleSheet, View } from 'react-native';
import { ContentsLayoutStyle } from '#/api/book-styles';
import { getAuthorNames } from '#/models/book/book-text';
import type { ContentsHomeData } from '#/models/book/contents-home-data';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import type { BookPageProps } from '../../page-props';
import { usePreviewLayoutFlag } from '../../usePreviewLayoutFlag';
import { AdultsOnlyBadgeFont } from './AdultsOnlyBadgeFont';
import { KeywordTagList } from './KeywordTagList';
import { Meta } from './Meta';
import { SubMeta } from './SubMeta';

interface Props
  extends
    Pick<BookPageProps, 'interestCount' | 'logSwipeEvent' | 'onPressComment' | 'onPressKeywordTag'>,
    Pick<ContentsHomeData, 'book' | 'commentCount' | 'keywordInfo'> {
  /** When new episodes appear. */
  schedule?: string;
  /**
   * Called from both the title and the meta line.
   */
  onPressIntro(): void;
  onPressReview(): void;
}

/**
 * An e-book is passed on as not complete, whatever its record says, so `Meta` shows it no total of
 * episodes. The comment button is for the webtoon and web novel layout, and set books have no
 * interest count. Without keyword info, or with an empty list of tags, the keyword row is left out
 * together with its margin.
 */
export function Info({ book, keywordInfo, onPressIntro, ...props }: Props) {
  // Changes only the picture beside the title. The info button brings its own colours, whereas the
  // arrow is tinted like the title.
  const hasPreviewLayout = usePreviewLayoutFlag();
  // Shared by the two buttons that open the introduction, so that both extend their touch area by
  // the same amounts.
  const hitSlop = useHitSlop(0, COMMON_SECTION_HORIZONTAL_SPACING);
  return (
    <View>
      <Pressable hitSlop={hitSlop} style={styles.titleRow} onPress={() => onPressIntro()}>
        <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={2} style={styles.title}>
          {book.isAdultsOnly && <AdultsOnlyBadgeFont themeColor={VizeDezoz.red} textStyle={styles.mark} />}
          {book.displayTitle}
        </ThemedText>
        {hasPreviewLayout ? (
          <ThemedImage asset={Images.buttonInfo} resizeMode="stretch" />
        ) : (
          <ThemedImage asset={Images.iconArrowDownBold16} themeColor={VizeDezoz.fillPrimary} style={styles.arrow} />
        )}
      </Pressable>
      <Pressable hitSlop={hitSlop} style={styles.meta} onPress={() => onPressIntro()}>
        <Meta
          authorNames={getAuthorNames(book.authors)}
          category={book.category.parent.name}
          isComplete={book.isComplete && book.layout !== ContentsLayoutStyle.EBook}
          layout={book.layout}
          publisherName={book.publisherName}
          schedule={props.schedule}
          serial={book.serial}
        />
      </Pressable>
      <SubMeta
        bookId={book.delegateId}
        commentCount={props.commentCount}
        interestCount={props.interestCount}
        isShowComment={book.layout === ContentsLayoutStyle.WebtoonWebnovel}
        isShowInterestCount={!book.isSetBook}
        rating={book.rating}
        onPressComment={props.onPressComment}
        onPressReview={props.onPressReview}
      />
      {keywordInfo?.tags.length ? (
        <KeywordTagList keywordInfo={keywordInfo} logSwipeEvent={props.logSwipeEvent} onPressKeywordTag={props.onPressKeywordTag} />
      ) : null}
    </View>
  );
}

/**
 * `flex: 1` gives the title the width that the picture leaves, so a long title wraps to its second
 * line and is then cut, without pushing the picture out of the row. The adults-only mark is nested
 * in the title's text and therefore counts towards these two lines.
 */
const styles = StyleSheet.create({
  titleRow: { flexDirection: 'row', marginTop: 10 },
  title: { flex: 1, marginRight: 12, fontSize: 20, fontWeight: FontWeight.Bold, lineHeight: 24 },
  // The letter spacing separates the adults-only mark from the title.
  mark: { fontSize: 22, fontWeight: FontWeight.Regular, letterSpacing: 4 },
  arrow: { marginTop: 4 },
  meta: { marginTop: 5 },
});
