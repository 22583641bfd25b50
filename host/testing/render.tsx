import '../fonts.css';
import { QueryClientProvider } from '@tanstack/react-query';
import { type PropsWithChildren, type ReactNode, useLayoutEffect } from 'react';
import { flushSync } from 'react-dom';
import { createRoot, type Root } from 'react-dom/client';
import { View } from 'react-native';
import { afterEach } from 'vitest';
import { AppProvider } from '#/context/AppContext';
import type { WindowInfo } from '#/context/screen-layout';
import { useWindowInfoDispatch, WindowInfoProvider } from '#/context/WindowInfo';
import { queryClient } from '#/store/query-client';

let root: Root | undefined;
let window_: HTMLElement | undefined;

function WindowOf({ info, children }: PropsWithChildren<{ info: Partial<WindowInfo> }>) {
  const { updateWindowInfo } = useWindowInfoDispatch();
  useLayoutEffect(() => updateWindowInfo(info), [info, updateWindowInfo]);
  return children;
}

/**
 * Draws an element in the whole window, with the app's contexts around it, until the test ends.
 * `windowInfo` is what the phone tells of its window where that matters: its width, its insets.
 */
export function render(element: ReactNode, windowInfo: Partial<WindowInfo> = {}): void {
  if (!window_) {
    window_ = document.body.appendChild(document.createElement('div'));
    window_.style.cssText = 'position: fixed; inset: 0; display: flex; flex-direction: column';
    root = createRoot(window_);
  }
  flushSync(() =>
    root?.render(
      <QueryClientProvider client={queryClient}>
        <WindowInfoProvider>
          <AppProvider>
            <WindowOf info={windowInfo}>
              <View style={{ flex: 1 }}>{element}</View>
            </WindowOf>
          </AppProvider>
        </WindowInfoProvider>
      </QueryClientProvider>,
    ),
  );
}

// Words as wide as on the phone, from the first test on.
await document.fonts.load('500 12px "Segoe UI"', '가');

afterEach(() => {
  root?.unmount();
  window_?.remove();
  root = window_ = undefined;
  queryClient.clear();
});
