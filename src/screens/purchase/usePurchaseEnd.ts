import { StackActions, useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { fire } from '#/bridges/host-module';
import { useStableCallback } from '#/hooks/useStableCallback';
import { renewOwnedBooks } from '#/models/library/recently-read/renewal';
import { PurchaseHandler, type PurchaseResult } from '#/purchase/PurchaseHandler';
import { QueryKey } from '#/store/QueryKey';
import { useCloseScreen } from '#/ui/screen/useCloseScreen';
import { useCloseWithUser } from '#/ui/screen/useCloseWithUser';

/**
 * Closes the screen when the purchase has ended, with or without success. After a completed order of episodes, the
 * stack with the key `stackKey` returns to its first screen.
 */
export function usePurchaseEnd(stackKey?: string) {
  const client = useQueryClient();
  const navigation = useNavigation();
  const closeScreen = useCloseScreen();
  const isOver = useRef(false);

  const returnToFirstScreen = () => {
    const stacks = navigation.getState()?.routes.map(({ state }) => state);
    const stack = stacks?.find(state => state?.key === stackKey);
    if (stack && stack.routes.length > 1) navigation.dispatch({ ...StackActions.popToTop(), target: stackKey });
  };
  const finish = useStableCallback(({ isComplete, requestData }: PurchaseResult) => {
    if (isComplete) {
      void client.refetchQueries({ queryKey: QueryKey.CartItemCount, exact: true });
      if (requestData?.orderItemType === 'episode') returnToFirstScreen();
      else if (requestData) fire(renewOwnedBooks(client, requestData.bookIds));
    }
    closeScreen();
  });

  /** Removes the event handlers, but only once: later handlers belong to the next purchase. */
  const release = () => {
    if (isOver.current) return;
    isOver.current = true;
    PurchaseHandler.resetEventHandlers();
  };
  const releaseAtLast = useStableCallback(release);
  useEffect(() => {
    isOver.current = false;
    PurchaseHandler.addEventHandler(result => finish(result));
    return () => releaseAtLast();
  }, [finish, releaseAtLast]);

  /** Closes the checkout. Late calls are ignored, as they would end the next purchase. */
  const leave = () => {
    if (!isOver.current) PurchaseHandler.close();
  };
  // Another user must not pay for this order.
  useCloseWithUser(leave);

  return {
    leave,
    release,
    isOver: () => isOver.current,
  };
}
