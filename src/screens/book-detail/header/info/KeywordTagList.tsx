/*
 * Shows the first keywords of a book as a row that scrolls sideways across the full width, and
 * reports swipes under the name `hashtag_list`.
 */
import { StyleSheet, View } from 'react-native';
import type { KeywordInfo } from '#/api/books';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FlatListWithLogSwipe } from '#/ui/lists/FlatListWithLogSwipe';
import type { BookPageProps } from '../../page-props';
import { useContentsHomeScreenSize } from '../../useContentsHomeScreenSize';
import { KeywordTagItem } from './KeywordTagItem';

interface Props extends Pick<BookPageProps, 'logSwipeEvent' | 'onPressKeywordTag'> {
  keywordInfo: KeywordInfo;
}

/**
 * Further tags are dropped without a hint: of 7 tags the first 5 appear, and of 3 all appear.
 */
const MOST_TAGS = 5;

const Gap = () => <View style={styles.gap} />;

export function KeywordTagList({ keywordInfo, logSwipeEvent, onPressKeywordTag }: Props) {
  const [width] = useContentsHomeScreenSize();
  return (
    <FlatListWithLogSwipe
      horizontal
      data={keywordInfo.tags.slice(0, MOST_TAGS)}
      keyExtractor={({ id, name }) => String(id ?? name)}
      renderItem={({ item }) => <KeywordTagItem headerTitle={keywordInfo.title} keywordTag={item} onPress={onPressKeywordTag} />}
      ItemSeparatorComponent={Gap}
      showsHorizontalScrollIndicator={false}
      logSwipeEvent={() => logSwipeEvent('hashtag_list')}
      swipeThreshold={70}
      style={[styles.list, { width }]}
      contentContainerStyle={styles.content}
    />
  );
}

/**
 * The negative margin pulls the list out of the section's side spacing, and the equal padding
 * inside moves the first tag back in line with the texts above. Tags can thus scroll up to the
 * edge instead of being clipped at the spacing.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, marginLeft: -COMMON_SECTION_HORIZONTAL_SPACING, marginTop: 12 },
  content: { paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  gap: { width: 4 },
});
