import { PixelRatio } from 'react-native';

/** Width of a thin line: half a point, rounded to whole pixels. */
export const HAIRLINE = PixelRatio.roundToNearestPixel(0.5);
