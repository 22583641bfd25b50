import { existsSync, readFileSync } from 'node:fs';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Os } from '../phone/device';
import { type Build, buildForPhone } from './build.mjs';
import { nativePackages } from './signatures';
import { store } from './store';
import { type Device, tour } from './tour';

/**
 * Runs the phones' bundles with the toolkit's own renderer, since browsers accept things that phones refuse, and lay out
 * and stack views in other ways.
 */

const systems: Os[] = ['android', 'ios'];
const builds = new Map<Os, Build>();
beforeAll(async () => {
  // The first run compiles everything, hence the long timeout.
  for (const os of systems) builds.set(os, await buildForPhone(os));
}, 900_000);
afterAll(() => store.close());

/** `npm run screens` covers the other window sizes. */
const devices: [Os, Device['window']][] = [
  ['android', 'phone'],
  ['ios', 'tablet'],
];

test.each(devices)('on an %s %s every text can be seen and every button pressed', { timeout: 900_000 }, async (os, window) => {
  const faults: string[] = [];
  for await (const stop of tour({ os, window }, builds.get(os)!)) faults.push(...stop.faults.map(fault => `${stop.name}: ${fault}`));
  expect(faults, faults.join('\n')).toEqual([]);
});

test('the host contract lists every package with native code', () => {
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'));
  const isNative = (name: string) => existsSync(`node_modules/${name}/android`) && name !== 'react-native';
  expect(nativePackages()).toEqual(Object.keys(dependencies).filter(isNative));
});
