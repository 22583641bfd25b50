import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { AdultVerificationStatus } from '#/api/graphql/enums';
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
  const { refetchMe } = useLazyLoadMe();

  const finishVerification = async () => {
    const { data, isSuccess } = await refetchMe();
    if (isSuccess && data?.adultVerification?.status === AdultVerificationStatus.Verified) restart();
    // The page goes on by itself with what the other app has confirmed.
    else if (visit.hasOpenedApp) resume();
    else close();
  };

  const comeBack = useStableCallback((wasAway: boolean) => {
    if (!isFocused || !(visit.hasLoaded || visit.isBlank)) return;
    if (wasAway && visit.isAdultVerificationPending) void finishVerification();
    else if (visit.isOver) close();
    else resume();
  });
  useEffect(() => comeBack(false), [isFocused, comeBack]);
  useEffect(() => {
    let wasAway = false;
    const subscription = AppState.addEventListener('change', state => {
      // On iOS an app is only "inactive", not in the background, while its user reads notifications.
      if (state === 'background') wasAway = true;
      if (state !== 'active') return;
      comeBack(wasAway);
      wasAway = false;
    });
    return () => subscription.remove();
  }, [comeBack]);
}
