/*
 * Shows the number of comments in a button. The number starts as the one that the parent passes
 * and then lives in a query, so a refetch can update the label without a new book record.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { getAllCommentsCount } from '#/api/comments';
import { getNumberWithComma } from '#/base/price-and-count-text';
import { QueryKey } from '#/store/QueryKey';
import { Images } from '#/ui/images';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  bookId: string;
  commentCount: number;
  onPress(): void;
}

/** Reloads the number of comments after the user has written or deleted one. */
export function CommentButton({ bookId, commentCount, onPress }: Props) {
  // Because of `initialData` and the infinite `staleTime`, mounting sends no request: `queryFn`
  // runs when the query is invalidated or refetched. With `gcTime` 0 the entry is dropped once no
  // component uses it, so the next mount starts from `commentCount` again.
  const { data: count } = useQuery({
    gcTime: 0,
    initialData: { count: commentCount },
    queryFn: () => getAllCommentsCount(bookId),
    // With the count in the key, a newer book record replaces the cached number.
    queryKey: QueryKey.CommentCount(bookId, commentCount),
    staleTime: Infinity,
  });
  return (
    <Pressable hitSlop={HIT_SLOP} style={styles.button} onPress={() => onPress()}>
      <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.text}>
        댓글 {getNumberWithComma(count?.count ?? commentCount)}
      </ThemedText>
      <ThemedImage asset={Images.iconArrowRightThin9} themeColor={VizeDezoz.fillTertiary} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: 13, lineHeight: 17 },
});
