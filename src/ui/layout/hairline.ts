import { PixelRatio } from 'react-native';

/** Half a point, rounded to whole pixels of the screen. */
export const HAIRLINE = PixelRatio.roundToNearestPixel(0.5);
