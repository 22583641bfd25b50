/*
 * Builds the exclusive and bestseller lists of the store from the fixed WORKS array. Both follow
 * the same path: filter the works, sort them by a score in descending order, cut out a page and
 * convert just that page for the response. The lists depend on the request's arguments and the
 * domain, not on the reader. A separate predicate, allowed, applies the adult settings of the
 * page's query string for callers elsewhere.
 */
import { mainBook, rentalPrice, votesOf } from '../catalogue/books.ts';
import { GENRE_TITLES, type Genre } from '../catalogue/categories.ts';
import { WORKS, type Work } from '../catalogue/works.ts';
import type { Call } from '../exchange.ts';
import { toBookShell, toQueryBook } from './books.ts';
import { isWithin } from './category-tree.ts';

/**
 * APP_ALL and NONE have the same effect here: neither filters.
 */
type Adult = 'APP_ALL' | 'EXCLUDE_ADULT' | 'NONE' | 'ONLY_ADULT';
type Page = { limit: number; page: number };
type ExclusiveOrder = 'POPULARITY' | 'RATING' | 'RECOMMENDATION' | 'REVIEW';

interface Exclusives {
  genre: string;
  adultOption: Adult;
  order?: ExclusiveOrder | null;
  onlyRentAvailable?: boolean | null;
  seriesCompleted?: boolean | null;
  pageLimitInput: Page;
}

interface Bestsellers {
  period: 'DAILY' | 'MONTHLY' | 'STEADY' | 'WEEKLY';
  categoryIncludes: number[];
  adultOption: Adult;
  setBookOption: 'EXCLUDE_SET_BOOK' | 'NONE' | 'ONLY_SET_BOOK';
  onlyRentAvailable: boolean;
  pageLimitInput: Page;
}

/**
 * Takes any string because allowed passes in a raw query parameter. An empty or unknown option
 * lets every work through.
 */
const passesAdult = (work: Work, option: string) =>
  option === 'EXCLUDE_ADULT' ? !work.isAdult : option === 'ONLY_ADULT' ? work.isAdult : true;

/** Whether a page or search may show a work. Two query parameters can exclude adults-only works. */
export const allowed =
  ({ query }: Pick<Call, 'query'>) =>
  (work: Work) =>
    work.isOpen && !(query.adult_exclude === 'y' && work.isAdult) && passesAdult(work, (query.adult_option ?? '').toUpperCase());

/**
 * Pages start at 1. With 45 items and limit 20, page 2 takes positions 20 to 39 with offset 20,
 * and hasMore is true since 40 is below 45. On page 3 it is false, as 60 is not.
 */
const cutPage = <T>(items: T[], { limit, page }: Page) => ({
  items: items.slice((page - 1) * limit, page * limit),
  pagination: {
    __typename: 'PageLimitOutput',
    hasMore: page * limit < items.length,
    input: { limit, page },
    offset: (page - 1) * limit,
  },
});

/**
 * Each function gives a score, and the higher score comes first. The keys double as the list of
 * orders offered to the client, in the sequence written here.
 */
const EXCLUSIVE_ORDERS: Record<ExclusiveOrder, (work: Work) => number> = {
  // The product demands both qualities: popularity 0.5 with score 4 gives 2 and beats popularity
  // 0.9 with score 2, which gives 1.8.
  RECOMMENDATION: ({ popularity, score }) => popularity * score,
  POPULARITY: ({ popularity }) => popularity,
  RATING: ({ score }) => score,
  REVIEW: votesOf,
};

/** A tab that opens with the first of its genres. */
const tabOf = (title: string, genres: Genre[]) => ({
  genre: genres[0]!,
  title,
  subTabs: genres.length > 1 ? genres.map(genre => ({ genre, title: GENRE_TITLES[genre] })) : [],
});

/**
 * The genre all is no real genre but a value that the filter recognises. Choosing a grouped tab
 * asks for its first genre alone, so webtoon for the second tab; comic is reached through the
 * sub-tab.
 */
