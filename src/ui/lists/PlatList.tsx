import {
  memo,
  type ReactElement,
  type Ref,
  startTransition,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { View, type NativeScrollEvent, type ScrollView as ToolkitScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { useStableCallback } from '#/hooks/useStableCallback';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { getItemShift, getItemWindow, type Viewport } from './item-window';
import { useSwipeLog } from './useSwipeLog';

type RenderItem<Item> = (item: Item, index: number) => ReactElement | null;

export interface PlatListHandle {
  scrollTo: (offset: number) => void;
}

export interface PlatListProps<Item> {
  ref?: Ref<PlatListHandle>;
  data: readonly Item[];
  renderItem: RenderItem<Item>;
  keyExtractor: (item: Item, index: number) => string;
  horizontal?: boolean;
  /** Points along the list from one item to the next. */
  itemSize: number;
  /** Number of items that are mounted before the first scroll. */
  initialNumToRender: number;
  /** Number of items that stay mounted beyond each end of the visible part. */
  margin?: number;
  /** Whether the visible items stay in place when others before them are added or removed. Only for vertical lists. */
  isSteady?: boolean;
  ItemSeparatorComponent?: () => ReactElement | null;
  footer?: ReactElement;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Called once for each drag that scrolls the list sideways beyond the threshold. */
  logSwipeEvent?: () => void;
  swipeThreshold?: number;
  /** Called on each scroll and at the end of each drag, even if the drag moved nothing. */
  onScroll?: (offset: number) => void;
  initialScrollOffset?: number;
}

/** Makes phones keep the child at index 1 in place: the steady mark, which is always visible. */
const STEADY = { minIndexForVisible: 1 };

/** Time in which phones scroll by as much as the steady mark has moved. */
const FOLLOW_MS = 1000;

interface SlotProps<Item> {
  item: Item;
  index: number;
  renderItem: RenderItem<Item>;
  style: ViewStyle;
  Separator?: () => ReactElement | null;
}

function ItemSlot<Item>({ item, index, renderItem, style, Separator }: SlotProps<Item>) {
  return (
    <View style={style}>
      {renderItem(item, index)}
      {Separator && <Separator />}
    </View>
  );
}
/** A mounted item isn't rendered again when the list scrolls. */
const Slot = memo(ItemSlot) as typeof ItemSlot;

/** Scroll position of a list, with its data at that time. */
interface Place<Item> extends Viewport {
  data: readonly Item[];
  /** Distance by which items added in front have moved the initial items. */
  moved: number;
}

/** Finds the visible items in the new data. The scroll view follows once they are rendered. */
function followItems<Item>(
  { data, length, moved, offset }: Place<Item>,
  now: readonly Item[],
  keyOf: (item: Item, index: number) => string,
  itemSize: number,
): Place<Item> {
  const visible = { first: Math.floor(offset / itemSize), last: Math.ceil((offset + length) / itemSize) };
  const shift = data === now ? 0 : getItemShift(data, now, keyOf, visible) * itemSize;
  return { data: now, length, moved: moved + shift, offset: offset + shift };
}

function WindowedList<Item>({
  ref,
  data,
  renderItem,
  keyExtractor,
  horizontal = false,
  itemSize,
  initialNumToRender,
  margin,
  isSteady = false,
  ItemSeparatorComponent,
  footer,
  contentContainerStyle,
  logSwipeEvent,
  swipeThreshold,
  onScroll,
  initialScrollOffset = 0,
}: PlatListProps<Item>) {
  const scroller = useRef<ToolkitScrollView>(null);
  const told = useRef(initialScrollOffset);
  const toldMoved = useRef(0);
  const isPlaced = isSteady || initialScrollOffset > 0;
  const [place, setPlace] = useState<Place<Item> | null>(
    isPlaced ? { data, offset: initialScrollOffset, length: initialNumToRender * itemSize, moved: 0 } : null,
  );
  const viewport = place && isSteady ? followItems(place, data, keyExtractor, itemSize) : place;
  const { beginDrag, followDrag } = useSwipeLog(logSwipeEvent, swipeThreshold);
  const { low, high } = getItemWindow(viewport, itemSize, initialNumToRender, data.length, margin);

  useImperativeHandle(
    ref,
    () => ({ scrollTo: offset => scroller.current?.scrollTo({ ...(horizontal ? { x: offset } : { y: offset }), animated: false }) }),
    [horizontal],
  );
  useLayoutEffect(() => {
    const start = horizontal ? { x: initialScrollOffset } : { y: initialScrollOffset };
    if (initialScrollOffset) scroller.current?.scrollTo({ ...start, animated: false });
  }, [horizontal, initialScrollOffset]);

  const tellOffset = (offset: number) => {
    told.current = offset;
    onScroll?.(offset);
  };
  const moved = viewport?.moved ?? 0;
  const follow = useStableCallback((by: number) => tellOffset(told.current + by));
  // The new offset is reported before the scroll event, so that callers don't combine new items with the old offset.
  useLayoutEffect(() => {
    if (moved !== toldMoved.current) follow(moved - toldMoved.current);
    toldMoved.current = moved;
  }, [moved, follow]);

  // When items above are removed, phones shorten the content before they follow the mark, and can't follow it from beyond
  // the new end. So the content gets shorter only afterwards.
  const [followed, setFollowed] = useState(0);
  if (followed < moved) setFollowed(moved);
  useEffect(() => {
    if (followed <= moved) return;
    const timer = setTimeout(() => setFollowed(moved), FOLLOW_MS);
    return () => clearTimeout(timer);
  }, [followed, moved]);

  const scrolled = ({ contentOffset, layoutMeasurement }: NativeScrollEvent) => {
    const offset = horizontal ? contentOffset.x : contentOffset.y;
    tellOffset(offset);
    const length = horizontal ? layoutMeasurement.width : layoutMeasurement.height;
    const next = { data, offset, length, moved };
    const wanted = getItemWindow(next, itemSize, initialNumToRender, data.length, margin);
    if (wanted.low === low && wanted.high === high) return;
    const visible = getItemWindow(next, itemSize, initialNumToRender, data.length, 0);
    // Items that aren't visible yet are rendered between the frames.
    if (visible.low < low || visible.high > high) setPlace(next);
    else startTransition(() => setPlace(next));
  };

  const along = horizontal ? 'width' : 'height';
  const lastSlotStyle: ViewStyle = { flexDirection: horizontal ? 'row' : 'column' };
  const slotStyle: ViewStyle = { ...lastSlotStyle, [along]: itemSize };
  return (
    <ScrollView
      ref={scroller}
      horizontal={horizontal}
      maintainVisibleContentPosition={isSteady ? STEADY : undefined}
      scrollEventThrottle={16}
      contentContainerStyle={contentContainerStyle}
      onScrollBeginDrag={beginDrag}
      onScroll={event => {
        followDrag(event);
        scrolled(event.nativeEvent);
      }}
      onScrollEndDrag={event => scrolled(event.nativeEvent)}
      onLayout={({ nativeEvent: { layout } }) => setPlace(known => known && { ...known, length: layout[along] })}
    >
      {(isSteady || low > 0) && <View style={{ [along]: low * itemSize }} />}
      {/* Phones scroll by as much as this mark moves. Items and fillers won't do, since they are unmounted while scrolling. */}
      {isSteady && <View testID="steadyMark" style={{ position: 'absolute', top: moved, bottom: 0 }} />}
      {data.slice(low, high).map((item, at) => (
        <Slot
          key={keyExtractor(item, low + at)}
          item={item}
          index={low + at}
          renderItem={renderItem}
          style={low + at < data.length - 1 ? slotStyle : lastSlotStyle}
          Separator={low + at < data.length - 1 ? ItemSeparatorComponent : undefined}
        />
      ))}
      {high < data.length && <View style={{ [along]: (data.length - high) * itemSize }} />}
      {footer}
      {followed > moved && <View style={{ [along]: followed - moved }} />}
    </ScrollView>
  );
}

/** A list for any number of items of equal length. Only those near its visible part are mounted. */
export const PlatList = memo(WindowedList) as typeof WindowedList;
