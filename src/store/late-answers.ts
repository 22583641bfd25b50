/**
 * An answer can come late: somebody else is signed in by then, another screen is in front, or the screen shows something
 * else. What follows a wait (a write, a toast, a sheet, a screen) asks the guard for each of these that would be wrong.
 * All are taken before the wait, at the press, and asked after it:
 *
 *     const isSameUser = followUser();
 *     await removeBooks(ids);
 *     if (isSameUser()) ToastHandler.showToast(…);
 *
 * `navigation.isFocused()` is none of them: it tells a press that the screen it is made on is covered already.
 */
import { createNavigationContainerRef } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AccountBridge } from '#/bridges/AccountBridge';

/** Whether it is this user who is signed in: not the one that a screen still shows. */
export const isSignedInAs = (userIdx: number | undefined): boolean => AccountBridge.userIdx === (userIdx ?? null);

/** Guards what belongs to a user. */
export const followUser = AccountBridge.followUser;

/** All screens of the app. */
export const appNavigation = createNavigationContainerRef<Record<string, object | undefined>>();

/** Screens that have closed themselves, with the one under each. */
const successors = new Map<string, string>();

function getFrontScreen(): string | undefined {
  const screen = appNavigation.current?.getCurrentRoute()?.key;
  // A tab that closes itself stays, and is there again when the user comes back to it.
  if (screen) successors.delete(screen);
  return screen;
}

/** For a screen that closes itself, as sheets and pages do: what is waited for on it is waited for on the one under it. */
export function handOverScreen(close: () => void): void {
  const closed = getFrontScreen();
  close();
  const next = getFrontScreen();
  if (closed && next && closed !== next) successors.set(closed, next);
}

/** Guards what opens over the screen in front: the user may have gone on to another one. Dialogs are no screens. */
export function followScreen(): () => boolean {
  let screen = getFrontScreen();
  return () => {
    const front = getFrontScreen();
    while (screen && successors.has(screen)) screen = successors.get(screen);
    // What a link asks for as the app starts is older than the first screen.
    return screen === undefined || screen === front;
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

  /** For a question that each new one replaces. */
  begin = (): (() => boolean) => {
    this.end();
    return this.follow();
  };
}

/** A component's own visit, which ends with it. */
export function useVisit(): Visit {
  const [visit] = useState(() => new Visit());
  useEffect(() => visit.end, [visit]);
  return visit;
}
