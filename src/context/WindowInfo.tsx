import { createContext, type PropsWithChildren, useContext, useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { Sentry } from '#/analytics/Sentry';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useDebounceCallback } from '#/hooks/useDebounceCallback';
import { buildWindowInfo, type WindowInfo } from './screen-layout';

/** A rotation sends its events in bursts; each redraws every screen. */
const EVENT_PAUSE_MS = 500;

const initialWindowInfo: WindowInfo = buildWindowInfo(ScreenBridge.getWindowInfo());

const WindowInfoContext = createContext(initialWindowInfo);
const WindowInfoDispatchContext = createContext({ updateWindowInfo: (_changes: Partial<WindowInfo>) => {} });

export const useWindowInfo = () => useContext(WindowInfoContext);
export const useWindowInfoDispatch = () => useContext(WindowInfoDispatchContext);

export function WindowInfoProvider({ children }: PropsWithChildren) {
  const [info, setInfo] = useState(initialWindowInfo);
  const [dispatch] = useState(() => ({
    updateWindowInfo: (changes: Partial<WindowInfo>) =>
      setInfo(current => {
        // The host may leave out what it doesn't know.
        const next = buildWindowInfo({
          ...current,
          ...changes,
          width: changes.width ?? current.width,
          height: changes.height ?? current.height,
          insets: { ...current.insets, ...changes.insets },
        });
        return JSON.stringify(next) === JSON.stringify(current) ? current : next;
      }),
  }));

  const { width, height } = info;
  useEffect(() => {
    if (width > 0 && height > 0) return;
    Sentry.error(new Error(`Invalid window size detected. (width: ${width}, height: ${height})`));
  }, [width, height]);

  return (
    <WindowInfoDispatchContext value={dispatch}>
      <WindowInfoContext value={info}>{children}</WindowInfoContext>
    </WindowInfoDispatchContext>
  );
}

/** Keeps its identity while the four numbers stay the same. */
export function useSafeAreaInsets() {
  const { top, bottom, left, right } = useWindowInfo().insets;
  return useMemo(() => ({ top, bottom, left, right }), [top, bottom, left, right]);
}

/** Feeds the host's size and rotation events into the window record. */
export function useWindowInfoEvent() {
  const { updateWindowInfo } = useWindowInfoDispatch();
  // One pause for each kind, so that a size and a rotation that arrive together both count.
  const updateSize = useDebounceCallback(updateWindowInfo, EVENT_PAUSE_MS);
  const updateRotation = useDebounceCallback(updateWindowInfo, EVENT_PAUSE_MS);

  // Before the launch screen goes: a phone that is turned right then would tell nobody.
  useLayoutEffect(() => {
    const subscriptions = [
      ScreenBridge.registerScreenSizeEventListener(updateSize),
      ScreenBridge.registerDeviceRotationEventListener(deviceRotation => updateRotation({ deviceRotation })),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, [updateSize, updateRotation]);
}
