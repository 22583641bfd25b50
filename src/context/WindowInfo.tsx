import { createContext, type PropsWithChildren, useContext, useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { Sentry } from '#/analytics/Sentry';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useDebounceCallback } from '#/hooks/useDebounceCallback';
import { buildWindowInfo, type WindowInfo } from './screen-layout';

/** A rotation sends window events in bursts, and each one would render every screen. */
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
        // The host may leave out values that it doesn't know.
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

/** Returns the same object while the insets stay the same. */
export function useSafeAreaInsets() {
  const { top, bottom, left, right } = useWindowInfo().insets;
  return useMemo(() => ({ top, bottom, left, right }), [top, bottom, left, right]);
}

/** Updates the window's size and rotation when the host reports new ones. */
export function useWindowInfoEvent() {
  const { updateWindowInfo } = useWindowInfoDispatch();
  // Size and rotation are debounced separately, since they may arrive together.
  const updateSize = useDebounceCallback(updateWindowInfo, EVENT_PAUSE_MS);
  const updateRotation = useDebounceCallback(updateWindowInfo, EVENT_PAUSE_MS);

  // A layout effect listens before the launch screen disappears, so that no rotation is missed.
  useLayoutEffect(() => {
    const subscriptions = [
      ScreenBridge.registerScreenSizeEventListener(updateSize),
      ScreenBridge.registerDeviceRotationEventListener(deviceRotation => updateRotation({ deviceRotation })),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, [updateSize, updateRotation]);
}
