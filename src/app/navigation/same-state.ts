import type { NavigationState, PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;

/** Compares states by their routes, since the container may report the same state twice, as two objects. */
export function isSameState(state?: State, other?: State): boolean {
  if (!state || !other || state === other) return state === other;
  return (
    state.index === other.index &&
    state.routes.length === other.routes.length &&
    state.routes.every((route, at) => {
      const { key, params, state: nested } = other.routes[at]!;
      return route.key === key && route.params === params && isSameState(route.state, nested);
    })
  );
}
