/*
 * Stacks a tinted copy of an image on a white one and fades the copy in, which looks like a
 * gradual change of colour.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import type { ImageAsset } from '#/ui/images';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { type ThemeColorPair, VizeDezoz } from '#/ui/theme/colours';
import type { BarFade } from './bar-fade';

interface Props {
  asset: ImageAsset;
  /** Colour over the page's background. Over the header's picture, the image is white. */
  themeColor: ThemeColorPair;
  fade: BarFade;
  style?: StyleProp<ViewStyle>;
}

/**
 * The white image stays opaque and gives the box its size. The absolutely placed copy adds nothing
 * to the layout.
 */
export const FadingImage = ({ asset, fade, style, themeColor }: Props) => (
  <View style={style}>
    <ThemedImage asset={asset} themeColor={VizeDezoz.white} />
    <Animated.View style={[StyleSheet.absoluteFill, fade]}>
      <ThemedImage asset={asset} themeColor={themeColor} />
    </Animated.View>
  </View>
);
