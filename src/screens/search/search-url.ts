/*
 * Builds the address of the results page from the keyword, the adult setting and the layout.
 */
import { normalizeUrl } from '#/addresses/normalize-url';
import { SEARCH_URL } from '#/addresses/web-urls';
import { getAdultOption } from '#/models/book/adult-option';
import { type AdultExclude, writeAdultExclude } from './adult-exclude';

interface Search {
  keyword: string;
  /**
   * Feeds two query parameters: `adultExclude` in its written form, and `adultOption` derived from
   * it in lower case.
   */
  adultExclude: AdultExclude;
  isCompactLayout: boolean;
}

export const getSearchUrl = ({ keyword, adultExclude, isCompactLayout }: Search): string =>
  normalizeUrl(SEARCH_URL, {
    forInApp: { isCompactLayout },
    query: {
      adultExclude: writeAdultExclude(adultExclude),
      adultOption: getAdultOption(adultExclude).toLowerCase(),
      q: keyword,
      serial: 'n',
    },
  });
