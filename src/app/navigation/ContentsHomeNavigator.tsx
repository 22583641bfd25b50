import { useNavigationState } from '@react-navigation/native';
import { useEffect } from 'react';
import { isIos } from '#/bridges/platform';
import { CONTENTS_HOME_ROUTES } from './book-routes';
import { guardScreen } from './NavigatorErrorBoundary';
import { drawRoutes, type ScreenProps, Stack } from './route-table';
import { DefaultNavigatorScreenOptions } from './screen-options';
import { useResetContentsHome } from './useResetContentsHome';

/** A closed stack stays mounted until it has slid away, since its page still shows the book's episodes. */
let mountedStacks = 0;

/** The stack of one book passes its key to its screens, so that two open books stay apart. */
export function ContentsHomeNavigator({ route, navigation }: ScreenProps<'ContentsHomeStack'>) {
  // A hook reads the state, since `route` stays the same object while screens open and close inside it.
  const isAtFirstScreen = useNavigationState(({ routes }) => !routes.find(({ key }) => key === route.key)?.state?.index);
  useEffect(() => {
    // The back gesture closes one screen of the stack. Only on the first screen may it close the whole stack.
    navigation.setOptions({ gestureEnabled: isIos() && isAtFirstScreen });
  }, [isAtFirstScreen, navigation]);

  const resetContentsHome = useResetContentsHome();
  useEffect(() => {
    mountedStacks += 1;
    return () => {
      mountedStacks -= 1;
      if (mountedStacks === 0) resetContentsHome();
    };
  }, [resetContentsHome]);

  return (
    <Stack.Navigator screenLayout={guardScreen} screenOptions={DefaultNavigatorScreenOptions}>
      {drawRoutes(CONTENTS_HOME_ROUTES, { activeKey: route.key })}
    </Stack.Navigator>
  );
}
