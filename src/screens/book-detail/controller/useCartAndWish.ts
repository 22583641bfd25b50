/*
 * Tells whether a book is in the cart and on the wish list, and supplies the presses that change
 * this. Two queries hold the state, and both are asked again when the page gains focus, since
 * either list may have changed on another screen. A press logs its event and then toggles the
 * book; the callbacks given to the toggles open the cart or the wish list.
 */
import { useEffect } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { ContentsLayoutStyle } from '#/api/book-styles';
import { usePressCart, usePressWish } from '#/cart/open-cart-and-wish';
import { useAddOrRemoveCart } from '#/cart/useAddOrRemoveCart';
import { useAddOrRemoveWish } from '#/cart/useAddOrRemoveWish';
import { useLoadInCart } from '#/cart/useLoadInCart';
import { useLoadInWish } from '#/cart/useLoadInWish';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { MagicBook } from '#/models/book/magic-book';
import type { BookPageProps } from '../page-props';

interface Options {
  book: MagicBook;
  isFocused: boolean;
  screenName: string;
}

type CartAndWish = Pick<BookPageProps, 'isInCart' | 'isInWish' | 'isLoadingCart' | 'isLoadingWish' | 'onPressCart' | 'onPressWish'>;

/** Only e-books go into the cart and on the wish list from their page. */
export function useCartAndWish({ book: { bookId, layout }, isFocused, screenName }: Options): CartAndWish {
  // Hooks can't be skipped, so for another layout both loaders are still called, but without the
  // book's id.
  const soldId = layout === ContentsLayoutStyle.EBook ? bookId : '';
  const { isInCart, isLoadingCart, refetchInCart } = useLoadInCart(soldId);
  const { isInWish, isLoadingWish, refetchInWish } = useLoadInWish(soldId);

  // The stable identity keeps the effect below from asking again on renders in which `isFocused`
  // hasn't changed.
  const renew = useStableCallback(() => {
    void refetchInCart();
    void refetchInWish();
  });
  useEffect(() => {
    if (isFocused) renew();
  }, [isFocused, renew]);

  // The buttons stay enabled during a change, so `once` ignores a second press.
  const once = useOnceAtATime();
  const openCart = usePressCart(screenName);
  const openWish = usePressWish(screenName);
  const toggleCart = useAddOrRemoveCart(() => {
    Analytics.logEvent(screenName, 'select', 'cart_toast');
    void openCart();
  }, isInCart);
  const toggleWish = useAddOrRemoveWish(() => {
    Analytics.logEvent(screenName, 'select', 'wish_toast');
    void openWish();
  }, isInWish);

  return {
    isInCart,
    isInWish,
    isLoadingCart,
    isLoadingWish,
    onPressCart: useStableCallback(() => {
      // Cart and wish list use different keys, so a change to one doesn't block the other. The
      // toggle's result is returned so that `once` can tell when the change is over.
      void once('cart', () => {
        // `isInCart` is still the state before the toggle here, so true is logged as `remove`.
        Analytics.logEvent(screenName, 'select', 'cart', { type: isInCart ? 'remove' : 'add' });
        return toggleCart({ bookIds: [bookId] });
      });
    }),
    onPressWish: useStableCallback(() => {
      void once('wish', () => {
        Analytics.logEvent(screenName, 'select', 'wish', { type: isInWish ? 'remove' : 'add' });
        return toggleWish({ bookIds: [bookId] });
      });
    }),
  };
}
