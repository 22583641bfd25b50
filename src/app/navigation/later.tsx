import { type ComponentType, use } from 'react';
import { openAfter } from '#/context/navigate';

type Screens = typeof import('./screens');

let screens: Screens | undefined;
let loading: Promise<void> | undefined;

/**
 * Phones run a screen's code at its first use, which would delay the screen. It runs ahead here, one screen in each idle
 * period, since touches wait for a period to end.
 */
function runWhenIdle([name, ...others]: string[]): void {
  if (name === undefined) return;
  requestIdleCallback(() => {
    Reflect.get(screens!, name);
    runWhenIdle(others);
  });
}

/** Resolves when the code of all screens has loaded. */
export function loadScreens(): Promise<void> {
  loading ??= import('./screens').then(
    loaded => {
      screens = loaded;
      openAfter(undefined);
      runWhenIdle(Object.keys(loaded));
    },
    (error: unknown) => {
      loading = undefined;
      throw error;
    },
  );
  return loading;
}

openAfter(loadScreens);

/** Returns a screen of ./screens by name, even before its code has loaded. */
export function later<Name extends keyof Screens>(name: Name): Screens[Name] {
  function Later(props: object) {
    // `navigate`, `push` and links load the code first. A screen that opens in another way suspends here.
    if (!screens) use(loadScreens());
    const Screen = screens![name] as ComponentType<object>;
    return <Screen {...props} />;
  }
  return Later as Screens[Name];
}
