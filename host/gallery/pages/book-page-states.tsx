/*
 * Shows what the book page displays while it has no content: its skeleton in two layouts, the
 * skeleton of the purchase button and the notice for a book not for sale. The two layouts use the
 * same component and differ only in whether FeatureFlagProvider surrounds it.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType, PropsWithChildren } from 'react';
import { View } from 'react-native';
import { FeatureFlagProvider } from '#/context/FeatureFlags';
import { ActionButtonSkeleton } from '#/screens/book-detail/placeholders/ActionButtonSkeleton';
import { ContentsHomeSkeleton } from '#/screens/book-detail/placeholders/ContentsHomeSkeleton';
import { NotForSaleBook } from '#/screens/book-detail/placeholders/NotForSaleBook';
import { Group } from '../parts';

export const title = 'Book page: placeholders';

/**
 * Created once, outside any component. Making it during a render would yield new component types
 * each time and remount the screens.
 */
const Stack = createStackNavigator();

/** Content as wide as the window. */
const Shown = ({ children, height }: PropsWithChildren<{ height: number }>) => (
  <View style={{ flexGrow: 1, height, marginHorizontal: -16, overflow: 'hidden' }}>{children}</View>
);

/**
 * Gives a placeholder a route and a navigator of its own. The containers stand side by side and
 * are never nested, so they do not affect each other.
 */
const Screen = ({ component }: { component: ComponentType }) => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="ContentsHome" component={component} />
    </Stack.Navigator>
  </NavigationContainer>
);

/**
 * Each full-page placeholder needs a fixed height, as Shown cuts off what goes beyond it.
 */
export const Page = () => (
  <>
    <Group title="Newer layout">
      <Shown height={1000}>
        <FeatureFlagProvider>
          <Screen component={ContentsHomeSkeleton} />
        </FeatureFlagProvider>
      </Shown>
    </Group>
    <Group title="Earlier layout">
      <Shown height={1300}>
        <Screen component={ContentsHomeSkeleton} />
      </Shown>
    </Group>
    <Group title="Purchase button">
      <ActionButtonSkeleton style={{ flexGrow: 1 }} />
    </Group>
    <Group title="Not for sale">
      <Shown height={844}>
        <Screen component={NotForSaleBook} />
      </Shown>
    </Group>
  </>
);
