/**
 * An answer can come late: somebody else is signed in by then, another screen is in front, or the screen shows something
 * else. What follows a wait (a write, a toast, a sheet, a screen) asks the guard for each of these that would be wrong.
 * All are taken before the wait and asked after it:
 *
 *     const isSameUser = followUser();
 *     await removeBooks(ids);
 *     if (isSameUser()) ToastHandler.showToast(…);
 */
import { NavigationContainerRefContext } from '@react-navigation/native';
import { useContext } from 'react';
import { AccountBridge } from '#/bridges/AccountBridge';

/** Whether it is this user who is signed in: not the one that a screen still shows. */
export const isSignedInAs = (userIdx: number | undefined): boolean => AccountBridge.userIdx === (userIdx ?? null);

/** Guards what belongs to a user. */
export const followUser = AccountBridge.followUser;

/** Guards what opens over the screen in front: the user may have gone on to another one. */
export function useFollowScreen() {
  const container = useContext(NavigationContainerRefContext);
  return (): (() => boolean) => {
    const screen = container?.getCurrentRoute()?.key;
    return () => screen === container?.getCurrentRoute()?.key;
  };
}

/** Guards what belongs to the book, the list or the choice that is shown: whoever turns to another one ends the visit. */
export class Visit {
  #current = {};

  end = (): void => {
    this.#current = {};
  };

  follow = (): (() => boolean) => {
    const visit = this.#current;
    return () => visit === this.#current;
  };
}
