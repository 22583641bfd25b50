/*
 * Sums the button height, a gap of 8, a hairline and the bottom margin that the wrapper hook
 * returns for the inverse of the split-layout flag.
 */
import { HAIRLINE } from '#/ui/layout/hairline';
import { CONTENTS_HOME_ACTION_BUTTON_HEIGHT } from '#/ui/layout/sizes';
import { useActionButtonWrapper } from '../purchase-bar/useActionButtonWrapper';
import { useIsSplitLayout } from '../useContentsHomeScreenSize';

/** Includes the line and the space above the buttons. */
export function usePurchaseBarHeight(): number {
  const { marginBottom } = useActionButtonWrapper(!useIsSplitLayout());
  return CONTENTS_HOME_ACTION_BUTTON_HEIGHT + 8 + marginBottom + HAIRLINE;
}
