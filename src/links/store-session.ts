import { isStoreAddress } from '#/addresses/url-patterns';
import { AccountBridge } from '#/bridges/AccountBridge';

/**
 * The address as the signed-in user opens it. A session is only asked for where the address really leads to the
 * store: it may come from a push, a link or a page. Nothing when the host gives none.
 */
export const getSignedInUrl = async (url: string): Promise<string | null> => (isStoreAddress(url) ? AccountBridge.getSsoProxy(url) : url);
