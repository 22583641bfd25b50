/*
 * Wraps a list in the shared `Sheet` and turns its presses into one answer. A choice is handed on
 * at once, but the sheet waits a moment before it slides away, while a cancel closes it directly.
 * Closing has two steps: the sheet starts to slide, and a frame later `onClose` lets the owner
 * fade the window. The timer and the frame belong to this instance and end with it.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import type { AnimationOptions } from '#/ui/bottom-sheet/animation-options';
import { Sheet } from '#/ui/bottom-sheet/Sheet';
import { ScreenState } from '#/ui/bottom-sheet/sheet-gestures';
import type { SheetHandle } from '#/ui/bottom-sheet/withTransform';
import { ACTION_SHEET_WIDTH, getActionSheetSize } from './action-sheet-size';
import type { ActionSheetProps } from './ActionSheet';
import type { ActionSheetRequest } from './ActionSheetHandler';

/**
 * Serves twice: as the duration of the slide, and as the time a chosen row stays in place before
 * the slide starts.
 */
const CLOSING_MS = 200;

const animationOptions = {
  // `ActionSheetWindow` dims the screen.
  backdropOpacity: 0,
  bottomSheetAnimationDuration: { [ScreenState.NONE]: CLOSING_MS, [ScreenState.HALF]: 250, [ScreenState.FULL]: 250 },
} satisfies Partial<AnimationOptions>;

interface Props extends ActionSheetRequest {
  /**
   * Tells the owner that the sheet is on its way out and can't take new rows.
   */
  onLeave: () => void;
  /**
   * Called a frame after the sheet has started to close, not when it has finished.
   */
  onClose: () => void;
}

/** Turns a list into an action sheet: at the bottom of a phone, or a card in the middle of a wider window. */
export function withBottomSheet(List: (props: ActionSheetProps) => ReactNode) {
  return function ListSheet({ screenName, items, selectedItem, title, onPressItem, onLeave, onClose }: Props) {
    const window = useWindowInfo();
    const sheet = useRef<SheetHandle>(null);
    // Is never reset, so each new sheet has to be a new instance. The controller sees to that with
    // its `key`.
    const isAnswered = useRef(false);
    const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
    const frame = useRef(0);

    // Without this a sheet that has been replaced could still call `onClose` from its timer or
    // frame.
    useEffect(
      () => () => {
        clearTimeout(timer.current);
        cancelAnimationFrame(frame.current);
      },
      [],
    );

    const close = () => {
      sheet.current?.handleScreenState(ScreenState.NONE, true);
      // The frame's number is kept so that unmounting can cancel the call.
      frame.current = requestAnimationFrame(onClose);
    };

    /** The rows can still be pressed while the sheet slides away: only the first press counts. */
    const answer = (act: () => void) => {
      if (isAnswered.current) return;
      isAnswered.current = true;
      act();
    };

    // An empty title counts as none, just as `ActionSheet` draws no row for it. Otherwise the
    // sheet would be one row too high.
    const { height, itemsHeight } = getActionSheetSize(items.length, Boolean(title), window);
    return (
      // As large as the sheet, so that presses beside it reach the window's backdrop.
      <View style={[window.isCompactLayout ? styles.wide : styles.card, { height }]}>
        <Sheet<ActionSheetProps>
          bottomSheetRef={sheet}
          bottomSheetHeight={height}
          bottomSheetWidth={ACTION_SHEET_WIDTH}
          screenName={screenName}
          contentsViewProps={{
            component: List,
            props: {
              items,
              itemsHeight,
              selectedItem,
              title,
              onPressCancel: () => answer(close),
              onPressItem: (item: string, index: number) =>
                answer(() => {
                  // The controller only stores the choice here; the request's own callback runs
                  // after the window has closed.
                  onPressItem(item, index);
                  timer.current = setTimeout(close, CLOSING_MS);
                }),
            },
          }}
          animationOptions={animationOptions}
          onLeave={onLeave}
          closeBottomSheet={close}
        />
      </View>
    );
  };
}

/**
 * `Sheet` gets the width of a card in both cases, but on a phone this view spans the window.
 */
const styles = StyleSheet.create({
  wide: { width: '100%' },
  card: { width: ACTION_SHEET_WIDTH },
});
