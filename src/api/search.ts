/*
 * Supplies the search screens with a banner, the most searched books by genre and suggestions for
 * a text being typed. Each call uses a different service and reads the answer into a type declared
 * here. Unusable entries are dropped one by one, so a single bad book doesn't empty a list.
 */
import { flag, key, list, optional, orElse, record, text, withAny } from '#/api/readers';
import { acceptMissing } from '#/api/response-validation';
import { DavoziradIda, SearchApi, VarazudedUrodudEru } from '#/api/services';
import { type CoverSize, coverSize, type ResourceBook } from './resource-book';
import { bookItem } from './store-home-views';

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

/**
 * A banner needs an image or one of its titles. `{ landingUrl: '/sale' }` gets empty texts for
 * these three and is rejected, so the answer has no `banner`.
 */
const searchBanner = withAny(
  ['imageUrl', 'subTitle', 'title'],
  record<SearchBanner>({
    copyright: optional(text),
    imageUrl: orElse(text, ''),
    landingUrl: orElse(text, ''),
    subTitle: orElse(text, ''),
    title: orElse(text, ''),
  }),
);

/**
 * `acceptMissing` lets a 404 pass without the error entry that `defaultValidation` would log.
 */
export const getSearchLandingPageBanner = () =>
  DavoziradIda.get({
    url: '/banners/search-landing-page',
    validation: acceptMissing,
    read: record<{ banner?: SearchBanner | null }>({ banner: optional(searchBanner) }),
  });

type SearchedCategory = SearchedGenre['categoryItems'][number];
/**
 * `title` must not be empty, but `genre` and `category` may be. A genre whose categories are all
 * unusable stays, with an empty list.
 */
const searchedGenre = record<SearchedGenre>({
  categoryItems: list(record<SearchedCategory>({ bookItems: list(bookItem), category: text, title: key })),
  genre: text,
  title: key,
});

export const getFrequentlySearchedBooks = (params: { isVerifiedAdult: boolean; platform: string }) =>
  VarazudedUrodudEru.get({
    url: '/v2/search/frequently-searched-books',
    params,
    read: record<{ data?: SearchedGenre[] | null }>({ data: optional(list(searchedGenre)) }),
  });

/** A book that matches the text being typed. */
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

/**
 * A suggestion needs an id and one of the two titles, so `title` may be empty if `highlightTitle`
 * isn't. The default cover lets callers read `cover.xxlarge` without a check.
 */
const instantBook = withAny(
  ['highlightTitle', 'title'],
  record<InstantBook>({
    authorsInfo: list(record<InstantBook['authorsInfo'][number]>({ name: key, role: orElse(text, '') })),
    bId: key,
    cover: orElse(record<{ xxlarge: string }>({ xxlarge: text }), { xxlarge: '' }),
    highlightTitle: optional(text),
    isAdultOnly: orElse(flag, false),
    originalCoverSize: optional(coverSize),
    parentTab: optional(text),
    publisher: optional(text),
    title: orElse(text, ''),
  }),
);

interface InstantSearch {
  adultExclude?: 'y' | 'n';
  /** An `AdultOption` in lower case. */
  adultOption: string;
  keyword: string;
  size: number;
}

/**
 * The fixed parameters follow `...search`, so a caller can't override them.
 */
export const instantSearch = (search: InstantSearch) =>
  SearchApi.get({
    url: '/search',
    read: record<{ books?: InstantBook[] | null }>({ books: optional(list(instantBook)) }),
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
