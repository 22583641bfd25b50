import { useWindowInfo } from '#/context/WindowInfo';
import { BottomSheet } from './BottomSheet';
import { BottomSheetTablet } from './BottomSheetTablet';
import type { FrameProps } from './frame';
import { withTransform } from './withTransform';

function Frame<Props extends object>(props: FrameProps<Props>) {
  return useWindowInfo().isCompactLayout ? <BottomSheet {...props} /> : <BottomSheetTablet {...props} />;
}

/**
 * At the bottom of a phone, a card in the middle of a wider window. It is one component for both: a window that changes
 * while the sheet closes must not open it again.
 */
export const Sheet = withTransform(Frame);
