/*
 * Feeds the pan's callbacks with the numbers that each platform reports and expects the same
 * travel from both. The mocked `usePanGesture` returns its config, so the test can call the
 * callbacks directly, without a real gesture.
 */
import { expect, test, vi } from 'vitest';
import { queryClient } from '#/store/query-client';
import { runHook } from '#host/testing/run-hook';
import { useSidewaysPan } from './useSidewaysPan';

vi.mock('react-native-gesture-handler', () => ({ usePanGesture: (config: object) => config }));

type Callbacks = Record<'onBegin' | 'onActivate' | 'onUpdate' | 'onDeactivate', (event: object) => void>;

/** Android starts to count where the pan starts, iOS one move earlier than it reports the start. */
test.each([
  ['android', [0, -10, -25]],
  ['ios', [-10, -20, -35]],
])('a pan on %s travels as far as the finger', async (_, [first, second, last]) => {
  const travels = vi.fn();
  const options = { enabled: true, activeOffsetX: [-7, 7], onStart: vi.fn(), onMove: travels, onEnd: travels };
  const hook = await runHook(queryClient, () => useSidewaysPan(options as unknown as Parameters<typeof useSidewaysPan>[0]));
  const pan = hook.current as unknown as Callbacks;
  pan.onBegin({ absoluteX: 300, absoluteY: 100 });
  pan.onActivate({ absoluteX: 280, translationX: first });
  pan.onUpdate({ absoluteX: 270, translationX: second });
  pan.onDeactivate({ absoluteX: 255, translationX: last, canceled: false });
  // On Android the head is 280 - 0 - 300 = -20, so translations of -10 and -25 give -30 and -45.
  // On iOS it is 280 + 10 - 300 = -10, and -20 and -35 give the same.
  expect(travels.mock.calls).toEqual([[-30], [-45]]);
});
