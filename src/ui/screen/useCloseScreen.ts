import { NavigationRouteContext, StackActions, useNavigation } from '@react-navigation/native';
import { use } from 'react';
import { handOverScreen } from '#/store/late-answers';

/**
 * Returns a function that closes only the caller's screen: a late call must not close the screen that has opened over
 * it or the one below. Outside a screen, such as in the action sheet, the function does nothing.
 */
export function useCloseScreen() {
  const navigation = useNavigation();
  const key = use(NavigationRouteContext)?.key;
  const close = (): void => {
    const state = navigation.getState();
    if (!navigation.canGoBack() || !state?.routes.some(route => route.key === key)) return;
    if (state.type === 'stack' && state.routes[0]?.key !== key) {
      navigation.dispatch({ ...StackActions.pop(), source: key, target: state.key });
    } else if (navigation.isFocused()) navigation.goBack();
  };
  return () => handOverScreen(close);
}
