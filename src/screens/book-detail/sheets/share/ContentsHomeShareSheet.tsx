/*
 * Shows a sheet with a single row that shares the book, once the sheet has closed.
 */
import { RouteName } from '#/base/route-names';
import { sleep } from '#/base/timing';
import { useRouteParams } from '#/context/route';
import { ChoiceSheetScreen } from '#/ui/action-sheet/ChoiceSheetScreen';
import { OrderItem } from '#/ui/action-sheet/rows';
import { DEFAULT_ANIMATION_OPTIONS } from '#/ui/bottom-sheet/animation-options';
import { ScreenState } from '#/ui/bottom-sheet/sheet-gestures';
import { useToastPosition } from '#/ui/screen/useToastPosition';
import { useShare } from './useShare';

/**
 * The time that the sheet's animation to its closed state takes.
 */
const CLOSING_MS = DEFAULT_ANIMATION_OPTIONS.bottomSheetAnimationDuration[ScreenState.NONE];

export function ContentsHomeShareSheet() {
  useToastPosition();
  const share = useShare(useRouteParams(RouteName.ContentsHomeShareSheet));
  // The order matters: `close` gives nothing to wait for, so the animation's duration is waited
  // out instead. Sharing right away would start while the sheet is still moving.
  const shareAfter = async (close: () => void) => {
    close();
    await sleep(CLOSING_MS);
    await share();
  };
  return (
    <ChoiceSheetScreen itemCount={1} cardWidth={375} animationOptions={DEFAULT_ANIMATION_OPTIONS}>
      {close => <OrderItem text="공유하기" onPress={() => shareAfter(close)} />}
    </ChoiceSheetScreen>
  );
}
