import { hostModule } from '#/bridges/host-module';

const host = hostModule('RNWebViewManager');

/** Sets the user agent of every web view; called once, before the first one is shown. */
export const initUserAgent = (userAgent: string) => host.initUserAgent(userAgent);
