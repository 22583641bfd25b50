import { COMMENTS_ROUTES } from './book-routes';
import { drawRoutes, Stack } from './route-table';
import { DefaultNavigatorScreenOptions } from './screen-options';

export const CommentsNavigator = () => (
  <Stack.Navigator screenOptions={DefaultNavigatorScreenOptions}>{drawRoutes(COMMENTS_ROUTES)}</Stack.Navigator>
);
