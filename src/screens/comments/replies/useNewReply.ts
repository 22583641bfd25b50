import { useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { CommentReplyItem } from '#/api/comment-records';
import { useStableCallback } from '#/hooks/useStableCallback';

/**
 * Scrolls to a reply that the user has added at the end. A long list renders its last rows in several steps, so it
 * keeps scrolling to its end until the user scrolls back or another page loads below the reply.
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
