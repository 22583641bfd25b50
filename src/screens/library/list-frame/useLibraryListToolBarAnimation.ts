/*
 * Turns the scroll events of a list into an animated tool bar offset and the index of the line at
 * the top. Scroll state and content height live in refs, so a scroll event by itself causes no
 * render here, while two shared values carry the results to the caller. The content height has to
 * arrive before scrolling, because it bounds the position that the other steps start from.
 */
import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import { NAVBAR_HEIGHT, TOOLBAR_HEIGHT } from '#/ui/layout/sizes';
import { getViewableIndex, INITIAL_TOOL_BAR_SCROLL, scrollToolBar, ToolBarOffset } from './tool-bar-scroll';

const SHOW_MS = 250;
const HIDE_MS = 150;
const easing = Easing.out(Easing.cubic);

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

interface Options {
  isFetchingNextPage: boolean;
  /** Number of lines, not books. */
  rowItemsLength: number;
}

/** Hides the tool bar of a library list on scrolling down, and tracks the index of the top line. */
export function useLibraryListToolBarAnimation({ isFetchingNextPage, rowItemsLength }: Options) {
  const { height, insets } = useWindowInfo();
  const toolBarOffset = useSharedValue<number>(ToolBarOffset.Reset);
  const viewableItemIndex = useSharedValue(0);
  const scroll = useRef(INITIAL_TOOL_BAR_SCROLL);
  const contentHeight = useRef(0);

  /** Returns the scroll offset, without a bounce beyond either end. */
  const readPosition = ({ nativeEvent: { contentOffset, layoutMeasurement } }: ScrollEvent) => {
    // With 2000 of content in a window of 600, an offset of 1450 reads as 1400 and one of -30 as
    // 0. Until the content height is known, the upper bound is negative and the position reads as
    // 0.
    const position = Math.max(0, Math.min(contentOffset.y, contentHeight.current - layoutMeasurement.height));
    const editListHeight = height - (NAVBAR_HEIGHT + TOOLBAR_HEIGHT + insets.top);
    viewableItemIndex.set(getViewableIndex(position, rowItemsLength, editListHeight));
    return position;
  };

  return {
    toolBarOffset,
    viewableItemIndex,
    onScroll: useStableCallback((event: ScrollEvent) => {
      const { offset } = scroll.current;
      scroll.current = scrollToolBar(scroll.current, readPosition(event));
      const next = scroll.current.offset;
      // Starts an animation only when the target changes. Otherwise the stream of scroll events
      // would restart a running one again and again.
      if (next !== offset) toolBarOffset.set(withTiming(next, { duration: next === ToolBarOffset.Hidden ? HIDE_MS : SHOW_MS, easing }));
    }),
    onScrollEndDrag: useStableCallback((event: ScrollEvent) => {
      scroll.current = { ...scroll.current, anchor: readPosition(event) };
    }),
    onContentSizeChange: useStableCallback((_width: number, newHeight: number) => {
      // The spinner under the list is not part of its content.
      if (!isFetchingNextPage) contentHeight.current = newHeight;
    }),
    resetLibraryListStyle: useStableCallback(() => {
      // Carries the reference over, while the other fields return to their initial values. The
      // offset is then set without timing, so the bar jumps into place.
      scroll.current = { ...INITIAL_TOOL_BAR_SCROLL, reference: scroll.current.reference };
      toolBarOffset.set(ToolBarOffset.Reset);
      viewableItemIndex.set(0);
    }),
  };
}
