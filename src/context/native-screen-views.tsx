/*
 * Keeps a registry of the host's native views by route name and tells the host which one is in
 * front. Screens add and remove their views through the dispatch context, and the function from
 * useNativeScreenView looks a route up and sends the commands. Registry and dispatch are separate
 * contexts, so a component that only registers a view isn't drawn again when the registry changes.
 */
import { createContext, type PropsWithChildren, useCallback, useContext, useEffect, useMemo, useRef, useState } from 'react';
import { findNodeHandle, type HostInstance, UIManager } from 'react-native';
import type { HostViews } from '#/bridges/host-contract';
import { isAndroid } from '#/bridges/platform';
import { ScreenBridge } from '#/bridges/ScreenBridge';

type Command = keyof HostViews['RNLibraryView']['commands'];

/** A mounted native view of the host, registered under its route's name. */
export interface NativeScreenView {
  view: HostInstance | null;
  nativeTag: number;
  Commands: Record<Command, number | string>;
}

type Registry = Partial<Record<string, NativeScreenView>>;

const Views = createContext<Registry>({});
const Dispatch = createContext({ updateRefs: (_views: Registry) => {} });

const useScreenViewManagerState = () => useContext(Views);
export const useScreenViewManagerDispatch = () => useContext(Dispatch);

export function ScreenViewManagerProvider({ children }: PropsWithChildren) {
  const [views, setViews] = useState<Registry>({});
  // Changes are merged by name, so several screens can register independently. Passing undefined
  // for a name clears that view. The empty dependency list keeps updateRefs stable for effects
  // that depend on it.
  const dispatch = useMemo(() => ({ updateRefs: (changed: Registry) => setViews(current => ({ ...current, ...changed })) }), []);
  return (
    <Dispatch.Provider value={dispatch}>
      <Views.Provider value={views}>{children}</Views.Provider>
    </Dispatch.Provider>
  );
}

function dispatchViewCommand(entry: NativeScreenView, command: Command, args: unknown[] = []) {
  const handle = findNodeHandle(entry.view as Parameters<typeof findNodeHandle>[0]);
  // There is no handle while the view isn't mounted, and the command is then dropped.
  if (handle === null) return;
  if (isAndroid()) {
    // Android gets the command as text, with the registered tag ahead of the other arguments:
    // attach for tag 7 sends [7]. iOS gets the command as registered and no tag.
    UIManager.dispatchViewManagerCommand(handle, String(entry.Commands[command]), [entry.nativeTag, ...args]);
  } else {
    UIManager.dispatchViewManagerCommand(handle, entry.Commands[command], args);
  }
}

/** Returns a function that tells the host which of its views, if any, is in front on a route. */
export function useNativeScreenView() {
  const views = useScreenViewManagerState();
  // The ref lets the returned function keep one identity and still see the views registered last.
  const latest = useRef(views);
  useEffect(() => {
    latest.current = views;
  }, [views]);

  return useCallback((routeName: string) => {
    const registry = latest.current;
    const inFront = registry[routeName];
    if (!inFront) {
      ScreenBridge.resignNativeScreen();
    } else if (isAndroid()) {
      dispatchViewCommand(inFront, 'attach');
    } else {
      // The commands go out after the current call has finished. They use the registry read above,
      // so a view registered in between isn't told to disappear.
      setTimeout(() => {
        dispatchViewCommand(inFront, 'viewAppear');
        for (const other of Object.values(registry)) {
          if (other?.view && other !== inFront) dispatchViewCommand(other, 'viewDisappear');
        }
      }, 0);
    }
  }, []);
}
