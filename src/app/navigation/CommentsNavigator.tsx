import { COMMENTS_ROUTES } from './book-routes';
import { guardScreen } from './NavigatorErrorBoundary';
import { drawRoutes, Stack } from './route-table';
import { DefaultNavigatorScreenOptions } from './screen-options';

export const CommentsNavigator = () => (
  <Stack.Navigator screenLayout={guardScreen} screenOptions={DefaultNavigatorScreenOptions}>
    {drawRoutes(COMMENTS_ROUTES)}
  </Stack.Navigator>
);
