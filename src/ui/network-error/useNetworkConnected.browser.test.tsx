/*
 * Renders the hook in a component without output and calls its check while the host is offline.
 * Spies replace the toast and dialog handlers, so the test can count the warnings after checks
 * with no flags, with both, and with the dialog's alone.
 */
import { useEffect } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { host } from '#host';
import { render } from '#host/testing/render';
import { useNetworkConnected } from './useNetworkConnected';

beforeEach(() => {
  host.reset();
  vi.restoreAllMocks();
});

test('a network check warns only if asked to, by a toast rather than a dialog', async () => {
  const showToast = vi.spyOn(ToastHandler, 'showToast').mockImplementation(() => {});
  const showModal = vi.spyOn(ModalHandler, 'showModal').mockImplementation(() => {});
  let network!: ReturnType<typeof useNetworkConnected>;
  function Probe() {
    const state = useNetworkConnected();
    // Without a dependency list this runs after every render, so `network` holds the latest state.
    useEffect(() => void (network = state));
    return null;
  }
  render(<Probe />);
  host.online(false);
  expect(await network.retryNetworkCheck()).toBe(false);
  expect([showToast.mock.calls.length, showModal.mock.calls.length]).toEqual([0, 0]);
  await network.retryNetworkCheck({ showDisconnectedModal: true, showDisconnectedToast: true });
  await network.retryNetworkCheck({ showDisconnectedModal: true });
  // The call with both flags adds just the toast and the next one just the dialog, hence one of
  // each.
  expect([showToast.mock.calls.length, showModal.mock.calls]).toEqual([1, [['Offline']]]);
  // Polled, because a new state reaches `network` only after another render and its effect.
  await expect.poll(() => network.isNetworkConnected).toBe(false);
});
