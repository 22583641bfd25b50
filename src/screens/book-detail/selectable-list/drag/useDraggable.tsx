import { type RefObject, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { isIos } from '#/bridges/platform';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { MagicBook } from '#/models/book/magic-book';
import type { SelectableProductType } from '#/store/selectable-product-state';
import { useQuerySelector, useSlice } from '#/store/useQuerySelector';
import { DRAGGABLE_THRESHOLD, FOOTER_HEIGHT, SCREEN_HEADER_HEIGHT, STICKY_HEADER_HEIGHT } from '#/ui/layout/product-list-sizes';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { validateSelectableItem } from '../selection/selectable-item';
import { hasSelection } from '../selection/selection-state';
import { useSelectableProduct } from '../selection/useSelectableProduct';
import { beginDrag, type Drag, moveDrag } from './drag';

/** Width of the column with the check marks. */
const STRIP_WIDTH = 54;
/** A finger that moves less than this taps only its own row. */
const TAP_SLOP = 10;
const SCROLL_INTERVAL_MS = 100;
const SCROLLED_PART_OF_ROW = isIos() ? 0.5 : 0.25;

/** Returns how far a finger is past the scroll threshold, in multiples of it. Negative near the top. */
function getEdgeSpeed(y: number, stripHeight: number): number {
  if (y < DRAGGABLE_THRESHOLD) return y / DRAGGABLE_THRESHOLD - 1;
  return Math.max(0, (y - stripHeight) / DRAGGABLE_THRESHOLD + 1);
}

interface Props {
  productType: SelectableProductType;
  productItems: readonly MagicBook[];
  itemHeight: number;
  scrollOffset: RefObject<number>;
  scrollToOffset: (offset: number) => void;
}

/**
 * Returns a strip over a list's check marks. A touch toggles its row; a drag does the same to the rows that it passes,
 * and restores those that it leaves. Near the strip's ends the list scrolls by itself. `scrollToOffset` must also
 * update `scrollOffset`.
 */
export const useDraggable = (
  productType: SelectableProductType,
  productItems: readonly MagicBook[],
  itemHeight: number,
  scrollOffset: RefObject<number>,
  scrollToOffset: (offset: number) => void,
) => ({ DraggableComponent: <DragStrip {...{ productType, productItems, itemHeight, scrollOffset, scrollToOffset }} /> });

function DragStrip({ productType, productItems, itemHeight, scrollOffset, scrollToOffset }: Props) {
  const { height } = useWindowInfo();
  const { top, bottom } = useSafeAreaInsets();
  const selectable = useSlice('SelectableProduct');
  const [isBarShown] = useQuerySelector('SelectableProduct', state => hasSelection(state[productType]));
  const { toggleItem, updateSelectionContext } = useSelectableProduct(productType);
  const drag = useRef<Drag>(undefined);
  /** Distance of the finger from the top of the strip. */
  const fingerY = useRef(0);
  const hasMoved = useRef(false);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);

  const stripHeight =
    height - (top + NAVBAR_HEIGHT + SCREEN_HEADER_HEIGHT + STICKY_HEADER_HEIGHT) - (isBarShown ? bottom + FOOTER_HEIGHT : 0);
  const rowAtFinger = () => Math.floor((scrollOffset.current + fingerY.current) / itemHeight);

  const stopScrolling = () => {
    clearInterval(timer.current);
    timer.current = undefined;
  };
  const end = () => {
    drag.current = undefined;
    stopScrolling();
  };
  const endAtLast = useStableCallback(end);
  useEffect(() => endAtLast, [endAtLast]);

  const start = (y: number) => {
    end();
    fingerY.current = y;
    hasMoved.current = false;
    const item = productItems[rowAtFinger()];
    if (!item || !validateSelectableItem(productType, item)) return;
    drag.current = beginDrag(selectable.read()[productType], item);
    toggleItem(item);
  };

  const reachFinger = () => {
    if (drag.current) moveDrag(drag.current, productType, productItems, rowAtFinger()).forEach(updateSelectionContext);
  };

  const scrollOn = useStableCallback(() => {
    const speed = getEdgeSpeed(fingerY.current, stripHeight);
    const step = Math.sign(speed) * Math.max(1, Math.abs(speed)) * itemHeight * SCROLLED_PART_OF_ROW;
    const offset = scrollOffset.current;
    // The list may already show the space below its last row, and must not jump back then.
    const lowest = Math.max(offset, Math.ceil(itemHeight * productItems.length - stripHeight));
    scrollToOffset(Math.min(Math.max(offset + step, 0), lowest));
    reachFinger();
  });

  const move = (y: number) => {
    if (Math.abs(y - fingerY.current) >= TAP_SLOP) hasMoved.current = true;
    if (!drag.current || !hasMoved.current) return;
    fingerY.current = y;
    reachFinger();
    if (!getEdgeSpeed(y, stripHeight)) stopScrolling();
    else if (!timer.current) timer.current = setInterval(scrollOn, SCROLL_INTERVAL_MS);
  };

  const pan = usePanGesture({
    runOnJS: true,
    // The strip takes a sideways drag before the tabs' pager can, but not before the pager has received the touch.
    minDistance: 1,
    maxPointers: 1,
    onBegin: ({ y }) => start(y),
    onUpdate: ({ y }) => move(y),
    onFinalize: end,
  });

  return (
    <GestureDetector gesture={pan} touchAction="none">
      <View testID="dragStrip" style={[styles.strip, { height: stripHeight }]} />
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', top: SCREEN_HEADER_HEIGHT, left: 0, width: STRIP_WIDTH },
});
