import '../fonts.css';
import { type PropsWithChildren, type ReactNode, useLayoutEffect } from 'react';
import { View } from 'react-native';
import { afterEach } from 'vitest';
import type { WindowInfo } from '#/context/screen-layout';
import { useWindowInfoDispatch } from '#/context/WindowInfo';
import { queryClient } from '#/store/query-client';
import { notePress } from '#/ui/primitives/repeated-press';
import { AppContexts } from '../AppContexts';
import { openWindow } from './open-window';

let opened: ReturnType<typeof openWindow> | undefined;

function WindowOf({ info, children }: PropsWithChildren<{ info: Partial<WindowInfo> }>) {
  const { updateWindowInfo } = useWindowInfoDispatch();
  useLayoutEffect(() => updateWindowInfo(info), [info, updateWindowInfo]);
  return children;
}

/** Renders an element over the whole window until the test ends. `windowInfo` overrides the window's size or insets. */
export function render(element: ReactNode, windowInfo: Partial<WindowInfo> = {}): void {
  // The last press is cleared, so that a press on the new element doesn't count as repeated.
  notePress({ time: 0, x: -Infinity, y: 0 }, {});
  const { draw } = (opened ??= openWindow());
  draw(
    <AppContexts>
      <WindowOf info={windowInfo}>
        <View style={{ flex: 1 }}>{element}</View>
      </WindowOf>
    </AppContexts>,
  );
}

// The font loads before the first test, so that words are as wide as on the phone.
await document.fonts.load('500 12px "Segoe UI"', '가');

afterEach(() => {
  opened?.close();
  opened = undefined;
  queryClient.clear();
});
