import { useNavigationState } from '@react-navigation/native';
import { useEffect } from 'react';
import { isIos } from '#/bridges/platform';
import { CONTENTS_HOME_ROUTES } from './book-routes';
import { guardScreen } from './NavigatorErrorBoundary';
import { drawRoutes, type ScreenProps, Stack } from './route-table';
import { DefaultNavigatorScreenOptions } from './screen-options';

/** One book's pages. Each instance tells its pages its key, so that two open books stay apart. */
export function ContentsHomeNavigator({ route, navigation }: ScreenProps<'ContentsHomeStack'>) {
  // `route` stays the same object while screens open and close inside it.
  const isAtFirstScreen = useNavigationState(({ routes }) => !routes.find(({ key }) => key === route.key)?.state?.index);
  useEffect(() => {
    // Inside the stack the gesture belongs to its own screens; only its first one may close the whole stack.
    navigation.setOptions({ gestureEnabled: isIos() && isAtFirstScreen });
  }, [isAtFirstScreen, navigation]);

  return (
    <Stack.Navigator screenLayout={guardScreen} screenOptions={DefaultNavigatorScreenOptions}>
      {drawRoutes(CONTENTS_HOME_ROUTES, { activeKey: route.key })}
    </Stack.Navigator>
  );
}
