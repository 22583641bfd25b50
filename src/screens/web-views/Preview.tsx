import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { QUVO_DOMAIN } from '#/addresses/build-environment';
import { normalizeUrl } from '#/addresses/normalize-url';
import { pathSegment } from '#/addresses/path-segment';
import { getBookRecords } from '#/api/books';
import { useRouteParams } from '#/context/route';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import { getSignedInUrl } from '#/links/store-session';
import { useVisit } from '#/store/late-answers';
import { QueryKey } from '#/store/QueryKey';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { useCloseScreen } from '#/ui/screen/useCloseScreen';
import { WebPageFrame } from '#/web-view/WebPageFrame';
import { WebView } from '#/web-view/WebView';

/** Whether the book is for adults only. `undefined` until its record has loaded, unless the opener knows. */
function useIsForAdults(bookId: string, known?: boolean): boolean | undefined {
  const { data } = useQuery({
    queryKey: QueryKey.BookRecord(bookId),
    queryFn: () => getBookRecords([bookId]),
    enabled: known === undefined,
  });
  const record = data?.[0];
  return known ?? (record && Boolean(record.property.isAdultOnly));
}

/** The first pages of a book, before it is bought. */
export function Preview() {
  const { bookId, isAdultsOnly } = useRouteParams('Preview');
  const isForAdults = useIsForAdults(bookId, isAdultsOnly);
  const { isCompactLayout } = useWindowInfo();
  const [url, setUrl] = useState('');
  const visit = useVisit();
  const close = useStableCallback(useCloseScreen());

  useEffect(() => {
    if (isForAdults === undefined) return;
    const isWanted = visit.begin();
    const choosePage = async () => {
      const page = normalizeUrl(`https://${QUVO_DOMAIN}/books/${pathSegment(bookId)}/preview`, { forInApp: { isCompactLayout } });
      // The store shows previews for adults only to signed-in users.
      const chosen = isForAdults ? await getSignedInUrl(page).catch(() => null) : page;
      if (!isWanted()) return;
      if (chosen) setUrl(chosen);
      else close();
    };
    choosePage().catch(() => close());
  }, [bookId, isForAdults, isCompactLayout, visit, close]);

  return (
    <WebPageFrame>
      <NavigationBar title="미리보기" iconType="close" />
      {url !== '' && <WebView url={url} />}
    </WebPageFrame>
  );
}
