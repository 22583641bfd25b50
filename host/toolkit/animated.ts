/*
 * Extends the web `Animated` with animated versions of the toolkit's own components, which replace
 * any of the same name.
 */
import { Animated as WebAnimated } from 'react-native-web';
import { Image } from './image';
import { ScrollView } from './scroll-view';
import { Text } from './text';

const make = WebAnimated.createAnimatedComponent;

export const Animated = { ...WebAnimated, Image: make(Image), ScrollView: make(ScrollView), Text: make(Text) };
