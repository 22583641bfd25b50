import { useRef } from 'react';
import type { FlatList } from 'react-native';
import { useStableCallback } from '#/hooks/useStableCallback';

/** A long list grows in several steps, while the rows near its end are drawn. */
const GROWING_MS = 1000;

/** Brings what the reader has added to the end of a list into view. */
export function useNewReply() {
  const listRef = useRef<FlatList>(null);
  const height = useRef(0);
  const followsUntil = useRef(0);
  const showEnd = () => listRef.current?.scrollToOffset({ offset: height.current });
  const onContentSizeChange = useStableCallback((_width: number, newHeight: number) => {
    height.current = newHeight;
    if (Date.now() < followsUntil.current) showEnd();
  });
  const showNewReply = () => {
    followsUntil.current = Date.now() + GROWING_MS;
    showEnd();
  };
  return { listRef, onContentSizeChange, showNewReply };
}
