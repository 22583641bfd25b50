/*
 * Turns the server's list of genres into tables keyed by genre id and decides which genre and
 * category the section shows. The tables come first, because both the default choice and the check
 * of a stored choice look things up in them. A choice from either source goes through the same
 * check before it becomes a section. From then on each press derives the next section from the
 * present one by copying, so a section that is passed in is left unchanged.
 */
import type { SearchedGenre } from '#/api/search';
import { convertResourceBookToMagicBook } from '#/models/book/convert-book';
import {
  type GenreHomeNavigation,
  getCurrentGenreHomeNavigation,
  type LastGenreHomeNavigation,
} from '#/models/store-home/navigation-record';
import type { SearchChoice, SearchGenreCategoryState } from '#/store/slices';

type Lists = Pick<SearchGenreCategoryState, 'bookListMap' | 'categoryListMap' | 'genreList'>;
/** The chosen genre, and the category chosen in each genre. */
export type GenreCategoryChoice = Pick<SearchGenreCategoryState, 'categoryMap' | 'genre'>;

/** Chosen where the server offers neither the user's genre nor the store home's. */
const FALLBACK_GENRE: SearchChoice = { id: 'book', title: '도서' };
/**
 * Stands for the category of a genre that has none, so that `category` is an object in every
 * section built here.
 */
const NO_CHOICE: SearchChoice = { id: '', title: '' };

/**
 * Where two items give the same key, the later one wins.
 */
const toMap = <Item, Value>(items: readonly Item[], key: (item: Item) => string, value: (item: Item) => Value) =>
  Object.fromEntries(items.map(item => [key(item), value(item)]));

/**
 * The maps share the genre's id as their key. In `bookListMap` a second level is keyed by category
 * id, so a book list is reached as `bookListMap[genreId][categoryId]`.
 */
export function buildGenreCategory(genres: readonly SearchedGenre[]): Lists {
  const genreOf = ({ genre }: SearchedGenre) => genre;
  return {
    genreList: genres.map(({ genre, title }) => ({ id: genre, title })),
    categoryListMap: toMap(genres, genreOf, ({ categoryItems }) => categoryItems.map(({ category, title }) => ({ id: category, title }))),
    bookListMap: toMap(genres, genreOf, ({ categoryItems }) =>
      toMap(
        categoryItems,
        ({ category }) => category,
        ({ bookItems }) => bookItems.map(({ book }) => convertResourceBookToMagicBook({ book, isSingleBookLayoutIfNeeded: true })),
      ),
    ),
  };
}

const isValidGenreCategory = (choices: readonly SearchChoice[], id?: string): boolean => choices.some(choice => choice.id === id);

/** Returns the store home's current genre and category, for a user who hasn't chosen any here. */
export function getDefaultChoice(
  { categoryListMap, genreList }: Lists,
  navigation: GenreHomeNavigation | null,
  last?: LastGenreHomeNavigation,
): GenreCategoryChoice {
  // Without a navigation record `current` is null. The searches by title below then find nothing,
  // and the fallback genre is returned with no category.
  const current = navigation && getCurrentGenreHomeNavigation(navigation, last);
  const genre = genreList.find(({ title }) => title === current?.currentGenre);
  // Searches the categories of all genres by title and takes the first match. `buildSection` later
  // checks its id against the genre that it is filed under.
  const category = Object.values(categoryListMap)
    .flat()
    .find(({ title }) => title === current?.currentTab.title);
  return { genre: genre ?? FALLBACK_GENRE, categoryMap: category ? { [genre?.id ?? '']: category } : {} };
}

/** Builds the section, and replaces choices that the server doesn't offer. */
export function buildSection(lists: Lists, choice: GenreCategoryChoice): SearchGenreCategoryState {
  const { categoryListMap, genreList } = lists;
  // Candidates are tried in order: the chosen genre, the fallback, then the first genre offered.
  // With genres `a` and `book` on offer, a chosen `x` gives `book`; with only `a` and `b` it gives
  // `a`.
  const offered = [choice.genre, FALLBACK_GENRE].find(({ id }) => isValidGenreCategory(genreList, id));
  const genre = offered ?? genreList[0];
  // Reached only with an empty genre list. The loader catches this and shows the section's error
  // state.
  if (!genre) throw new Error('No genre to show');
  const categoryMap = toMap(
    genreList,
    ({ id }) => id,
    ({ id }) => {
      // Runs for each genre on offer, not just the chosen one. If a genre has categories 10 and
      // 20, a chosen 20 stays, while a chosen 30 is replaced by 10.
      const categories = categoryListMap[id] ?? [];
      const chosen = choice.categoryMap[id];
      return chosen && isValidGenreCategory(categories, chosen.id) ? chosen : (categories[0] ?? NO_CHOICE);
    },
  );
  return { ...lists, genre, categoryMap, category: categoryMap[genre.id] ?? NO_CHOICE, isError: false };
}

export function chooseCategory(section: SearchGenreCategoryState, category: SearchChoice): SearchGenreCategoryState {
  // `category` repeats the map's entry for the current genre, so the two have to change together.
  return { ...section, category, categoryMap: { ...section.categoryMap, [section.genre.id]: category } };
}

/** Each genre keeps the category that was last chosen in it. */
export function chooseGenre(section: SearchGenreCategoryState, genre: SearchChoice): SearchGenreCategoryState {
  // The genre is replaced before `chooseCategory` runs, because that files the category under
  // `section.genre.id`. In the other order it would overwrite the category of the genre being
  // left.
  const category = section.categoryMap[genre.id] ?? section.categoryListMap[genre.id]?.[0] ?? NO_CHOICE;
  return chooseCategory({ ...section, genre }, category);
}

/** Returns the previous or next genre, or the same one at either end. */
export function getNeighbourGenre(genres: readonly SearchChoice[], { id }: SearchChoice, step: 1 | -1): SearchChoice | undefined {
  // Past either end the index finds nothing and the current genre is returned: at 0 with step -1,
  // `genres[-1]` is undefined, so `genres[0]` results. An unknown genre gives the first one, and
  // an empty list gives undefined.
  const at = genres.findIndex(genre => genre.id === id);
  return at < 0 ? genres[0] : (genres[at + step] ?? genres[at]);
}
