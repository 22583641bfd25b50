import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { isAvailableContentsHomeSplitLayout } from '#/ui/layout/book-detail-split';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { usePurchaseBarHeight } from './usePurchaseBarHeight';

/** Lets the end of the page come up over what lies at the bottom of the screen. */
export function PageFooter({ isEBook }: { isEBook: boolean }) {
  const { bottom } = useSafeAreaInsets();
  const barHeight = usePurchaseBarHeight();
  const isSplit = isAvailableContentsHomeSplitLayout(useWindowInfo().width);
  return <EmptyBlock height={(isEBook && !isSplit ? barHeight : bottom) + 24} />;
}
