import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { useVerifyAdult } from '#/links/useVerifyAdult';
import { isSignedIn } from '#/models/account/sign-in';
import type { OpenableItem } from '#/models/book/magic-book';
import { followScreen } from '#/store/late-answers';
import { ModalType } from '#/ui/dialog/contents';
import { isOwnedNow, renewOwnership } from './owned-item';

/**
 * The gate before a press on an adults-only item that isn't owned. Yields the item to act on, none where the gate stays
 * shut: who signs in there may own what was drawn as on sale. One press at a time is let through.
 */
export function useAdultItem(screenName: string) {
  const verifyAdult = useVerifyAdult(screenName, ModalType.NeedsVerifyAdultForContents);
  const once = useOnceAtATime();

  const pass = async <Item extends OpenableItem>(item: Item): Promise<Item | undefined> => {
    const isSameScreen = followScreen();
    const wasSignedIn = await isSignedIn();
    if (!(await verifyAdult())) return undefined;
    if (wasSignedIn) return item;
    const owned = await renewOwnership(item).catch(() => item);
    return isSameScreen() ? owned : undefined;
  };
  return async <Item extends OpenableItem>(item: Item): Promise<Item | undefined> =>
    !item.isAdultsOnly || isOwnedNow(item) ? item : once('pass', () => pass(item));
}