const EXCLUSIVE_TABS = [
  { genre: 'all', title: '전체', subTabs: [] },
  tabOf('웹툰/만화', ['webtoon', 'comic']),
  tabOf('웹소설', ['webnovel']),
  tabOf('e북', ['romance', 'fantasy', 'general']),
];

/**
 * One of the three flags suffices, but a work that is not open is left out in any case.
 */
const isExclusive = (work: Work) => work.isOpen && (work.isExclusive || work.isOnly || work.isOriginal);

/** How far the ranking of each period differs from the order by popularity. */
const PERIODS = { DAILY: 0.5, WEEKLY: 0.25, MONTHLY: 0.1, STEADY: 0 };

export const storeListsRoot = ({ place }: Call) => ({
  preExclusives: ({ genre, adultOption, order, onlyRentAvailable, seriesCompleted, pageLimitInput }: Exclusives) => {
    // Applies to both null and a missing order. The response returns the applied value, so the
    // client can show which order is active.
    const applied = order ?? 'RECOMMENDATION';
    // Null flags count as off. A rental is judged by the price of the main book, so a work whose
    // main book has none is left out. The sort is stable, so works with equal scores keep their
    // order from WORKS, and WORKS itself is not changed.
    const works = WORKS.filter(
      work =>
        isExclusive(work) &&
        (genre === 'all' || work.genre === genre) &&
        passesAdult(work, adultOption) &&
        (!onlyRentAvailable || rentalPrice(mainBook(work)) !== null) &&
        (!seriesCompleted || work.isComplete),
    ).toSorted((a, b) => EXCLUSIVE_ORDERS[applied](b) - EXCLUSIVE_ORDERS[applied](a));
    // Just the items of this page are turned into shells, while the total still comes from the
    // full list.
    const { items, pagination } = cutPage(works, pageLimitInput);
    return {
      title: '오직 여기에서만',
      tabs: EXCLUSIVE_TABS,
      order: applied,
      orders: Object.keys(EXCLUSIVE_ORDERS),
      totalItemCount: works.length,
      pagination,
      items: items.map(work => ({ bookShell: toBookShell(place.domain, mainBook(work)) })),
    };
  },
  bestsellers: ({ period, categoryIncludes, adultOption, setBookOption, onlyRentAvailable, pageLimitInput }: Bestsellers) => {
    // Adds a shift derived from the code, so a period has its own order that stays the same
    // between requests and pages. For code 12, 444 % 100 is 44, so 0.44 × 0.5 adds 0.22 for DAILY,
    // 0.11 for WEEKLY and nothing for STEADY.
    const rank = (work: Work) => work.popularity + (((work.code * 37) % 100) / 100) * PERIODS[period];
    // For set books the comparison covers both options: ONLY_SET_BOOK requires isSet to be true,
    // EXCLUDE_SET_BOOK requires false. Rental is read from the work itself here, not from its main
    // book's price.
    const works = WORKS.filter(
      work =>
        work.isOpen &&
        isWithin(work, categoryIncludes) &&
        passesAdult(work, adultOption) &&
        (setBookOption === 'NONE' || work.isSet === (setBookOption === 'ONLY_SET_BOOK')) &&
        (!onlyRentAvailable || work.rental !== null),
    ).toSorted((a, b) => rank(b) - rank(a));
    // An item carries its badges beside the book, so they are taken from the shell and the rest of
    // the shell is dropped.
    const toItem = (work: Work) => ({
      badges: toBookShell(place.domain, mainBook(work)).badges,
      book: toQueryBook(place.domain, mainBook(work)),
    });
    // The recommended item below comes from the full ranking, so it is the same on each page, and
    // null if no work matches.
    const { items, pagination } = cutPage(works, pageLimitInput);
    return {
      items: items.map(toItem),
      pagination,
      totalItemCount: works.length,
      recommendItem: works[0] ? toItem(works[0]) : null,
    };
  },
});
