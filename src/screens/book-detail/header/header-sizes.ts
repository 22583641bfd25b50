import { IMAGE_HEADER_HEIGHT_RATIO } from '#/ui/layout/sizes';

/** Names under which the header's pictures report the end of their loading. */
export const ImageType = {
  coverBackground: 'coverBackground',
  coverForeground: 'coverForeground',
  delegateBackground: 'delegateBackground',
  delegateForeground: 'delegateForeground',
  delegateOver: 'delegateOver',
} as const;
export type ImageType = (typeof ImageType)[keyof typeof ImageType];

/** The column width that the header is designed for. */
const HEADER_IMAGE_BASE_WIDTH = 375;
/** How far the page's body rises over the header picture at most. */
export const HEADER_IMAGE_INFO_TOP_HEIGHT = 20;

export const getHeaderHeight = (width: number) => width * IMAGE_HEADER_HEIGHT_RATIO;

export const getInfoOverlap = (width: number) =>
  Math.min(HEADER_IMAGE_INFO_TOP_HEIGHT, Math.floor((HEADER_IMAGE_INFO_TOP_HEIGHT * width) / HEADER_IMAGE_BASE_WIDTH));
