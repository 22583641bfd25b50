import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { isIos } from '#/bridges/platform';

/** Every screen lies over the one below, which stays in place. */
export const DefaultNavigatorScreenOptions: StackNavigationOptions = {
  ...TransitionPresets.SlideFromRightIOS,
  animation: 'slide_from_right',
  // Keeps the card as high as the window. A browser would let it grow with its content.
  cardStyle: { flex: 1 },
  gestureEnabled: isIos(),
  headerShown: false,
  presentation: 'transparentModal',
};

export const ScreenOptionModal: StackNavigationOptions = {
  ...TransitionPresets.ModalSlideFromBottomIOS,
  animation: 'slide_from_bottom',
  gestureDirection: 'vertical',
  gestureEnabled: true,
};

export const ScreenOptionModalGestureDisabled: StackNavigationOptions = {
  ...ScreenOptionModal,
  gestureEnabled: false,
};

/** For sheets, which animate themselves: the card appears and disappears at once, and the screen below shows through. */
export const ScreenOptionFadeInOut: StackNavigationOptions = {
  animation: 'none',
  cardStyle: { backgroundColor: 'transparent' },
  cardStyleInterpolator: () => ({ cardStyle: { opacity: 1 } }),
  gestureDirection: 'vertical',
  gestureEnabled: false,
};
