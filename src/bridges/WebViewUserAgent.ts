/*
 * Hands the user agent for web views to the host.
 */
import { hostModule } from '#/bridges/host-module';

const host = hostModule('RNWebViewManager');

export const initUserAgent = (userAgent: string) => host.initUserAgent(userAgent);
