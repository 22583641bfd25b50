// A minimal app with the same libraries, for comparison: five empty tabs with gestures, animation and a query client.
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { useLayoutEffect } from 'react';
import { AppRegistry, NativeModules } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

const TABS = ['서재', '검색', '홈', '알림', 'MY'];
const Stack = createStackNavigator();
const Tab = createBottomTabNavigator();
/**
 * Made outside the components, so that renders share one cache instead of starting with an empty
 * one.
 */
const client = new QueryClient();

function Empty() {
  const x = useSharedValue(0);
  // The drag moves the view through the shared value, without a React render. `translationX`
  // counts from the start of each drag, so a second drag begins again at 0 rather than where the
  // view was left.
  const pan = Gesture.Pan().onUpdate(event => x.set(event.translationX));
  const follow = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));
  return (
    <GestureDetector gesture={pan}>
      <Animated.View style={[{ flex: 1 }, follow]} />
    </GestureDetector>
  );
}

const Tabs = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }}>
    {TABS.map(name => (
      <Tab.Screen key={name} name={name} component={Empty} />
    ))}
  </Tab.Navigator>
);

function BareApp() {
  // Runs once, after React has committed the first tree. Called earlier, it could uncover a screen
  // with nothing on it.
  useLayoutEffect(() => NativeModules.RNScreenManager.hideLaunchScreen(), []);
  return (
    <QueryClientProvider client={client}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Root" component={Tabs} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>
  );
}

// The native side starts the app by this name, so the two must agree.
AppRegistry.registerComponent('books', () => BareApp);
