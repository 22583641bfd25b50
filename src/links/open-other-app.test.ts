import { beforeEach, expect, test } from 'vitest';
import { host } from '#host';
import { openOtherApp } from './open-other-app';

beforeEach(() => {
  host.reset();
  host.answer('Linking', 'openURL', undefined);
});

const fallback = encodeURIComponent('https://card.example/?a=b%20c');

test.each([
  ['ispmobile://TID=1', ['ispmobile://TID=1']],
  ['intent://pay?id=1#a#Intent;package=card.app;scheme=card;end', ['card://pay?id=1#a']],
  ['intent:card://pay#Intent;package=card.app;end', ['card://pay']],
  ['intent:#Intent;scheme=card;end', ['card:']],
  ['intent://card.example/#Intent;scheme=https;end', ['https://card.example/']],
  [`intent://x#Intent;S.browser_fallback_url=${fallback};end`, ['https://card.example/?a=b%20c']],
  // The system would open this app, which only the store's pages may control.
  ['QUVO:TryPurchase?bookId=1', []],
  ['intent:quvoplaystore:/TryPurchase#Intent;end', []],
])('%s opens %s in place of a page', (link, opened) => {
  expect(openOtherApp(link)).toBe(true);
  expect(host.calls('Linking').map(({ args }) => args[0])).toEqual(opened);
});

test.each(['', 'https://card.example/', 'about:srcdoc', 'data:,x', 'quvo://Library', 'vorpa://x', 'intent://x#Intent;scheme=QUVO;end'])(
  '"%s" belongs to a page or this app',
  link => {
    expect(openOtherApp(link)).toBe(false);
    expect(host.calls('Linking')).toEqual([]);
  },
);

test('an intent link without an installed app opens its web page, or else the app in the app store', async () => {
  host.answer('Linking', 'openURL', async (url: string) => {
    if (url.startsWith('card:')) throw new Error('No Activity found to handle Intent');
  });
  for (const [settings, opened] of [
    [`package=card.app;S.browser_fallback_url=${fallback}`, 'https://card.example/?a=b%20c'],
    ['package=card.app', 'market://details?id=card.app'],
    ['S.browser_fallback_url=market://details?id=other.app', 'market://details?id=other.app'],
    [`package=card.app;S.browser_fallback_url=${encodeURIComponent('market://details?id=other.app')}`, 'market://details?id=other.app'],
    ['package=card.app;S.browser_fallback_url=onestore%3A%2F%2Fcard', 'market://details?id=card.app'],
  ]) {
    host.clear();
    openOtherApp(`intent://pay#Intent;scheme=card;${settings};end`);
    await expect.poll(() => host.calls('Linking').map(({ args }) => args[0])).toEqual(['card://pay', opened]);
  }
});
