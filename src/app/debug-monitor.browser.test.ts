import { expect, test } from 'vitest';
import { host } from '#host';

test('the monitor shows the build and the device', async () => {
  host.device({ channel: 'one', appId: 'com.quvo.books.dev' });
  host.answer('RNConstants', 'getDeviceNick', () => Promise.resolve('내 폰'));
  await import('./debug-monitor');
  await expect
    .poll(() => host.vendors('reactotron').map(({ method }) => method))
    .toEqual(['configure', 'useReactNative', 'connect', 'clear']);
  expect(host.vendors('reactotron')[0]!.args).toEqual([{ name: '쿠보 완전판 (D) 내 폰' }]);
  host.reset();
});
