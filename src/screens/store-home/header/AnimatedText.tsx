/*
 * Makes the app's own text component accept Reanimated's animated styles.
 */
import Animated from 'react-native-reanimated';
import { Text } from '#/ui/primitives/Text';

export const AnimatedText = Animated.createAnimatedComponent(Text);
