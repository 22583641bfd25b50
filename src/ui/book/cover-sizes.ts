import { PixelRatio } from 'react-native';
import type { CoverSize } from '#/api/resource-book';

/** Sizes of cover frames, in points. All must differ, since badges recognise a frame by its size. */
export const ThumbnailTypeSize = {
  ContentsHome: { width: 154, height: 223 },
  Genre: { width: 35, height: 50 },
  Horizontal: { width: 130, height: 188 },
  List: { width: 70, height: 101 },
  Product: { width: 46, height: 66 },
  Ranking: { width: 60, height: 87 },
  QuvoOriginal: { width: 165, height: 330 },
  Vertical: { width: 110, height: 160 },
} as const;

/** Minimum cover sizes of the adults-only pictures. */
export const ResponsiveThumbnailSizeType = {
  ExtraLarge: { width: 154, height: 223 },
  Large: { width: 100, height: 145 },
  Medium: { width: 91, height: 131 },
  Small: { width: 70, height: 101 },
  ExtraSmall: { width: 60, height: 87 },
  Tiny: { width: 41, height: 59 },
} as const;

/** Proportions of a cover compared with its frame: about the same, narrower or lower. */
export const ThumbnailRatioType = { Basic: 'Basic', Long: 'Long', Short: 'Short' } as const;
export type ThumbnailRatioType = (typeof ThumbnailRatioType)[keyof typeof ThumbnailRatioType];

const STANDARD = ThumbnailTypeSize.ContentsHome;

/** Fits a cover into a frame. A cover of nearly standard proportions fills it, slightly cropped. */
export function getVidoDeviCoverSize({
  maxCoverSize: frame,
  originalCoverSize: own = frame,
}: {
  maxCoverSize: CoverSize;
  originalCoverSize?: CoverSize;
}): CoverSize & { ratioType: ThumbnailRatioType } {
  const heightAtStandard = (own.height * STANDARD.width) / own.width;
  const widthAtStandard = (own.width * STANDARD.height) / own.height;
  if (heightAtStandard >= 236) {
    return { width: (own.width * frame.height) / own.height, height: frame.height, ratioType: ThumbnailRatioType.Long };
  }
  if (heightAtStandard >= 207 || (widthAtStandard >= 146 && widthAtStandard <= 166)) {
    return { width: frame.width, height: frame.height, ratioType: ThumbnailRatioType.Basic };
  }
  return { width: frame.width, height: (own.height * frame.width) / own.width, ratioType: ThumbnailRatioType.Short };
}

const beltMetrics = (fontSize: number, lineHeight: number, spacing: number, border: number) => ({
  fontSize,
  innerBorderHeight: PixelRatio.roundToNearestPixel(border),
  lineHeight,
  verticalSpacing: PixelRatio.roundToNearestPixel(spacing),
});

export const SetBookBeltSize = {
  Large: beltMetrics(11, 13, 6.5, 1.75),
  Medium: beltMetrics(10, 12, 5.5, 1.5),
  Small: beltMetrics(9, 11, 3.5, 1),
};
export type SetBookBeltSize = ReturnType<typeof beltMetrics>;
