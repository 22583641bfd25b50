import { isQuvoUrl } from '#/addresses/urls';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { openOutside } from './open-outside';
import { signIn } from '#/models/account/sign-in';
import { getSignedInUrl } from './store-session';

/** Opens an address outside the app, a page of the store as the signed-in user. */
export function useOpenBrowser() {
  const isLoggedIn = useIsLoggedIn();
  return async (url: string): Promise<void> => {
    if (!isQuvoUrl(url) || !(isLoggedIn || (await signIn()))) return openOutside(url);
    try {
      await openOutside((await getSignedInUrl(url)) || url);
    } catch {
      // The host reports its own failures; without its answer nothing opens.
    }
  };
}
