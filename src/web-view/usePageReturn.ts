import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { AdultVerificationStatus } from '#/api/graphql/enums';
import { useIsAppBecomeActiveState } from '#/context/useIsAppBecomeActiveState';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useLazyLoadMe } from '#/models/account/useLazyLoadMe';
import type { PageVisit } from './page-visit';

interface Options {
  visit: PageVisit;
  close: () => void;
  resume: () => void;
  /** Loads the first page again. */
  restart: () => void;
}

/** Resumes, restarts or closes the web view when the user comes back to the screen or the app. */
export function usePageReturn({ visit, close, resume, restart }: Options) {
  const isFocused = useIsFocused();
  const isAppBack = useIsAppBecomeActiveState();
  const { refetchMe } = useLazyLoadMe();

  const finishVerification = async () => {
    const { data, isSuccess } = await refetchMe();
    if (isSuccess && data?.adultVerification?.status === AdultVerificationStatus.Verified) restart();
    else close();
  };

  const comeBack = useStableCallback((isFromOutside: boolean) => {
    if (!isFocused || !visit.hasLoaded) return;
    if (isFromOutside && visit.isAdultVerificationPending) void finishVerification();
    else if (visit.isOver) close();
    else resume();
  });
  useEffect(() => comeBack(false), [isFocused, comeBack]);
  useEffect(() => {
    if (isAppBack) comeBack(true);
  }, [isAppBack, comeBack]);
}
