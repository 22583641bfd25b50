import { afterAll, expect, test } from 'vitest';
import { buildForPhone } from './build.mjs';
import { store } from './store';
import { type Device, tour } from './tour';

/**
 * Runs the phones' bundles with the toolkit's own renderer, since browsers accept things that phones refuse, and lay out
 * and stack views in other ways. Each device has a test file of its own, so that they run side by side. `npm run screens`
 * covers the other window sizes.
 */
export function testScreens(device: Device): void {
  afterAll(() => store.close());

  // The first run compiles everything, hence the long timeout.
  test(`on an ${device.os} ${device.window} every text can be seen and every button pressed`, { timeout: 1_800_000 }, async () => {
    const build = await buildForPhone(device.os);
    const faults: string[] = [];
    for await (const stop of tour(device, build)) faults.push(...stop.faults.map(fault => `${stop.name}: ${fault}`));
    expect(faults, faults.join('\n')).toEqual([]);
  });
}
