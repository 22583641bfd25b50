/*
 * Mounts `AppProvider` on a simulated host and checks which events change the context value:
 * stored choices, the splash screen, and app state changes that the host confirms.
 */
import { beforeEach, expect, test } from 'vitest';
import { createQueryClient } from '#/store/query-client';
import { Storage } from '#/store/Storage';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { runHook } from '#host/testing/run-hook';
import { AppProvider, useApp, useAppDispatch } from './AppContext';

beforeEach(() => host.reset());

const settle = (ms = 80) => pause(ms);

test("the stored full-edition mode overrides the app store's default, and each change is stored", async () => {
  await Storage.setItem('ZELKAN_STATE', true);
  const view = await runHook(createQueryClient(), () => ({ ...useApp(), ...useAppDispatch() }), undefined, AppProvider);
  await expect.poll(() => view.current.isZelkan).toBe(true);
  view.current.updateIsZelkan(false);
  await expect.poll(() => view.current.isZelkan).toBe(false);
  expect(await Storage.getItem('ZELKAN_STATE')).toBe(false);
});

test('renders again when the splash screen disappears or the app state changes, but not for equal features', async () => {
  const view = await runHook(createQueryClient(), () => ({ ...useApp(), ...useAppDispatch() }), undefined, AppProvider);
  await settle();
  const drawings = view.drawings.length;
  // A new object with the same fields, so only a comparison by content avoids another render.
  view.current.updateFeature({ ...view.current.feature });
  await settle();
  expect(view.drawings).toHaveLength(drawings);

  host.emit('RNScreenManager', 'splashScreenVisibleChanged', true);
  await expect.poll(() => view.current.isSplashHidden).toBe(true);

  host.device({ os: 'android' });
  // The answer is set before the event, because the provider asks the host when the event arrives.
  host.answer('RNScreenManager', 'isInForeground', true);
  host.background();
  await settle();
  // On Android, "background" is ignored while the host says that the app is in the foreground. The
  // second round answers false, so the same event then takes effect.
  expect(view.current.state).toBe('active');
  host.foreground();
  host.answer('RNScreenManager', 'isInForeground', false);
  host.background();
  await expect.poll(() => view.current.state).toBe('background');
});
