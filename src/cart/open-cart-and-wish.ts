/*
 * Opens the user's cart or wish list from a press. Both hooks share one path: log in if needed,
 * collect attribution parameters, then open the link with the current theme and layout. The steps
 * before the link take time, so the press is dropped if the screen changes meanwhile.
 */
import { CART_URL, WISH_URL } from '#/addresses/web-urls';
import { Analytics } from '#/analytics/Analytics';
import { useWindowInfo } from '#/context/WindowInfo';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { useLinkOpenQuvo } from '#/links/useLinkOpenQuvo';
import { signIn } from '#/models/account/sign-in';
import { followScreen } from '#/store/late-answers';
import { CART_TABLET_LAYOUT_WIDTH } from '#/ui/layout/sizes';
import { useColorScheme } from '#/ui/theme/useColorScheme';

function useOpenOwnList(screenName: string) {
  const once = useOnceAtATime();
  const forceTheme = useColorScheme();
  const { width } = useWindowInfo();
  const openLink = useLinkOpenQuvo(screenName);

  const open = async (url: string, query?: { type?: string }) => {
    // Taken before the first `await`, so that it refers to the screen on which the user pressed.
    const isSameScreen = followScreen();
    if (!(await signIn())) return;
    const attributionToolParams = await Analytics.getSerializedAttributionToolParams();
    if (!isSameScreen()) return;
    await openLink({
      isLoggedIn: true,
      options: {
        forInApp: { forceTheme, isCompactLayout: width < CART_TABLET_LAYOUT_WIDTH },
        query: { attributionToolParams, ...query },
      },
      url,
      useSsoLink: true,
    });
  };
  // The URL is the key under which `once` tracks the running call.
  return (url: string, query?: { type?: string }) => once(url, () => open(url, query));
}

/** Like `usePressWish`, asks for a login first and opens nothing if the user refuses. */
export function usePressCart(screenName: string) {
  const open = useOpenOwnList(screenName);
  return (type?: string) => open(CART_URL, { type });
}

export function usePressWish(screenName: string) {
  const open = useOpenOwnList(screenName);
  // Without a query, spreading `undefined` adds nothing, so `attributionToolParams` is the only
  // query field.
  return () => open(WISH_URL);
}
