/*
 * Draws two kinds of late section from answers laid into the query cache beforehand. One fetched
 * book list is cut to each size and stored under both query keys, and Page holds back the sections
 * until that is done. The case name links the two sides: it is the section's resource URL and also
 * the cache key.
 */
import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';
import { getResourceItems } from '#/api/store-home-views';
import type { PlainSection } from '#/models/store-home/sections';
import { QueryKey } from '#/store/QueryKey';
import { Group } from '../parts';
import { ShownSection } from '../sections';

export const title = 'Books that come after their page';

/**
 * Odd ids get a link to more details and even ones none. With ids 1, 2, 3 and 11, 12, 13, the
 * middle case of each layout goes without.
 */
const section = (id: number, layout: 'AiRecommendation' | 'PreExclusive', name: string): PlainSection => ({
  contents: {},
  id,
  isLazyMountRequired: true,
  items: [],
  itemsAsyncResourceUrl: name,
  itemsFilter: null,
  layout,
  moreDetailsResourceUrl: id % 2 ? name : undefined,
  needLoginForItemsAsync: layout === 'AiRecommendation',
  title: '오직 쿠보에만 있는 이야기',
});

const KINDS = {
  '15 books': { count: 15, userId: 'reader' },
  'Two, for a reader with a long name': { count: 2, userId: 'reader_of_everything_that_has_pages' },
  'None: nothing is drawn': { count: 0, userId: 'reader' },
};

/** Puts responses into the cache, since these sections load nothing outside a screen or without a user. */
async function layAnswers(client: QueryClient) {
  const answer = (await getResourceItems('/v2/book-list?exclusive=1&limit=15&camel_case=true'))!;
  for (const [name, { count, userId }] of Object.entries(KINDS)) {
    const items = answer.data.items.slice(0, count);
    client.setQueryData(QueryKey.AsyncSection(name), { ...answer, data: { items } });
    const title = { postfix: '님을 위한 추천', userId };
    client.setQueryData(QueryKey.AiRecommendation(name), { ...answer, data: { items, title } });
  }
  // The query needs a value other than undefined, and a truthy one lets Page pass its check.
  return true;
}

export function Page() {
  const client = useQueryClient();
  const { data } = useQuery({ queryKey: ['gallery', 'late-books'], queryFn: () => layAnswers(client) });
  if (!data) return null;
  return (['AiRecommendation', 'PreExclusive'] as const).flatMap((layout, row) =>
    Object.keys(KINDS).map((name, index) => (
      <Group key={`${layout}${name}`} title={`${layout}: ${name}`}>
        <ShownSection section={section(row * 10 + index + 1, layout, name)} />
      </Group>
    )),
  );
}
