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

/** Answers mostly come sooner, and nothing flickers then. */
const NOTICEABLE_MS = 500;

interface Options {
  /** The page's own. */
  book: MagicBook;
  /** Loads the rows anew, and puts them where `getItems` finds them. Null where that has failed. */
  load: () => Promise<unknown>;
  getItems: () => readonly MagicBook[] | undefined;
}

/**
 * Renews what is listed of a book when it may be out of date: when the user comes back from another screen, which may have sold some
 * of it, when the reader closes one of its books, and for another user. Until the answer is there, whatever is for sale may be the
 * user's already.
 */
export function useRenewal({ book, load, getItems }: Options) {
  /** There as long as the last answer is due, or was a failure. */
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
  // From an account that wasn't known yet to nobody is a change too: the rows are forgotten then.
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
    // It has failed: a press is worth another try.
    if (due.current) {
      void renew();
      await settle();
    }
    const renewed = getItems()?.find(({ bookId }) => bookId === item.bookId);
    return isSameUser() && isSameScreen() ? { ...item, ...renewed } : undefined;
  };

  return {
    /** The answer takes long, or was a failure. */
    arePricesOld,
    /** For a press: the item to act on, none where the user has gone on meanwhile. What is owned isn't waited for. */
    getRenewed: useStableCallback(async <Item extends OpenableItem>(pressed: Item): Promise<Item | undefined> => {
      // Its rental may have run out while it was shown.
      const item = { ...pressed, isExpired: pressed.isExpired || getOwnershipData(pressed).isExpired };
      return !due.current || isOwnedNow(item) ? item : once('press', () => findRenewed(item));
    }),
    renew,
  };
}
