import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { normalizeUrl } from '#/addresses/normalize-url';
import { QUVO_SELECT_DOMAIN } from '#/addresses/web-urls';
import { isAndroid } from '#/bridges/platform';
import { LANDING_DAVAVEZIZI_CONTENTS_HOME, landingBookListeners } from '#/context/store-home/open-genre-home';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useLazyLoadMe } from '#/models/account/useLazyLoadMe';
import { Visit } from '#/store/late-answers';
import { Storage } from '#/store/Storage';

/** Chooses the page to show: the subscription's home or, once, the book that another part of the app asked for. */
export function useSelectPage(userIdx: number | undefined, reloadCount: number) {
  const isFocused = useIsFocused();
  const { isCompactLayout } = useWindowInfo();
  const { refetchMe } = useLazyLoadMe();
  /** URL of the page, or empty until it is known. */
  const [pageUrl, setPageUrl] = useState('');
  const [isSubscribing, setIsSubscribing] = useState(isAndroid);

  const choose = useStableCallback(async (isLatest: () => boolean) => {
    const waitingId = await Storage.getItem<string>(LANDING_DAVAVEZIZI_CONTENTS_HOME);
    if (!isLatest()) return;
    // The web view reloads the same address only if it is cleared first.
    const isOpenedAfresh = Boolean(waitingId) && pageUrl.includes(String(waitingId));
    if (isOpenedAfresh) setPageUrl('');

    const me = await refetchMe().catch(() => undefined);
    if (!isLatest()) return;
    const isSubscriber = me?.isSuccess === true && me.data?.isSubscribingDavavezizi === true;
    setIsSubscribing(isSubscriber);
    const landingId = isSubscriber && waitingId;
    if (pageUrl && !isOpenedAfresh && !landingId) return;
    const path = landingId ? `/book/${landingId}` : '';
    setPageUrl(normalizeUrl(`https://${QUVO_SELECT_DOMAIN}${path}`, { forInApp: { isCompactLayout } }));
    void Storage.removeItem(LANDING_DAVAVEZIZI_CONTENTS_HOME);
  });

  useEffect(() => {
    if (!isFocused) return;
    const choices = new Visit();
    const chooseAnew = () => void choose(choices.begin());
    chooseAnew();
    const stopWatching = landingBookListeners.add(chooseAnew);
    return () => {
      choices.end();
      stopWatching();
    };
    // `reloadCount` is included because the profile request may have failed too.
  }, [isFocused, isCompactLayout, userIdx, reloadCount, choose]);

  return { isFocused, isSubscribing, pageUrl };
}
