import Reactotron from 'reactotron-react-native';
import { isDevBuild, isStagingBuild } from '#/addresses/build-environment';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';
import { isOneStore } from '#/bridges/platform';

/** Shows this device in the desktop monitor; only development bundles load this file. */
async function connect(): Promise<void> {
  const nickname = (await ConstantsBridge.getDeviceNick()) ?? '';
  const marks = [isOneStore() && '완전판', isStagingBuild() && '(S)', isDevBuild() && '(D)'].filter(mark => mark !== false);
  Object.assign(console, { tron: () => {} });
  Reactotron.configure({ name: ['쿠보', ...marks, nickname].join(' ') })
    .useReactNative({ networking: { ignoreUrls: /symbolicate/ } })
    .connect();
  Reactotron.clear?.();
}

// The app works without a monitor.
connect().catch(() => {});
