/**
 * Guards for code that continues after a wait. By then another user may be signed in, another screen may be in front, or
 * the screen may show something else. Create a guard for each change that would make a later write, toast, sheet or
 * screen wrong: before the wait, at the press. Call it after the wait:
 *
 *     const isSameUser = followUser();
 *     await removeBooks(ids);
 *     if (isSameUser()) ToastHandler.showToast(…);
 *
 * `navigation.isFocused()` is no such guard: it tells a press handler whether its own screen is already covered.
 */
import { createNavigationContainerRef } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AccountBridge } from '#/bridges/AccountBridge';

/** Whether the given user is signed in. A screen may still show another user's data. */
export const isSignedInAs = (userIdx: number | undefined): boolean => AccountBridge.userIdx === (userIdx ?? null);

/** Returns a guard that tells whether the same user is still signed in. */
export const followUser = AccountBridge.followUser;

export const appNavigation = createNavigationContainerRef<Record<string, object | undefined>>();

/** Keys of screens that closed themselves, with the key of the screen below each. */
const successors = new Map<string, string>();

function getFrontScreen(): string | undefined {
  const screen = appNavigation.current?.getCurrentRoute()?.key;
  // A tab that closes itself stays mounted, and may be in front again later.
  if (screen) successors.delete(screen);
  return screen;
}

/** Calls `close` for a screen that closes itself, such as a sheet. Its guards then accept the screen below it. */
export function handOverScreen(close: () => void): void {
  const closed = getFrontScreen();
  close();
  const next = getFrontScreen();
  if (closed && next && closed !== next) successors.set(closed, next);
}

/** Returns a guard that tells whether the same screen is still in front. Dialogs are not screens. */
export function followScreen(): () => boolean {
  let screen = getFrontScreen();
  return () => {
    const front = getFrontScreen();
    while (screen && successors.has(screen)) screen = successors.get(screen);
    // A link that starts the app is handled before the first screen exists.
    return screen === undefined || screen === front;
  };
}

/** A visit to a book, list or choice, which ends when the user changes to another one. Its guards tell whether it still lasts. */
export class Visit {
  #current = {};

  end = (): void => {
    this.#current = {};
  };

  follow = (): (() => boolean) => {
    const visit = this.#current;
    return () => visit === this.#current;
  };

  /** Ends the visit and begins a new one, for requests that replace each other. */
  begin = (): (() => boolean) => {
    this.end();
    return this.follow();
  };
}

/** Returns a visit that ends when the component unmounts. */
export function useVisit(): Visit {
  const [visit] = useState(() => new Visit());
  useEffect(() => visit.end, [visit]);
  return visit;
}
