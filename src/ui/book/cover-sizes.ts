import { PixelRatio } from 'react-native';
import type { CoverSize } from '#/api/resource-book';

/** The frames, in points, that covers are shown in. No two are equal: badges know a frame by its size. */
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

/** The sizes from which a cover takes the next larger adults-only picture. */
export const ResponsiveThumbnailSizeType = {
  ExtraLarge: { width: 154, height: 223 },
  Large: { width: 100, height: 145 },
  Medium: { width: 91, height: 131 },
  Small: { width: 70, height: 101 },
  ExtraSmall: { width: 60, height: 87 },
  Tiny: { width: 41, height: 59 },
} as const;

/** A cover's proportions beside its frame's: much the same, narrower, or lower. */
export const ThumbnailRatioType = { Basic: 'Basic', Long: 'Long', Short: 'Short' } as const;
export type ThumbnailRatioType = (typeof ThumbnailRatioType)[keyof typeof ThumbnailRatioType];

const STANDARD = ThumbnailTypeSize.ContentsHome;

/** Fits a cover into a frame. One of nearly the standard proportions fills it and loses a little at its edges. */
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
  /** Above and below the text. */
  verticalSpacing: PixelRatio.roundToNearestPixel(spacing),
});

export const SetBookBeltSize = {
  Large: beltMetrics(11, 13, 6.5, 1.75),
  Medium: beltMetrics(10, 12, 5.5, 1.5),
  Small: beltMetrics(9, 11, 3.5, 1),
};
export type SetBookBeltSize = ReturnType<typeof beltMetrics>;
