import { useSafeAreaInsets } from '#/context/WindowInfo';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { useIsSplitLayout } from '../useContentsHomeScreenSize';
import { usePurchaseBarHeight } from './usePurchaseBarHeight';

/** Keeps the last section clear of the purchase bar or the bottom edge of the screen. */
export function PageFooter({ isEBook }: { isEBook: boolean }) {
  const { bottom } = useSafeAreaInsets();
  const barHeight = usePurchaseBarHeight();
  const isSplit = useIsSplitLayout();
  return <EmptyBlock height={(isEBook && !isSplit ? barHeight : bottom) + 24} />;
}
