/*
 * Shows a few choices as a screen of its own, with the shared `Sheet` for the motion and
 * `OrderSheet` for the rows. The height is worked out from the number of choices before the sheet
 * is drawn. `Sheet` renders `Contents` with the props passed here and adds its own scroll handler.
 * The caller's rows get `close`, which sends the sheet to its closed state; once it starts to
 * leave, the contents stop taking presses.
 */
import { type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { Easing } from 'react-native-reanimated';
import { useScreenName } from '#/context/route';
import { useWindowInfo } from '#/context/WindowInfo';
import type { AnimationOptions } from '#/ui/bottom-sheet/animation-options';
import type { SheetContentsProps } from '#/ui/bottom-sheet/frame';
import { Sheet } from '#/ui/bottom-sheet/Sheet';
import { ScreenState } from '#/ui/bottom-sheet/sheet-gestures';
import { BACKGROUND_OPACITY } from '#/ui/bottom-sheet/sheet-size';
import type { SheetHandle } from '#/ui/bottom-sheet/withTransform';
import { useRootView } from '#/ui/screen/useRootView';
import { VizeDezoz } from '#/ui/theme/colours';
import { getActionSheetSize, ORDER_CANCEL_HEIGHT } from './action-sheet-size';
import { OrderSheet } from './OrderSheet';

const easing = Easing.bezier(0.25, 1, 0.25, 1);

/**
 * Sheet and backdrop share one duration and easing, so they move together.
 */
const interestContentsSheetAnimationOptions = {
  backdropOpacityDuration: 300,
  backdropOpacityEasing: easing,
  bottomSheetAnimationDuration: { [ScreenState.NONE]: 300, [ScreenState.FULL]: 300 },
  bottomSheetOpenEasing: easing,
  bottomSheetCloseEasing: easing,
} satisfies Partial<AnimationOptions>;

/** Height of the handle or the space in its place, the gap above the cancel row, and a small margin. */
const SPACES_HEIGHT = 40;

interface Props {
  /**
   * Has to match the number of rows that `children` renders, since the height is derived from it.
   */
  itemCount: number;
  /** Renders the `OrderItem`s. `close` closes the sheet, which then ignores presses, and navigates back. */
  children: (close: () => void) => ReactNode;
  /** Width of the card in a wide window. */
  cardWidth?: number;
  /**
   * Replaces the default options as a whole; the two are not merged.
   */
  animationOptions?: Partial<AnimationOptions>;
}

/** A screen that shows a sheet of a few choices, for routes with `ScreenOptionFadeInOut`. */
export function ChoiceSheetScreen({
  itemCount,
  children,
  cardWidth = 300,
  animationOptions = interestContentsSheetAnimationOptions,
}: Props) {
  const window = useWindowInfo();
  const screenName = useScreenName();
  const sheet = useRef<SheetHandle>(null);
  // Is never set back: a sheet that has started to leave stays closed to presses.
  const [isLeaving, setIsLeaving] = useState(false);
  useRootView({ alpha: BACKGROUND_OPACITY, backgroundTheme: VizeDezoz.black });

  // Does nothing while the sheet isn't mounted.
  const close = () => sheet.current?.handleScreenState(ScreenState.NONE, true);
  // Only the height of the items is taken from here, without a title. The total is added up below,
  // as this sheet has spaces of its own.
  const { itemsHeight } = getActionSheetSize(itemCount, false, window);
  // Three choices on a phone with a bottom inset of 34 give 168 + 59 + 40 + 34 = 301. A card
  // leaves out the inset and is 267 high.
  const height = itemsHeight + ORDER_CANCEL_HEIGHT + SPACES_HEIGHT + (window.isCompactLayout ? window.insets.bottom : 0);
  return (
    <Sheet<ContentsProps>
      bottomSheetRef={sheet}
      bottomSheetHeight={height}
      bottomSheetWidth={cardWidth}
      screenName={screenName}
      animationOptions={animationOptions}
      onLeave={() => setIsLeaving(true)}
      contentsViewProps={{ component: Contents, props: { drawRows: children, itemCount, itemsHeight, isLeaving, close } }}
    />
  );
}

interface ContentsProps {
  drawRows: Props['children'];
  itemCount: number;
  itemsHeight: number;
  isLeaving: boolean;
  close: () => void;
}

/**
 * Stays outside the screen component: a function created anew in each render would be a new
 * component type, and React would mount the rows again. `onScrollEndDragContents` comes from
 * `Sheet`, the other props from the screen.
 */
function Contents({ drawRows, isLeaving, close, itemCount, itemsHeight, onScrollEndDragContents }: ContentsProps & SheetContentsProps) {
  return (
    <View pointerEvents={isLeaving ? 'none' : 'auto'}>
      <OrderSheet
        ListComponent={drawRows(close)}
        itemCount={itemCount}
        itemsHeight={itemsHeight}
        onPressCancel={close}
        onScrollEndDragContents={onScrollEndDragContents}
      />
    </View>
  );
}
