import type { RouteProp } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationProp } from '@react-navigation/stack';
import { useEffect } from 'react';
import type { RouteName } from '#/base/route-names';
import { isIos } from '#/bridges/platform';
import { CONTENTS_HOME_ROUTES } from './book-routes';
import { DefaultNavigatorScreenOptions } from './screen-options';

type Params = Record<string, object | undefined>;

interface ContentsHomeNavigatorProps {
  route: RouteProp<Params, typeof RouteName.ContentsHomeStack>;
  navigation: StackNavigationProp<Params>;
}

const Stack = createStackNavigator<Params>();

/** One book's pages. Each instance tells its pages its key, so that two open books stay apart. */
export function ContentsHomeNavigator({ route, navigation }: ContentsHomeNavigatorProps) {
  useEffect(() => {
    // Inside the stack the gesture belongs to its own screens; only its first one may close the whole stack.
    const own = navigation.getState().routes.find(({ key }) => key === route.key);
    navigation.setOptions({ gestureEnabled: isIos() && !own?.state?.index });
  }, [navigation, route]);

  return (
    <Stack.Navigator screenOptions={DefaultNavigatorScreenOptions}>
      {CONTENTS_HOME_ROUTES.map(({ name, component, options }) => (
        <Stack.Screen key={name} name={name} component={component} options={options} initialParams={{ activeKey: route.key }} />
      ))}
    </Stack.Navigator>
  );
}
