import { useLayoutEffect, useRef, useState } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';
import { ActionSheet } from './ActionSheet';
import { ActionSheetHandler, type ActionSheetRequest } from './ActionSheetHandler';
import { ActionSheetWindow } from './ActionSheetWindow';
import { useWindowMotion } from './useWindowMotion';
import { withBottomSheet } from './withBottomSheet';

const Sheet = withBottomSheet(ActionSheet);

/** Renders the action sheet that the handler opens, and runs callbacks after it has opened or closed. */
export function ActionSheetController() {
  // The sheet is kept until its window has closed. `number` identifies it.
  const [sheet, setSheet] = useState<{ request: ActionSheetRequest; number: number }>();
  const sheets = useRef(0);
  // An answered or closing sheet can't take new rows: they would disappear with it.
  const isLeaving = useRef(false);
  const pending = useRef<{ whenShown: boolean; run: () => void }>(undefined);

  const { motion, latest, setVisible } = useWindowMotion(isShown => {
    const waiting = pending.current?.whenShown === isShown ? pending.current : undefined;
    if (waiting) pending.current = undefined;
    if (!isShown) {
      setSheet(undefined);
      ActionSheetHandler.onHide();
    }
    if (waiting) requestAnimationFrame(waiting.run);
  });

  const onEvent = useStableCallback((isVisible: boolean, request?: ActionSheetRequest, callback?: () => void) => {
    const isSettled = latest.current.isOpen === isVisible;
    pending.current = callback && !isSettled ? { whenShown: isVisible, run: callback } : undefined;
    if (request) {
      if (!latest.current.isVisible || isLeaving.current) sheets.current += 1;
      isLeaving.current = false;
      setSheet({ request, number: sheets.current });
    }
    setVisible(isVisible);
    if (isSettled) callback?.();
  });

  // A layout effect, since a screen's mount effect may already open a sheet.
  useLayoutEffect(() => {
    ActionSheetHandler.setEvent((...event) => onEvent(...event));
    return () => {
      ActionSheetHandler.setEvent();
      pending.current = undefined;
    };
  }, [onEvent]);

  const hide = () => setVisible(false);

  /** Ignores callbacks of a sheet that another has replaced. */
  const ifCurrent = (act: () => void) => {
    if (sheet?.number === sheets.current) act();
  };

  const leave = () => {
    isLeaving.current = true;
  };

  const onPressItem = (item: string, index: number) => {
    leave();
    const before = pending.current;
    pending.current = {
      whenShown: false,
      run: () => {
        sheet?.request.onPressItem(item, index);
        before?.run();
      },
    };
  };

  return (
    <ActionSheetWindow motion={motion} onPressOutside={hide}>
      {sheet && (
        <Sheet
          {...sheet.request}
          key={sheet.number}
          onPressItem={onPressItem}
          onLeave={() => ifCurrent(leave)}
          onClose={() => ifCurrent(hide)}
        />
      )}
    </ActionSheetWindow>
  );
}
