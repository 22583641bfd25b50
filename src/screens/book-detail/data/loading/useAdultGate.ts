import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useIsAppBecomeActiveState } from '#/context/useIsAppBecomeActiveState';
import { useSafeIsFocused } from '#/hooks/useSafeIsFocused';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useVerifyAdult } from '#/links/useVerifyAdult';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { useUserIdx } from '#/models/account/useUserIdx';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';

const gateDialogs: (ModalType | undefined)[] = [ModalType.NeedsVerifyAdultForContents, ModalType.NeedsReverifyAdult];

interface Options {
  screenName: string;
  /** `undefined` until the book has loaded. */
  isAdultsOnly?: boolean;
  loadedAt: number;
  /** Leaves the page if the user doesn't get verified. */
  onCancel: () => void;
}

/**
 * Hides adults-only pages until the user is verified. Asks once, and again after a login, for another user, and on each
 * return from the browser or another screen.
 */
export function useAdultGate({ screenName, isAdultsOnly, loadedAt, onCancel }: Options) {
  const navigation = useNavigation();
  const isFocused = useSafeIsFocused();
  const isBack = useIsAppBecomeActiveState();
  const isLoggedIn = useIsLoggedIn();
  const verifyAdult = useVerifyAdult(screenName, ModalType.NeedsVerifyAdultForContents);
  const [contentsAvailable, setContentsAvailable] = useState(false);
  const hasAsked = useRef(false);

  const userIdx = useUserIdx();
  const [lastUserIdx, setLastUserIdx] = useState(userIdx);
  const [departures, setDepartures] = useState(0);
  if (lastUserIdx !== userIdx) {
    setLastUserIdx(userIdx);
    // The new user may be a child, so the page is hidden again.
    if (lastUserIdx !== undefined && isAdultsOnly) {
      setContentsAvailable(false);
      setDepartures(departures + 1);
    }
  }
  useEffect(() => {
    hasAsked.current = false;
  }, [departures]);

  const pass = useStableCallback(async (isReturn: boolean) => {
    if (!isFocused || isAdultsOnly === undefined || contentsAvailable) return;
    if (hasAsked.current && !(isReturn && isLoggedIn)) return;
    hasAsked.current = true;
    if (!isAdultsOnly || (await verifyAdult({ onCancel }))) setContentsAvailable(true);
  });
  useEffect(() => void pass(isBack), [departures, isBack, isFocused, loadedAt, pass]);

  useEffect(
    () =>
      navigation.addListener('blur', () => {
        if (gateDialogs.includes(ModalHandler.getType())) ModalHandler.hideModal();
        // The modal closed without an answer, so a return to the page shows it again.
        hasAsked.current = false;
      }),
    [navigation],
  );

  return {
    contentsAvailable,
    /** Asks the user again after the book's next load. */
    reset: () => {
      hasAsked.current = false;
    },
  };
}
