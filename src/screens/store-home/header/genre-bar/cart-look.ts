import { Images } from '#/ui/images';

export const getCartPicture = (itemCount: number) => {
  if (itemCount >= 99) return Images.buttonCartMany;
  if (itemCount >= 10) return Images.buttonCartSeveral;
  return itemCount > 0 ? Images.buttonCartFew : Images.buttonCartEmpty;
};

export const BADGE_SIZE = 11;

/** The badge stands out beyond the icon, and further with three digits or more. */
export const getBadgePlace = (itemCount: number) => ({
  right: itemCount > 99 ? -6 : -2,
  width: Math.max(BADGE_SIZE, 5 * (String(itemCount).length + 1)),
});
