import { useEffect, useState } from 'react';
import { QUVO_DOMAIN } from '#/addresses/build-environment';
import { BookApi } from '#/api/services';
import { Logger } from '#/base/Logger';
import { useRouteParams } from '#/context/route';
import { useWindowInfo } from '#/context/WindowInfo';
import { normalizeUrl } from '#/addresses/normalize-url';
import { getSignedInUrl } from '#/links/store-session';
import { useCloseScreen } from '#/web-view/useCloseScreen';
import { WebView } from '#/web-view/WebView';
import { useEffectEvent } from '#/hooks/useEffectEvent';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';

/** The book service takes ids with a comma behind each. */
const getBooks = (ids: readonly string[]) =>
  BookApi.get<{ property: { isAdultOnly: boolean } }[]>({ url: '/books', params: { bIds: ids.map(id => `${id},`).join('') } });

async function isForAdults(bookId: string): Promise<boolean> {
  const [book] = (await getBooks([bookId])) ?? [];
  if (!book) throw new Error(`No book ${bookId} to preview`);
  return book.property.isAdultOnly;
}

/** The first pages of a book, before it is bought. */
export function Preview() {
  const { bookId, isAdultsOnly } = useRouteParams('Preview');
  const { isCompactLayout } = useWindowInfo();
  const [url, setUrl] = useState('');
  const close = useEffectEvent(useCloseScreen());

  useEffect(() => {
    let isCurrent = true;
    const choosePage = async () => {
      const page = normalizeUrl(`https://${QUVO_DOMAIN}/books/${bookId}/preview`, { forInApp: { isCompactLayout } });
      // The store shows these only to who is signed in.
      const needsSession = isAdultsOnly ?? (await isForAdults(bookId));
      const chosen = needsSession ? await getSignedInUrl(page).catch(() => null) : page;
      if (!isCurrent) return;
      if (chosen) setUrl(chosen);
      else close();
    };
    choosePage().catch(Logger.warn);
    return () => {
      isCurrent = false;
    };
  }, [bookId, isAdultsOnly, isCompactLayout]);

  return (
    <ScreenFrame>
      <NavigationBar title="미리보기" iconType="close" />
      {url !== '' && <WebView url={url} />}
    </ScreenFrame>
  );
}
