import { existsSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { nativePackages } from './signatures';

test('the host contract lists every package with native code', () => {
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'));
  const isNative = (name: string) => existsSync(`node_modules/${name}/android`) && name !== 'react-native';
  expect(nativePackages()).toEqual(Object.keys(dependencies).filter(isNative));
});
