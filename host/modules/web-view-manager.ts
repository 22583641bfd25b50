import { state } from '../phone/memory';
import { defineModule } from '../native/modules';

/** What web views send as their user agent. */
export const webUserAgent = state<string | null>(null);

defineModule('RNWebViewManager', {
  tell: { initUserAgent: (userAgent: string) => webUserAgent.set(userAgent) },
});
