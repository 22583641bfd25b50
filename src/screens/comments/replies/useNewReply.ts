import { useRef } from 'react';
import type { FlatList } from 'react-native';
import { useStableCallback } from '#/hooks/useStableCallback';

/** Brings what the reader has added to the end of a list into view, once it is drawn. */
export function useNewReply() {
  const listRef = useRef<FlatList>(null);
  const isAwaited = useRef(false);
  const onContentSizeChange = useStableCallback((_width: number, height: number) => {
    if (isAwaited.current) listRef.current?.scrollToOffset({ offset: height });
    isAwaited.current = false;
  });
  const showNewReply = () => {
    isAwaited.current = true;
  };
  return { listRef, onContentSizeChange, showNewReply };
}
