import { useWindowInfo } from '#/context/WindowInfo';
import { BottomSheet } from './BottomSheet';
import { BottomSheetTablet } from './BottomSheetTablet';
import type { FrameProps } from './frame';
import { withTransform } from './withTransform';

function Frame<Props extends object>(props: FrameProps<Props>) {
  return useWindowInfo().isCompactLayout ? <BottomSheet {...props} /> : <BottomSheetTablet {...props} />;
}

/**
 * A sheet at the bottom of a phone, or a card in the middle of a wider window. One component renders both, so that a
 * closing sheet doesn't open again when the window changes.
 */
export const Sheet = withTransform(Frame);
