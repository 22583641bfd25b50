/*
 * Gives ToggleButton the cart icons, their label and a small indent for it.
 */
import { Images } from '#/ui/images';
import { ToggleButton, type ToggleProps } from './ToggleButton';

const ICONS = { on: Images.iconCartOn, off: Images.iconCartOff };

export const CartButton = (props: ToggleProps) => <ToggleButton {...props} icons={ICONS} label="카트" labelIndent={3} />;
