import { useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { CommentReplyItem } from '#/api/comment-records';
import { useStableCallback } from '#/hooks/useStableCallback';

/**
 * Brings what the reader has added to the end of a list into view. A long list grows in several steps, as slowly as the
 * phone draws its last rows: its end is followed until the reader scrolls back, or the next page comes below the reply.
 */
export function useNewReply(getLast: () => CommentReplyItem | undefined) {
  const listRef = useRef<FlatList>(null);
  const height = useRef(0);
  const offset = useRef(0);
  const followed = useRef<CommentReplyItem['replyId']>(undefined);
  const showEnd = () => listRef.current?.scrollToOffset({ offset: height.current });
  const onContentSizeChange = useStableCallback((_width: number, newHeight: number) => {
    height.current = newHeight;
    if (followed.current !== undefined && followed.current === getLast()?.replyId) showEnd();
  });
  const onScroll = useStableCallback(({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (contentOffset.y < offset.current) followed.current = undefined;
    offset.current = contentOffset.y;
  });
  const showNewReply = () => {
    const last = getLast();
    if (!last?.isMyReply) return;
    followed.current = last.replyId;
    showEnd();
  };
  return { listRef, onContentSizeChange, onScroll, showNewReply };
}
