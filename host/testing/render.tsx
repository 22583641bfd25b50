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

/**
 * Draws an element in the whole window, with the app's contexts around it, until the test ends.
 * `windowInfo` is what the phone tells of its window where that matters: its width, its insets.
 */
export function render(element: ReactNode, windowInfo: Partial<WindowInfo> = {}): void {
  // What is drawn anew is no longer what the last press was meant for.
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

// Words as wide as on the phone, from the first test on.
await document.fonts.load('500 12px "Segoe UI"', '가');

afterEach(() => {
  opened?.close();
  opened = undefined;
  queryClient.clear();
});
