import { existsSync, readFileSync } from 'node:fs';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { EXAMPLE_BOOKS } from '../../store-server/catalogue/example-books';
import { openStore } from '../../store-server/testing';
import type { Os } from '../phone/device';
import { buildForPhone } from './build.mjs';
import type { ModuleKind } from './phone';
import { nativePackages } from './signatures';

/** Runs the bundle with the toolkit's own renderer, since browsers accept things that phones refuse. */

const store = await openStore();
afterAll(() => store.close());

// Sends the stand-in phone's requests to the store, with the cookie of their context.
const cookies = new Map<string, string>();
const { fetch: ownFetch } = globalThis;
globalThis.fetch = async (address, init) => {
  const url = new URL(String(address), store.origin);
  const context = url.pathname.split('/')[2] ?? '';
  const headers = new Headers(init?.headers);
  headers.set('cookie', cookies.get(context) ?? '');
  const answer = await ownFetch(url, { ...init, headers });
  cookies.set(context, answer.headers.get('set-cookie')?.split(';')[0] ?? cookies.get(context) ?? '');
  return answer;
};
const { host } = await import('#host');
const { startPhone } = await import('./phone');

const platforms: Os[] = ['android', 'ios'];
const builds = new Map<Os, Awaited<ReturnType<typeof buildForPhone>>>();
beforeAll(async () => {
  // The first run compiles everything, hence the long timeout.
  for (const os of platforms) builds.set(os, await buildForPhone(os));
}, 900_000);

test.each<[Os, ModuleKind]>([
  ['android', 'old-style'],
  ['ios', 'generated'],
])('the bundle for %s opens its screens with %s modules, and calls nothing that a phone refuses', async (os, kind) => {
  host.reset();
  host.device({ os });
  await host.user('reader');
  const phone = startPhone(os, kind, builds.get(os)!);
  const openBook = (bookId: string) => host.emit('RNScreenManager', 'contentsHomeRequest', { bookId });
  const until = async (isReached: () => boolean) => {
    await vi.waitUntil(() => phone.faults.size > 0 || isReached(), { timeout: 60_000 });
    expect([...phone.faults]).toEqual([]);
  };
  const shows = (text: string) => until(() => phone.texts().includes(text));
  try {
    await shows('더보기');
    phone.openLink('quvo://Library/Shelf');
    await until(() => phone.all().some(({ name }) => name === 'RNLibraryView'));
    phone.openLink('quvo://Library/PurchasedBooks');
    await until(() => phone.commands.has(os === 'ios' ? 'viewAppear' : 'attach'));
    openBook(EXAMPLE_BOOKS.webtoon);
    await shows('함께 구매한 작품');
    phone.press('총 120화');
    await shows('등대지기 40화');
    openBook(EXAMPLE_BOOKS.eBook);
    await shows('11,200원');
    phone.press('소장');
    await until(() => phone.all().some(({ props }) => props.newSource?.uri.includes('/inapp/checkout')));
    phone.openLink('quvo://Settings');
    // The size of the voice files appears last, long after the screen's layout.
    await shows('83MB');
  } finally {
    phone.stop();
  }
});

test('the host contract lists every package with native code', () => {
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'));
  const isNative = (name: string) => existsSync(`node_modules/${name}/android`) && name !== 'react-native';
  expect(nativePackages()).toEqual(Object.keys(dependencies).filter(isNative));
});
