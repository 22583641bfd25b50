import { state } from './memory';

/** User agent of all web views, once the app has set it. */
export const webUserAgent = state<string | null>(null);
