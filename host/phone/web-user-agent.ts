import { state } from './memory';

/** What every web view calls itself, once the app has said so. */
export const webUserAgent = state<string | null>(null);
