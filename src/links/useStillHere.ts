import { NavigationContainerRefContext } from '@react-navigation/native';
import { useContext } from 'react';

/** Called before a wait; what it returns tells afterwards whether the user is still on the same screen, and wants another over it. */
export function useStillHere() {
  const container = useContext(NavigationContainerRefContext);
  return (): (() => boolean) => {
    const screen = container?.getCurrentRoute()?.key;
    return () => screen === container?.getCurrentRoute()?.key;
  };
}
