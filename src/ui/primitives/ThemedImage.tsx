import { Image, PixelRatio, type ImageProps } from 'react-native';
import type { ImageAsset } from '#/ui/images';
import type { ThemeColorPair } from '#/ui/theme/colours';
import { useColorScheme } from '#/ui/theme/useColorScheme';
import { withMemoRef } from './withMemoRef';

interface Props extends Omit<ImageProps, 'source'> {
  asset: ImageAsset;
  /** Colour of every pixel that isn't transparent. */
  themeColor?: ThemeColorPair;
}

export const ThemedImage = withMemoRef<Image, Props>(function ThemedImage({ asset, themeColor, style, ...props }, ref) {
  const scheme = useColorScheme();
  const size = {
    width: PixelRatio.roundToNearestPixel(asset.size.width),
    height: PixelRatio.roundToNearestPixel(asset.size.height),
  };
  return (
    <Image
      fadeDuration={0}
      {...props}
      ref={ref}
      source={'single' in asset ? asset.single : asset[scheme]}
      style={[size, themeColor && { tintColor: themeColor[scheme] }, style]}
    />
  );
});
