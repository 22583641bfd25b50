import { expect, test } from 'vitest';
import { Images } from '#/ui/images';
import { getBadgePlace, getCartPicture } from './cart-look';

test.each([
  [0, 'buttonCartEmpty', 11, -2],
  [9, 'buttonCartFew', 11, -2],
  [10, 'buttonCartSeveral', 15, -2],
  [98, 'buttonCartSeveral', 15, -2],
  [99, 'buttonCartMany', 15, -2],
  [100, 'buttonCartMany', 20, -6],
  [1234, 'buttonCartMany', 25, -6],
] as const)('the icon and badge of the cart depend on its number of books: %i', (itemCount, picture, width, right) => {
  expect(getCartPicture(itemCount)).toBe(Images[picture]);
  expect(getBadgePlace(itemCount)).toMatchObject({ right, width });
});
