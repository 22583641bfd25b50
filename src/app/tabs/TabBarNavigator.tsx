import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { TabBarRouteName } from '#/base/route-names';
import { EMPTY_SCREENS } from '../navigation/empty-screens';

interface RootParams {
  initialRouteName: TabBarRouteName;
  initialLibraryTabIndex?: number;
}

const Tab = createBottomTabNavigator();

export function TabBarNavigator() {
  const { initialRouteName } = useRoute<RouteProp<{ Root: RootParams }>>().params;
  return (
    <Tab.Navigator initialRouteName={initialRouteName} screenOptions={{ headerShown: false }}>
      {Object.values(TabBarRouteName).map(name => (
        <Tab.Screen key={name} name={name} component={EMPTY_SCREENS[name]} />
      ))}
    </Tab.Navigator>
  );
}
