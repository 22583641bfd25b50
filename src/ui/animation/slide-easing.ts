import { Easing } from 'react-native-reanimated';

/** Of whatever slides to its place: pages, carousels, toasts. */
export const SLIDE_EASING = Easing.bezier(0.3, 0.3, 0, 1);
