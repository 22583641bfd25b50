/*
 * Builds the sections that list other works by a book's authors. The hook keeps the authors with a
 * listed role, asks for their books in parallel queries, and returns an empty array until no query
 * is loading. Answers are then paired with authors by position, so queries and sections must both
 * come from the same filtered list.
 */
import { useQueries } from '@tanstack/react-query';
import { ContentsHomeSectionType } from '#/analytics/names';
import { type AuthorBooks, getAuthorBooks } from '#/api/authors';
import type { AdultOption } from '#/api/graphql';
import type { ResourceAuthor } from '#/api/resource-book';
import { buildSearchQuery } from '#/api/search-query';
import { convertResourceBookToMagicBook } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';
import { QueryKey } from '#/store/QueryKey';
import { AuthorRole } from '#/ui/book/author-roles';

/** All works of one author. */
export interface AuthorSection {
  initialBooks: MagicBook[];
  pagination?: object;
  title: string;
  type: typeof ContentsHomeSectionType.Author;
}

/** Whoever else worked on a book has no list. */
const LISTED_ROLES: (string | undefined)[] = [
  AuthorRole.Author,
  AuthorRole.Illustrator,
  AuthorRole.Translator,
  AuthorRole.StoryWriter,
  AuthorRole.OriginalAuthor,
];

function toSection({ name }: ResourceAuthor, { data }: AuthorBooks): AuthorSection {
  // Sorting in place is harmless here because `map` has made a new array, so the query's cached
  // list keeps its order.
  const initialBooks = data.authorBooks
    .map(book => convertResourceBookToMagicBook({ book, isSingleBookLayoutIfNeeded: true }))
    .sort((a, b) => b.rating.score - a.rating.score);
  return { initialBooks, pagination: data.pagination, title: name, type: ContentsHomeSectionType.Author };
}

/** One section an author, once every author has been asked for. Another suffix asks anew. */
export function useLoadAuthorBooks(authors: readonly ResourceAuthor[], adultOption: AdultOption, suffix = ''): AuthorSection[] {
  // `!= null` drops null and undefined ids alike, but keeps an id of 0.
  const listed = authors.filter(({ authorId, role }) => authorId != null && LISTED_ROLES.includes(role));
  const option = adultOption.toLowerCase();
  const terms = (id: unknown) => buildSearchQuery({ adult_option: [option], author: [id], order: ['rating'] });
  const results = useQueries({
    queries: listed.map(author => ({
      queryKey: QueryKey.AuthorBook(String(author.authorId), option, suffix),
      queryFn: () => getAuthorBooks({ query: terms(author.authorId) }),
    })),
  });
  // A query that has failed no longer counts as loading, so it doesn't hold back the other
  // sections.
  if (results.some(({ isLoading }) => isLoading)) return [];
  // An author without data gets no section. `index` still refers to `listed`, since `flatMap`
  // counts the results before any are dropped.
  return results.flatMap(({ data }, index) => (data?.data ? [toSection(listed[index]!, data)] : []));
}
