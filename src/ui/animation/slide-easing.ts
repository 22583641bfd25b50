import { Easing } from 'react-native-reanimated';

/** Easing of pages, carousels and toasts that slide into place. */
export const SLIDE_EASING = Easing.bezier(0.3, 0.3, 0, 1);
