import { type ComponentType, use } from 'react';
import { openAfter } from '#/context/navigate';

type Screens = typeof import('./screens');

let screens: Screens | undefined;
let loading: Promise<void> | undefined;

/** Ends when the code of every screen is there. */
export function loadScreens(): Promise<void> {
  loading ??= import('./screens').then(
    loaded => {
      screens = loaded;
      openAfter(undefined);
    },
    (error: unknown) => {
      loading = undefined;
      throw error;
    },
  );
  return loading;
}

openAfter(loadScreens);

/** A screen of ./screens, whose code may still be on its way when the tables are built. */
export function later<Name extends keyof Screens>(name: Name): Screens[Name] {
  function Later(props: object) {
    // Whatever opens a screen has waited for its code: this is for who gets here in another way.
    if (!screens) use(loadScreens());
    const Screen = screens![name] as ComponentType<object>;
    return <Screen {...props} />;
  }
  return Later as Screens[Name];
}
