import { isStoreAddress } from '#/addresses/url-patterns';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { signIn } from '#/models/account/sign-in';
import { followScreen, followUser } from '#/store/late-answers';
import { openOutside } from './open-outside';
import { getSignedInUrl } from './store-session';

async function openInBrowser(url: string): Promise<void> {
  const isSameScreen = followScreen();
  if (!isStoreAddress(url) || !(await signIn())) return openOutside(url);
  const isSameUser = followUser();
  try {
    const address = (await getSignedInUrl(url)) || url;
    if (isSameScreen() && isSameUser()) await openOutside(address);
  } catch {
    // The host reports its own failures; without its answer nothing opens.
  }
}

/** Opens an address outside the app, a page of the store as the signed-in user. */
export function useOpenBrowser() {
  const once = useOnceAtATime();
  return (url: string): Promise<void> => once(url, () => openInBrowser(url));
}
