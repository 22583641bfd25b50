import { Crashlytics } from '#/analytics/Crashlytics';
import { within } from '#/base/timing';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';
import { isIos } from '#/bridges/platform';
import { initUserAgent } from '#/bridges/WebViewUserAgent';

/** Longest wait for the platform's user agent. After that, web views get the app's part alone. */
const PATIENCE_MS = 2000;

export function useInitializeUserAgent() {
  return initializeUserAgent;
}

/** Adds the app's name to the user agent of every web view, after the platform's part. Never throws. */
async function initializeUserAgent() {
  try {
    const device = isIos() ? 'iPhone' : 'Mobile';
    const app = `vadozizez/${ConstantsBridge.getBinaryVersion()} (${ConstantsBridge.getBuildVersion()}) ${device}`;
    try {
      const platform = await within(PATIENCE_MS, ConstantsBridge.getUserAgent(), 'User agent');
      initUserAgent(platform ? `${platform} ${app}` : app);
    } catch (error) {
      Crashlytics.nonFatal(describe(error), 'Failed to get user agent from ConstantsBridge.');
      initUserAgent(app);
    }
  } catch (error) {
    Crashlytics.nonFatal(describe(error), 'Failed to set user agent.');
  }
}

const describe = (error: unknown) =>
  error instanceof Error
    ? { message: error.message, name: error.name }
    : { message: JSON.stringify(error) ?? 'undefined', name: 'Unknown Error' };
