import { randomBytes } from 'node:crypto';
import { localAddress } from '../network';
import { device, type Os, windowInfo } from '../phone/device';
import type { Clock } from './clock';
import { loadPicture } from './pictures';
import { send } from './store';

/** Native modules that the toolkit and packages need. All other methods resolve to `null`. */

export type Callback = (...answer: any[]) => void;
export type Methods = Record<string, unknown>;

function dimensions() {
  const { width, height } = windowInfo();
  const window = { width, height, scale: 3, fontScale: 1, densityDpi: 480 };
  return { window, screen: window, windowPhysicalPixels: window, screenPhysicalPixels: window };
}

const constants = (values: object) => ({ getConstants: () => values });

/** Firebase checks which methods exist, so they are named. */
const silent = (...methods: string[]): Methods => Object.fromEntries(methods.map(method => [method, async () => null]));

function createStorage(): Methods {
  const kept = new Map<string, string>();
  return {
    multiGet(keys: string[], done: Callback) {
      done(
        null,
        keys.map(key => [key, kept.get(key) ?? null]),
      );
    },
    multiSet(pairs: [string, string][], done: Callback) {
      for (const [key, value] of pairs) kept.set(key, value);
      done(null);
    },
    multiRemove(keys: string[], done: Callback) {
      keys.forEach(key => kept.delete(key));
      done(null);
    },
  };
}

interface Animation {
  toValue?: number;
  frames?: number[];
  iterations?: number;
}

/** Jumps to the end of the toolkit's animations. Endless ones stay at their start. */
function createAnimations(clock: Clock): Methods {
  const running = new Map<number, (finished: boolean) => void>();
  return {
    startAnimatingNode(id: number, _node: number, { toValue, frames = [], iterations }: Animation, done: Callback) {
      const end = (finished: boolean) => running.delete(id) && done({ finished, value: toValue, offset: 0 });
      running.set(id, end);
      if (iterations !== -1) clock.after(end, frames.length * 16, true);
    },
    stopAnimation: (id: number) => running.get(id)?.(false),
  };
}

interface Request {
  method: string;
  url: string;
  headers: Record<string, string>;
  data: { string?: string };
  responseType: string;
}

/** Sends requests to the stand-in store. The two platforms take them in different forms. */
function createNetwork(os: Os, raise: (event: string, payload: unknown) => void): Methods {
  async function answer(id: number, { method, url, headers, data, responseType }: Request) {
    try {
      const response = await send(localAddress(url), { method, headers, body: data.string });
      const content = Buffer.from(await response.arrayBuffer()).toString(responseType === 'base64' ? 'base64' : 'utf8');
      raise('didReceiveNetworkResponse', [id, response.status, Object.fromEntries(response.headers), url]);
      raise('didReceiveNetworkData', [id, content]);
      raise('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      raise('didCompleteNetworkResponse', [id, String(error), false]);
    }
  }
  let last = 0;
  if (os === 'android') {
    return {
      sendRequest: (method: string, url: string, id: number, headers: [string, string][], data: Request['data'], responseType: string) =>
        void answer(id, { method, url, headers: Object.fromEntries(headers), data, responseType }),
    };
  }
  return {
    sendRequest(request: Request, tellId: Callback) {
      last += 1;
      tellId(last);
      void answer(last, request);
    },
  };
}

export const toolkitModules = (os: Os, clock: Clock, raise: (event: string, payload: unknown) => void): Record<string, Methods> => ({
  Appearance: { getColorScheme: () => device().theme },
  AppState: constants({ initialAppState: 'active' }),
  DeviceInfo: constants({ Dimensions: dimensions() }),
  ImageLoader: {
    async getSize(uri: string) {
      const picture = await loadPicture(uri);
      if (!picture) throw new Error(`No picture at ${uri}`);
      const { width, height } = picture;
      return os === 'ios' ? [width, height] : { width, height };
    },
  },
  NativeAnimatedModule: createAnimations(clock),
  NativeAnimatedTurboModule: createAnimations(clock),
  NativeMicrotasksCxx: { queueMicrotask },
  NativeReactNativeFeatureFlagsCxx: new Proxy<Methods>(
    {},
    { has: () => true, get: (_, flag) => () => flag === 'defaultTextToOverflowHidden' },
  ),
  Networking: createNetwork(os, raise),
  PlatformConstants: constants({
    Version: 35,
    osVersion: '18.5',
    interfaceIdiom: 'phone',
    reactNativeVersion: { major: 0, minor: 86, patch: 3 },
  }),
  RNCAsyncStorage: createStorage(),
  RNFBAnalyticsModule: silent(
    'getAppInstanceId',
    'getSessionId',
    'logEvent',
    'setSessionTimeoutDuration',
    'setUserId',
    'setUserProperties',
    'setUserProperty',
  ),
  RNFBAppModule: { NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }], FIREBASE_RAW_JSON: '{}' },
  RNFBCrashlyticsModule: silent('log', 'recordError', 'setAttribute', 'setUserId'),
  RNFBInstallationsModule: silent('getId'),
  RNFBMessagingModule: silent('getToken'),
  RNGetRandomValues: { getRandomBase64: (size: number) => randomBytes(size).toString('base64') },
  SettingsManager: constants({ settings: {} }),
  SourceCode: constants({ scriptURL: os === 'ios' ? 'file:///main.jsbundle' : 'assets://main.jsbundle' }),
});

/** Whether the toolkit and packages work as well or better without the module. */
export const isAbsent = (name: string): boolean =>
  /^(BlobModule|NativePerformance|PlatformLocalStorage|ReactDevTools|RNC_AsyncSQLite)/.test(name);
