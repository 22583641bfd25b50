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
    // The host reports its own errors. Without its response nothing opens.
  }
}

/** Opens an address outside the app. Store pages open signed in. */
export function useOpenBrowser() {
  const once = useOnceAtATime();
  return (url: string): Promise<void> => once(url, () => openInBrowser(url));
}
