import type { ReactNode } from 'react';
import type Animated from 'react-native-reanimated';
import type { AnimatedRef, useAnimatedScrollHandler } from 'react-native-reanimated';

type ScrollHandler = ReturnType<typeof useAnimatedScrollHandler>;

export interface PageListsProps {
  activeKey?: string;
  NavigationBarComponent: ReactNode;
  HeaderComponent: ReactNode;
  FixedAnchorTab?: ReactNode;
  /** All content below the header. */
  children: ReactNode;
  /** Banner that positions itself over the sections and scrolls with them. */
  ContinueOnViewerComponent?: ReactNode;
  ButtonComponent: ReactNode;
  /** Whether the page has a purchase bar, even if that hasn't appeared yet. */
  hasPurchaseBar: boolean;
  scrollEnabled?: boolean;
  scrollViewMinHeight?: number;
  /** The list that contains the sections. */
  scrollViewRef: AnimatedRef<Animated.ScrollView>;
  /** Scroll handler of the list that contains the header. */
  onScroll: ScrollHandler;
  /** Scroll handler of the sections' list in the layout with two columns. */
  onScrollTablet: ScrollHandler;
}
