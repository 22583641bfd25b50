/*
 * Stores the app's user agent in `webUserAgent`, where `appHeaders` reads it by default.
 */
import { defineModule } from '../native/modules';
import { webUserAgent } from '../phone/web-user-agent';

defineModule('RNWebViewManager', {
  tell: { initUserAgent: (userAgent: string) => webUserAgent.set(userAgent) },
});
