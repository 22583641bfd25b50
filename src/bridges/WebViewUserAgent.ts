import { NativeModules } from 'react-native';

interface WebViewModule {
  initUserAgent(userAgent: string): void;
}

const host: WebViewModule = NativeModules.RNWebViewManager;

/** Sets the user agent of every web view; called once, before the first one is shown. */
export const initUserAgent = (userAgent: string) => host.initUserAgent(userAgent);
