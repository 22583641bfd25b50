/*
 * Loads the works of a book's contributors, one query for each, and turns each response into a
 * titled section. Contributors without an id or in an unlisted role are skipped before any
 * request. `select` shapes the single response, and `combine` then joins the results and holds
 * them back until none is loading.
 */
import { useQueries, type UseQueryResult } from '@tanstack/react-query';
import { ContentsHomeSectionType } from '#/analytics/names';
import { type AuthorBooks, getAuthorBooks } from '#/api/authors';
import type { AdultOption } from '#/api/graphql/enums';
import type { ResourceAuthor } from '#/api/resource-book';
import { buildSearchQuery } from '#/api/search-query';
import { convertListBooks } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';
import { QueryKey } from '#/store/QueryKey';
import { AuthorRole } from '#/ui/book/author-roles';

export interface AuthorSection {
  initialBooks: MagicBook[];
  pagination?: object;
  title: string;
  type: typeof ContentsHomeSectionType.Author;
}

/** Contributors in other roles have no list of their works. */
const LISTED_ROLES: (string | undefined)[] = [
  AuthorRole.Author,
  AuthorRole.Illustrator,
  AuthorRole.Translator,
  AuthorRole.StoryWriter,
  AuthorRole.OriginalAuthor,
];

/**
 * Takes the author first, so that the inner function fits `select`. The section needs the name,
 * which is taken from the author and not from the response.
 */
const toSection =
  ({ name }: ResourceAuthor) =>
  (answer: AuthorBooks | null): AuthorSection | null => {
    if (!answer?.data) return null;
    const initialBooks = convertListBooks(answer.data.authorBooks).sort((a, b) => b.rating.score - a.rating.score);
    return { initialBooks, pagination: answer.data.pagination, title: name, type: ContentsHomeSectionType.Author };
  };

/**
 * `flatMap` drops both the `null` of an empty response and the `undefined` of a failed query, so
 * one failure doesn't hide the other authors.
 */
function combine(results: UseQueryResult<AuthorSection | null>[]) {
  const isLoading = results.some(query => query.isLoading);
  return { isLoading, sections: isLoading ? [] : results.flatMap(({ data }) => data ?? []) };
}

/** Returns a section for each author once all have loaded. Another `suffix` requests them again. */
export function useLoadAuthorBooks(authors: readonly ResourceAuthor[], adultOption: AdultOption, suffix = '') {
  // Used in the query key as well as in the search terms, so each option has its own cache entry.
  const option = adultOption.toLowerCase();
  const terms = (id: unknown) => buildSearchQuery({ adult_option: [option], author: [id], order: ['rating'] });
  return useQueries({
    combine,
    queries: authors
      .filter(({ authorId, role }) => authorId != null && LISTED_ROLES.includes(role))
      .map(author => ({
        queryKey: QueryKey.AuthorBook(String(author.authorId), option, suffix),
        queryFn: () => getAuthorBooks({ query: terms(author.authorId) }),
        select: toSection(author),
      })),
  });
}
