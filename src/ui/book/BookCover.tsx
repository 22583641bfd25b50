import { memo } from 'react';
import { type ImageResizeMode, PixelRatio, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { CoverSize } from '#/api/resource-book';
import { colorToRgba } from '#/base/colour';
import { isIos } from '#/bridges/platform';
import { HAIRLINE } from '#/ui/layout/hairline';
import { Image } from '#/ui/primitives/Image';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { AdultsOnlyBadge, AdultsOnlyCover } from './AdultsOnly';
import { SetBookBeltSize, ThumbnailRatioType } from './cover-sizes';
import { ProductRestrictionType } from './product-restriction';
import { SetBookBelt } from './SetBookBelt';

type Corners = Pick<
  ViewStyle,
  'borderBottomLeftRadius' | 'borderBottomRightRadius' | 'borderRadius' | 'borderTopLeftRadius' | 'borderTopRightRadius'
>;

interface Props {
  borderRadius?: number;
  coverUrl?: string;
  isAdultsOnly?: boolean;
  productRestrictionType?: ProductRestrictionType;
  ratioType?: ThumbnailRatioType;
  resizeMode?: ImageResizeMode;
  setBookBeltBottom?: number;
  setBookBeltSize?: SetBookBeltSize;
  /** Number of volumes in a set, shown on the belt round its cover. */
  setBookCount?: number;
  /** Size of the picture, without its frame. */
  size: CoverSize;
  style?: StyleProp<ViewStyle>;
  wrapperSize?: CoverSize;
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** iOS and Android measure the blur radius in different units. */
const BLUR_RADIUS = isIos() ? 25 : 260;

/** Dims a cover slightly, so that white covers have a visible edge. */
export const BookCoverShadow = memo(function BookCoverShadow({ borderRadius = 0, ...corners }: Corners) {
  return <ThemedView themeColor={VizeDezoz.dimThumb} style={[StyleSheet.absoluteFill, { borderRadius, ...corners }]} />;
});

export const BookCover = memo(function BookCover({
  borderRadius,
  coverUrl,
  isAdultsOnly,
  productRestrictionType: restriction,
  ratioType,
  resizeMode,
  setBookBeltBottom = 14,
  setBookBeltSize = SetBookBeltSize.Small,
  setBookCount,
  size,
  style,
  wrapperSize = size,
  wrapperStyle,
}: Props) {
  const outlineColour = colorToRgba(useThemeColor(VizeDezoz.fillPrimary), 0.06);
  const emptyColour = useThemeColor(VizeDezoz.grey100);
  const isHidden = restriction === ProductRestrictionType.HIDDEN_COVER;
  const isRefused = restriction === ProductRestrictionType.ADULTS_ONLY;
  const outlined = ratioType === ThumbnailRatioType.Short ? size : wrapperSize;
  const frame = {
    width: PixelRatio.roundToNearestPixel(outlined.width),
    height: PixelRatio.roundToNearestPixel(outlined.height),
  };
  // A narrow cover has square corners on the right, next to the filled rest of its frame.
  const corners: Corners = {
    borderRadius,
    ...(ratioType === ThumbnailRatioType.Long && { borderTopRightRadius: 0, borderBottomRightRadius: 0 }),
  };
  const { width, height } = isHidden ? frame : size;

  return (
    <View style={[wrapperStyle, styles.clipped]}>
      <View style={[{ width, height }, style]}>
        {isHidden && (
          <View style={[StyleSheet.absoluteFill, styles.clipped, corners]}>
            <Image key={coverUrl} src={coverUrl} resizeMode="cover" blurRadius={BLUR_RADIUS} />
          </View>
        )}
        {!restriction && (
          <Image
            key={coverUrl}
            src={coverUrl}
            resizeMode={resizeMode}
            // The background stands in for a loading or missing picture. With `contain` there is none, since it would
            // show around the picture.
            style={[{ width, height }, corners, resizeMode !== 'contain' && { backgroundColor: emptyColour }]}
          />
        )}
        <BookCoverShadow {...corners} />
        <View style={[styles.outline, frame, { borderRadius, borderColor: outlineColour }]}>
          {isRefused && <AdultsOnlyCover size={size} borderRadius={borderRadius} />}
        </View>
      </View>
      {setBookCount ? <SetBookBelt bottom={setBookBeltBottom} count={setBookCount} size={setBookBeltSize} /> : null}
      {!restriction && isAdultsOnly && <AdultsOnlyBadge coverSize={size} />}
    </View>
  );
});

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  outline: { position: 'absolute', bottom: 0, left: 0, borderWidth: HAIRLINE },
});
