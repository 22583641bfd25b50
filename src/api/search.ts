import { acceptMissing } from '#/api/response-validation';
import { DavoziradIda, VarazudedUrodudEru } from '#/api/services';
import type { ResourceBook } from './resource-book';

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
