import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { useVerifyAdult } from '#/links/useVerifyAdult';
import { isSignedIn } from '#/models/account/sign-in';
import type { OpenableItem } from '#/models/book/magic-book';
import { followScreen, followUser } from '#/store/late-answers';
import { ModalType } from '#/ui/dialog/contents';
import { isOwnedNow, renewOwnership } from './owned-item';

/**
 * Requires the adult verification for an adults-only item that the user doesn't own. Returns the item, or `undefined`
 * if the user may not go on. After a login the ownership is loaded again, as the user may own the item. Further presses
 * are ignored meanwhile.
 */
export function useAdultItem(screenName: string) {
  const verifyAdult = useVerifyAdult(screenName, ModalType.NeedsVerifyAdultForContents);
  const once = useOnceAtATime();

  const pass = async <Item extends OpenableItem>(item: Item): Promise<Item | undefined> => {
    const isSameScreen = followScreen();
    const wasSignedIn = await isSignedIn();
    if (!(await verifyAdult())) return undefined;
    if (wasSignedIn) return item;
    const isSameUser = followUser();
    const owned = await renewOwnership(item).catch(() => item);
    return isSameScreen() && isSameUser() ? owned : undefined;
  };
  return async <Item extends OpenableItem>(item: Item): Promise<Item | undefined> =>
    !item.isAdultsOnly || isOwnedNow(item) ? item : once('pass', () => pass(item));
}
