import { useEffect } from 'react';
import { Easing, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import type { BookPageProps } from '../page-props';
import { ActionButtons } from '../purchase-bar/ActionButtons';
import { ActionButtonWrapper } from '../purchase-bar/ActionButtonWrapper';
import { hasCartToggles, isEBookPage } from './page-rules';
import { usePurchaseBarHeight } from './usePurchaseBarHeight';

const ENTRANCE = { duration: 400, easing: Easing.bezier(0.33, 1, 0.68, 1) };
const ENTRANCE_DELAY = 100;

/** Slides in once its data is known. The space is reserved at once, so that no row is pressed where a button will appear. */
export function PagePurchaseBar({ page }: { page: BookPageProps }) {
  const { buttons, isLoadingCart, isLoadingWish } = page;
  const { purchase, rental } = page.bookData.book;
  const height = usePurchaseBarHeight();
  const translateY = useSharedValue(height);
  const isShown = isEBookPage(page) && !isLoadingCart && !isLoadingWish && buttons.length > 0;
  useEffect(() => {
    if (isShown) translateY.set(withDelay(ENTRANCE_DELAY, withTiming(0, ENTRANCE)));
  }, [isShown, translateY]);
  return (
    <>
      {isEBookPage(page) && (purchase || rental) && (
        <ActionButtonWrapper marginBottom={0}>
          <EmptyBlock height={height} />
        </ActionButtonWrapper>
      )}
      {isShown && (
        <ActionButtons
          buttons={buttons}
          isLoading={page.areButtonsLoading}
          hasToggles={hasCartToggles(page.bookData.book)}
          isInCart={page.isInCart}
          isInWish={page.isInWish}
          translateY={translateY}
          onPressCart={page.onPressCart}
          onPressWish={page.onPressWish}
        />
      )}
    </>
  );
}
