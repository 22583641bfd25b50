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

/** Delay before prices count as outdated. Most responses arrive sooner, so nothing flickers. */
const NOTICEABLE_MS = 500;

interface Options {
  book: MagicBook;
  /** Reloads the rows that `getItems` returns. Resolves to `null` if that fails. */
  load: () => Promise<unknown>;
  getItems: () => readonly MagicBook[] | undefined;
}

/**
 * Reloads a book's rows when they may be outdated: on return from another screen, where the user may have bought some,
 * when the host's reader closes one, and for another user. Until the response arrives, an item shown for sale may
 * already be owned.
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
  // The rows are also cleared, and so reload, when an unknown account (`undefined`) turns out to be none (`null`).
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
    /** Resolves to the reloaded item, or `undefined` if the user or screen has changed. Owned items don't wait for the reload. */
    getRenewed: useStableCallback(async <Item extends OpenableItem>(pressed: Item): Promise<Item | undefined> => {
      // The item's rental may have expired while it was shown.
      const item = { ...pressed, isExpired: pressed.isExpired || getOwnershipData(pressed).isExpired };
      return !due.current || isOwnedNow(item) ? item : once('press', () => findRenewed(item));
    }),
    renew,
  };
}
