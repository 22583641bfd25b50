/*
 * Shows the three-dot image in the bar's two fading colours and passes presses on to the caller.
 */
import { Images } from '#/ui/images';
import { Pressable } from '#/ui/primitives/Pressable';
import { VizeDezoz } from '#/ui/theme/colours';
import type { BarFade } from './bar-fade';
import { FadingImage } from './FadingImage';

interface Props {
  fade: BarFade;
  onPressShare(): void;
}

/**
 * The 16 on the right equals the button's margin, so touches in that margin count too.
 */
const HIT_SLOP = { top: 12, left: 7, bottom: 0, right: 16 };

export const ShareButton = ({ fade, onPressShare }: Props) => (
  <Pressable accessibilityLabel="공유" hitSlop={HIT_SLOP} style={{ marginHorizontal: 16 }} onPress={onPressShare}>
    <FadingImage asset={Images.iconThreedot} themeColor={VizeDezoz.fillPrimary} fade={fade} />
  </Pressable>
);
