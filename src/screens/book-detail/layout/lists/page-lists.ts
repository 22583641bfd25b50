import type { ReactNode } from 'react';
import type Animated from 'react-native-reanimated';
import type { AnimatedRef, useAnimatedScrollHandler } from 'react-native-reanimated';

type ScrollHandler = ReturnType<typeof useAnimatedScrollHandler>;

export interface PageListsProps {
  activeKey?: string;
  NavigationBarComponent: ReactNode;
  HeaderComponent: ReactNode;
  FixedAnchorTab?: ReactNode;
  /** All under the header. */
  children: ReactNode;
  /** Places itself over the sections and scrolls with them. */
  ContinueOnViewerComponent?: ReactNode;
  ButtonComponent: ReactNode;
  /** It may come later than the page. */
  hasPurchaseBar: boolean;
  scrollEnabled?: boolean;
  scrollViewMinHeight?: number;
  /** Of the list that holds the sections. */
  scrollViewRef: AnimatedRef<Animated.ScrollView>;
  /** Of the list that holds the header. */
  onScroll: ScrollHandler;
  /** Of the list of sections, where it is another. */
  onScrollTablet: ScrollHandler;
}
