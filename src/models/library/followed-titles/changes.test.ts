/*
 * Tests that the loaded pages stay in step with the server while titles are followed and
 * unfollowed. A simulated server holds the followed titles; random steps either load a page or
 * toggle a title and pass the change to `applyChange`. Two fixed cases then check the total.
 */
import { expect, test } from 'vitest';
import type { UserInterestBookEntry, UserInterestBookQuery, UserInterestBookQueryVariables } from '#/api/graphql/followed-titles';
import { getNextPage, joinPages } from '../pages';
import { applyChange } from './changes';
import { sortItems } from './orders';
import { INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES, type InterestContentsPages } from './pages';

/**
 * Days outside January roll over: 0 is 31 December 2025 and 39 is 8 February 2026.
 */
const day = (number: number) => new Date(Date.UTC(2026, 0, number)).toISOString();

/** Titles that each sort order arranges differently, some with equal sort keys. */
const CATALOGUE = Array.from({ length: 60 }, (_, index) => ({
  bookId: String(100 + index),
  bookShell: { book: { category: { id: index % 3 }, series: null } },
  isNotificationOn: true,
  lastEnabledAt: day((index * 7) % 40),
  lastRegDate: day((index * 11) % 30),
  title: `작품 ${(index * 13) % 50}`,
  type: 'SINGLE_BOOK',
})) as unknown as UserInterestBookEntry[];

/**
 * Returns a repeatable sequence of numbers from 0 to `below` - 1, so a failing seed can be run
 * again. The seed mustn't be 0, or the state would stay 0. The products stay below 2 ** 53 and are
 * therefore exact.
 */
function createRandom(seed: number) {
  let state = seed;
  return (below: number) => (state = (state * 48_271) % 2_147_483_647) % below;
}

const idsOf = (entries: readonly UserInterestBookEntry[]) => entries.map(({ bookId }) => bookId);

test.each(['UPDATE', 'REG_DATE', 'TITLE'] as const)(
  'scrolling to the end in sort order %s shows every title once, despite titles followed and unfollowed elsewhere',
  orderFilter => {
    for (let seed = 1; seed <= 300; seed += 1) {
      const random = createRandom(seed * 7919);
      // About one run in three filters by category, which also covers changes to titles that the
      // list doesn't show.
      const categoryIncludes = random(3) ? [] : [0, 1];
      const variables: UserInterestBookQueryVariables = { ...INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES, categoryIncludes, orderFilter };
      const followed = new Set(CATALOGUE.filter(() => random(3) > 0));
      // Sorted and filtered anew on each call, so that it reflects the titles followed at that
      // moment.
      const onServer = () =>
        sortItems(
          orderFilter,
          [...followed].filter(({ bookShell: { book } }) => !categoryIncludes.length || categoryIncludes.includes(book.category!.id)),
        );
      const load = ({ limit, offset } = variables.pagination): UserInterestBookQuery => ({
        userInterestBook: { items: onServer().slice(offset, offset + limit), totalItemCount: onServer().length },
      });

      let data: InterestContentsPages = { pageParams: [undefined], pages: [load()] };
      const loadNext = () => {
        const next = getNextPage(data.pages);
        if (next) data = { pageParams: [...data.pageParams, next], pages: [...data.pages, load(next.pagination)] };
        return Boolean(next);
      };
      const shown = () => data.pages.flatMap(page => page.userInterestBook.items);

      for (let step = random(40); step > 0; step -= 1) {
        const entry = CATALOGUE[random(CATALOGUE.length)]!;
        if (random(4) === 0) {
          loadNext();
        } else {
          // `delete` tells whether the title was followed, which makes each such step a toggle.
          const isFollowed = followed.delete(entry);
          if (!isFollowed) followed.add(entry);
          data = applyChange(data, variables, { bookId: entry.bookId, interestBook: isFollowed ? null : entry });
        }
        // The loaded titles must be exactly the start of the server's list after each step. A gap
        // or a duplicate would shift the rest.
        expect(idsOf(shown()), `seed ${seed}`).toEqual(idsOf(onServer().slice(0, shown().length)));
      }
      // The condition does the loading. The limit of 20 keeps paging that never ends from hanging
      // the test.
      for (let loads = 0; loads < 20 && loadNext(); loads += 1);
      // Compares the whole list, since paging that stops too early would still pass the check
      // above.
      expect(idsOf(shown()), `seed ${seed}`).toEqual(idsOf(onServer()));
    }
  },
);

test.each([
  ['all titles loaded', 8, 8],
  ['more titles on the server', 10, 25],
])('unfollowing a title lowers the total and following it again raises it, with %s', (_, loaded, totalItemCount) => {
  const variables = INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES;
  const items = sortItems(variables.orderFilter, CATALOGUE).slice(0, loaded);
  const { bookId } = items[0]!;
  const gone = applyChange({ pageParams: [undefined], pages: [{ userInterestBook: { items, totalItemCount } }] }, variables, { bookId });
  expect(joinPages(gone.pages)).toEqual({ items: items.slice(1), totalItemCount: totalItemCount - 1 });
  const back = joinPages(applyChange(gone, variables, { bookId, interestBook: items[0] }).pages);
  // With 10 of 25 titles loaded, unfollowing leaves 9 of 24. Following again sorts the title in at
  // the front and cuts off the last one, which gives 9 of 25.
  expect(back).toEqual({ items: loaded < totalItemCount ? items.slice(0, -1) : items, totalItemCount });
});
