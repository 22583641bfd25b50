/*
 * Gives ToggleButton the wish list icons and their label, without an indent.
 */
import { Images } from '#/ui/images';
import { ToggleButton, type ToggleProps } from './ToggleButton';

const ICONS = { on: Images.iconWishlistOn, off: Images.iconWishlistOff };

export const WishButton = (props: ToggleProps) => <ToggleButton {...props} icons={ICONS} label="위시" />;
