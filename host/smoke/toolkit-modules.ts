import { localAddress } from '../network';
import type { Os } from '../phone/device';

/** Native modules that the toolkit and packages need. All other methods resolve to `null`. */

export type Callback = (...answer: any[]) => void;
export type Methods = Record<string, unknown>;

const WINDOW = { width: 390, height: 844, scale: 3, fontScale: 1, densityDpi: 480 };
const DIMENSIONS = { window: WINDOW, screen: WINDOW, windowPhysicalPixels: WINDOW, screenPhysicalPixels: WINDOW };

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

interface Request {
  method: string;
  url: string;
  headers: Record<string, string>;
  data: { string?: string };
  responseType: string;
}

/** Sends requests to the stand-in store. The two platforms take them in different forms. */
function createNetwork(os: Os, raise: (event: string, payload: unknown) => void): Methods {
  async function send(id: number, { method, url, headers, data, responseType }: Request) {
    try {
      const answer = await fetch(localAddress(url), { method, headers, body: data.string });
      const content = Buffer.from(await answer.arrayBuffer()).toString(responseType === 'base64' ? 'base64' : 'utf8');
      raise('didReceiveNetworkResponse', [id, answer.status, Object.fromEntries(answer.headers), url]);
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
        void send(id, { method, url, headers: Object.fromEntries(headers), data, responseType }),
    };
  }
  return {
    sendRequest(request: Request, tellId: Callback) {
      last += 1;
      tellId(last);
      void send(last, request);
    },
  };
}

export const toolkitModules = (os: Os, raise: (event: string, payload: unknown) => void): Record<string, Methods> => ({
  AppState: constants({ initialAppState: 'active' }),
  DeviceInfo: constants({ Dimensions: DIMENSIONS }),
  NativeMicrotasksCxx: { queueMicrotask },
  NativeReactNativeFeatureFlagsCxx: new Proxy<Methods>({}, { has: () => true, get: () => () => false }),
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
  SettingsManager: constants({ settings: {} }),
  SourceCode: constants({ scriptURL: os === 'ios' ? 'file:///main.jsbundle' : 'assets://main.jsbundle' }),
});

/** Whether the toolkit and packages work as well or better without the module. */
export const isAbsent = (name: string): boolean =>
  /^(BlobModule|NativePerformance|PlatformLocalStorage|ReactDevTools|RNC_AsyncSQLite)/.test(name);
