import { isStoreAddress } from '#/addresses/url-patterns';
import { AccountBridge } from '#/bridges/AccountBridge';
import { followUser } from '#/store/late-answers';

/**
 * The address as the signed-in user opens it. A session is only asked for where the address really leads to the
 * store: it may come from a push, a link or a page. Nothing when the host gives none.
 */
export async function getSignedInUrl(url: string): Promise<string | null> {
  if (!isStoreAddress(url)) return url;
  const isSameUser = followUser();
  const address = await AccountBridge.getSsoProxy(url);
  // It would let the next user into the account of the one before.
  return isSameUser() ? address : getSignedInUrl(url);
}
