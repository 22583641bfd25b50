import { createStackNavigator } from '@react-navigation/stack';
import { RouteName } from '#/base/route-names';
import { EMPTY_SCREENS } from './empty-screens';
import { DefaultNavigatorScreenOptions } from './screen-options';

const Stack = createStackNavigator<Record<string, object | undefined>>();

/** The comments of a serial title. */
export const CommentsNavigator = () => (
  <Stack.Navigator screenOptions={DefaultNavigatorScreenOptions}>
    <Stack.Screen name={RouteName.SerialBookComments} component={EMPTY_SCREENS.SerialBookComments} />
    <Stack.Screen name={RouteName.SerialEpisodeComments} component={EMPTY_SCREENS.SerialEpisodeComments} />
    <Stack.Screen name={RouteName.CommentReplies} component={EMPTY_SCREENS.CommentReplies} />
  </Stack.Navigator>
);
