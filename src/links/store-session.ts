import { isStoreAddress } from '#/addresses/url-patterns';
import { AccountBridge } from '#/bridges/AccountBridge';
import { followUser } from '#/store/late-answers';

/**
 * Returns the address that opens the page signed in, or null if the host gives none. Only store addresses get a
 * session, since `url` may come from a push, a link or a page.
 */
export async function getSignedInUrl(url: string): Promise<string | null> {
  if (!isStoreAddress(url)) return url;
  const isSameUser = followUser();
  const address = await AccountBridge.getSsoProxy(url);
  // The old address would let the new user into the previous user's account.
  return isSameUser() ? address : getSignedInUrl(url);
}
