/*
 * Shows a book's keyword tags above its introductory texts. The texts are kept as pairs of title
 * and value, which serve twice: to draw the sections and to tell the keywords whether anything
 * follows them. Sections without a text render nothing, so the tab shrinks to what the book has.
 */
import { StyleSheet, View } from 'react-native';
import type { KeywordInfo } from '#/api/books';
import type { BookIntroduction } from '#/models/book/magic-book';
import type { SheetContentsProps } from '#/ui/bottom-sheet/frame';
import { TabViewWrapper } from '#/ui/bottom-sheet/TabViewWrapper';
import { KeywordTagItem } from '../../header/info/KeywordTagItem';
import type { BookPageProps } from '../../page-props';
import { IntroTitle } from '../../sections/introduction/IntroTitle';
import { ContentsSection, IntroBlocks } from './lines';

interface KeywordProps extends Pick<BookPageProps, 'onPressKeywordTag'> {
  isLast?: boolean;
  keywordInfo?: KeywordInfo;
}

interface Props extends Omit<KeywordProps, 'isLast'>, Pick<SheetContentsProps, 'onScrollEndDragContents'> {
  introduction: BookIntroduction;
}

function KeywordSection({ isLast, keywordInfo, onPressKeywordTag }: KeywordProps) {
  // Covers both missing keyword info and an empty list of tags, so the heading never stands alone.
  if (!keywordInfo?.tags.length) return null;
  // For the last block the style is `false`, which React Native ignores, so no margin is left
  // below it.
  return (
    <View style={!isLast && styles.followed}>
      <IntroTitle title="키워드" />
      <View style={styles.tags}>
        {keywordInfo.tags.map(tag => (
          <KeywordTagItem key={tag.id ?? tag.name} headerTitle={keywordInfo.title} keywordTag={tag} onPress={onPressKeywordTag} />
        ))}
      </View>
    </View>
  );
}

/** Tab with a book's keywords and introductory texts. */
export function Introduction({ introduction, keywordInfo, onPressKeywordTag, onScrollEndDragContents }: Props) {
  // The order here is the order on the screen, and the titles are also the React keys.
  const texts = [
    ['로맨스/BL 가이드', introduction.romanceGuide],
    ['연작 가이드', introduction.sequenceGuide],
    ['작품 소개', introduction.description],
    ['목차', introduction.tableOfContents],
    ['출판사 서평', introduction.publisherReview],
  ] as const;
  // The keywords count as last only if all five values are empty. A single description is enough
  // to bring back the margin of 8, which adds to the gap between the blocks.
  return (
    <TabViewWrapper onScrollEndDragContents={onScrollEndDragContents}>
      <IntroBlocks>
        <KeywordSection isLast={!texts.some(([, value]) => value)} keywordInfo={keywordInfo} onPressKeywordTag={onPressKeywordTag} />
        {texts.map(([title, value]) => (
          <ContentsSection key={title} title={title} value={value} />
        ))}
      </IntroBlocks>
    </TabViewWrapper>
  );
}

const styles = StyleSheet.create({
  // The gap below the keywords is a little larger than between the texts.
  followed: { marginBottom: 8 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});
