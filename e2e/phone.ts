import { expect, type Page } from '@playwright/test';
import type { host } from '../host/host';

export type Host = typeof host;

/** Starts the app on a phone of its own: no frame, no panel. */
export async function openApp(page: Page, parameters: Record<string, string> = {}) {
  await page.goto(`/?${new URLSearchParams({ app: 'bare', ...parameters })}`);
  await expect
    .poll(() => nativeCalls(page, 'RNScreenManager', 'hideLaunchScreen'), { timeout: 20_000 })
    .toHaveLength(1);
}

/** The arguments of each call of a native method so far; none while the page still loads. */
export const nativeCalls = (page: Page, module: string, method: string) =>
  page.evaluate(
    ([module, method]) =>
      (window.host as Host | undefined)?.calls(module).flatMap(call => (call.method === method ? [call.args] : [])) ?? [],
    [module, method] as const,
  );

/** Steers the phone before the app's first line runs. */
export const steerBeforeStart = (page: Page, steer: (host: Host) => void) =>
  page.addInitScript(`{
    let host;
    Object.defineProperty(window, 'host', {
      configurable: true,
      get: () => host,
      set: value => { host = value; (${steer})(value); },
    });
  }`);
