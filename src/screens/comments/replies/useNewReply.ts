import { useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useStableCallback } from '#/hooks/useStableCallback';

/**
 * Brings what the reader has added to the end of a list into view. A long list grows in several steps, as slowly as the
 * phone draws its last rows: its end is followed until the reader scrolls back.
 */
export function useNewReply() {
  const listRef = useRef<FlatList>(null);
  const height = useRef(0);
  const offset = useRef(0);
  const isFollowing = useRef(false);
  const showEnd = () => listRef.current?.scrollToOffset({ offset: height.current });
  const onContentSizeChange = useStableCallback((_width: number, newHeight: number) => {
    height.current = newHeight;
    if (isFollowing.current) showEnd();
  });
  const onScroll = useStableCallback(({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (contentOffset.y < offset.current) isFollowing.current = false;
    offset.current = contentOffset.y;
  });
  const showNewReply = () => {
    isFollowing.current = true;
    showEnd();
  };
  return { listRef, onContentSizeChange, onScroll, showNewReply };
}
