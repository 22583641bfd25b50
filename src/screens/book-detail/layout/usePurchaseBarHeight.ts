import { PixelRatio } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { isAvailableContentsHomeSplitLayout } from '#/ui/layout/book-detail-split';
import { CONTENTS_HOME_ACTION_BUTTON_HEIGHT } from '#/ui/layout/sizes';
import { useActionButtonWrapper } from '../purchase-bar/useActionButtonWrapper';

/** With the line and the space over the buttons. */
export function usePurchaseBarHeight(): number {
  const { marginBottom } = useActionButtonWrapper(!isAvailableContentsHomeSplitLayout(useWindowInfo().width));
  return CONTENTS_HOME_ACTION_BUTTON_HEIGHT + 8 + marginBottom + PixelRatio.roundToNearestPixel(0.5);
}
