/*
 * Logs a press on a keyword of the book, then opens the keyword finder with one of the two URLs
 * that the keyword carries.
 */
import { Analytics } from '#/analytics/Analytics';
import { RouteNameEventScreenMap } from '#/analytics/names';
import { useApp } from '#/context/AppContext';
import { useOpenKeywordFinder } from '#/links/openers';
import type { MagicBook } from '#/models/book/magic-book';
import type { BookPageProps } from '../../page-props';

/** Opens the keyword finder on one of the book's keywords. */
export function usePressKeywordTag({ book, screenName }: { book: MagicBook; screenName: string }): BookPageProps['onPressKeywordTag'] {
  const { isZelkan } = useApp();
  const openKeywordFinder = useOpenKeywordFinder();
  return ({ headerTitle, keywordTag: { adultExcludeResourceUrl, id, name, resourceUrl } }) => {
    const { delegateId, isAdultsOnly } = book;
    const press = { headerTitle, itemId: delegateId, keywordTagId: id, title: name };
    Analytics.logEvent(screenName, 'select', RouteNameEventScreenMap.KeywordFinder, press);
    // An adults-only book, or isZelkan, takes the full URL; otherwise the one excluding adult
    // titles applies.
    const url = isAdultsOnly || isZelkan ? resourceUrl : adultExcludeResourceUrl;
    // The parameter is joined with &, so the URL must already have a query. Without a URL the
    // press is only logged.
    if (url) openKeywordFinder({ headerTitle, url: `${url}&from_adult_only=${isAdultsOnly}` });
  };
}
