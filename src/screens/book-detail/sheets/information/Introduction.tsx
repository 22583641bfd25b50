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
  keywordInfo?: KeywordInfo;
}

interface Props extends KeywordProps, Pick<SheetContentsProps, 'onScrollEndDragContents'> {
  introduction: BookIntroduction;
}

function KeywordSection({ keywordInfo, onPressKeywordTag }: KeywordProps) {
  if (!keywordInfo?.tags.length) return null;
  return (
    <View>
      <IntroTitle title="키워드" />
      <View style={styles.tags}>
        {keywordInfo.tags.map(tag => (
          <KeywordTagItem key={tag.id} headerTitle={keywordInfo.title} keywordTag={tag} onPress={onPressKeywordTag} />
        ))}
      </View>
    </View>
  );
}

/** What the book is about. */
export const Introduction = ({ introduction, keywordInfo, onPressKeywordTag, onScrollEndDragContents }: Props) => (
  <TabViewWrapper onScrollEndDragContents={onScrollEndDragContents}>
    <IntroBlocks>
      <KeywordSection keywordInfo={keywordInfo} onPressKeywordTag={onPressKeywordTag} />
      <ContentsSection title="로맨스/BL 가이드" value={introduction.romanceGuide} />
      <ContentsSection title="연작 가이드" value={introduction.sequenceGuide} />
      <ContentsSection title="작품 소개" value={introduction.description} />
      <ContentsSection title="목차" value={introduction.tableOfContents} />
      <ContentsSection title="출판사 서평" value={introduction.publisherReview} />
    </IntroBlocks>
  </TabViewWrapper>
);

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});
