import { acceptMissing } from '#/api/response-validation';
import { DavoziradIda, SearchApi, VarazudedUrodudEru } from '#/api/services';
import type { CoverSize, ResourceBook } from './resource-book';

export interface SearchBanner {
  title: string;
  subTitle: string;
  landingUrl: string;
  imageUrl: string;
  copyright?: string;
}

/** The books of a genre that are searched most now, in the order of their rank. */
export interface SearchedGenre {
  genre: string;
  title: string;
  categoryItems: { category: string; title: string; bookItems: { book: ResourceBook }[] }[];
}

export const getSearchLandingPageBanner = () =>
  DavoziradIda.get<{ banner?: SearchBanner | null }>({ url: '/banners/search-landing-page', validation: acceptMissing });

export const getFrequentlySearchedBooks = (params: { isVerifiedAdult: boolean; platform: string }) =>
  VarazudedUrodudEru.get<{ data?: SearchedGenre[] | null }>({ url: '/v2/search/frequently-searched-books', params });

/** A work that fits what is being typed. */
export interface InstantBook {
  bId: string;
  title: string;
  /** The title with the typed part between bold tags. */
  highlightTitle?: string;
  isAdultOnly: boolean;
  authorsInfo: { name: string; role: string }[];
  parentTab?: string;
  publisher?: string;
  cover: { xxlarge: string };
  originalCoverSize?: CoverSize;
}

interface InstantSearch {
  adultExclude?: 'y' | 'n';
  /** In lower case. */
  adultOption: string;
  keyword: string;
  size: number;
}

export const instantSearch = (search: InstantSearch) =>
  SearchApi.get<{ books?: InstantBook[] | null }>({
    url: '/search',
    params: {
      ...search,
      highlightPost: '</b>',
      highlightPre: '<b>',
      serial: 'n',
      site: 'quvo-store',
      what: 'in-app',
      where: 'book',
    },
  });
