import { useEffect, useRef, useState } from 'react';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { useReturnToScreen } from '#/hooks/useReturnToScreen';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { MagicBook, OpenableItem } from '#/models/book/magic-book';
import { getOwnershipData } from '#/models/book/ownership';
import { isOwnedNow } from '#/purchase/owned-item';
import { followScreen, followUser } from '#/store/late-answers';
import { useQuerySelector } from '#/store/useQuerySelector';
import { useClosedBook } from './useClosedBook';

/** Delay before prices count as outdated. Most responses arrive sooner, so that nothing flickers. */
const NOTICEABLE_MS = 500;

interface Options {
  book: MagicBook;
  /** Reloads the rows, which `getItems` then returns. Resolves to `null` if that fails. */
  load: () => Promise<unknown>;
  getItems: () => readonly MagicBook[] | undefined;
}

/**
 * Reloads a book's rows when they may be outdated: when the user returns from another screen, which may have sold some
 * of them, when the host's reader closes one of the books, and for another user. Until the response arrives, the user
 * may already own an item that is shown for sale.
 */
export function useRenewal({ book, load, getItems }: Options) {
  /** The latest load, while it is running or if it has failed. */
  const due = useRef<Promise<unknown>>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [arePricesOld, setArePricesOld] = useState(false);

  const renew = useStableCallback(async () => {
    const running = load().catch(() => null);
    due.current = running;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setArePricesOld(true), NOTICEABLE_MS);
    const hasFailed = (await running) === null;
    if (due.current !== running) return;
    if (!hasFailed) due.current = undefined;
    clearTimeout(timer.current);
    setArePricesOld(hasFailed);
  });

  useReturnToScreen(() => void renew());
  useClosedBook(book, () => {
    if (book.isOpened) void renew();
  });
  // The change from an unknown account (`undefined`) to nobody being signed in (`null`) clears the rows too, so they reload.
  const [userIdx] = useQuerySelector('Account', ({ user }) => user && user.idx);
  const shownUser = useRef(userIdx);
  const changeUser = useStableCallback(() => {
    if (shownUser.current !== userIdx) void renew();
    shownUser.current = userIdx;
  });
  useEffect(() => changeUser(), [userIdx, changeUser]);

  const settle = async () => {
    let seen: Promise<unknown> | undefined;
    while (due.current && due.current !== seen) {
      seen = due.current;
      await seen;
    }
  };
  const once = useOnceAtATime();
  const findRenewed = async <Item extends OpenableItem>(item: Item): Promise<Item | undefined> => {
    const isSameUser = followUser();
    const isSameScreen = followScreen();
    await settle();
    // The load has failed, so the press starts another one.
    if (due.current) {
      void renew();
      await settle();
    }
    const renewed = getItems()?.find(({ bookId }) => bookId === item.bookId);
    return isSameUser() && isSameScreen() ? { ...item, ...renewed } : undefined;
  };

  return {
    /** Whether the reload is taking long or has failed. */
    arePricesOld,
    /**
     * Returns the pressed item in its latest state, or `undefined` if the user or the screen has changed meanwhile.
     * Owned items don't wait for the reload.
     */
    getRenewed: useStableCallback(async <Item extends OpenableItem>(pressed: Item): Promise<Item | undefined> => {
      // The item's rental may have expired while it was shown.
      const item = { ...pressed, isExpired: pressed.isExpired || getOwnershipData(pressed).isExpired };
      return !due.current || isOwnedNow(item) ? item : once('press', () => findRenewed(item));
    }),
    renew,
  };
}
