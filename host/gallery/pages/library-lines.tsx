/*
 * Draws library lines in many states from one real followed book. Page loads that book as a
 * signed-in reader and hands it to Lines twice, once with the series states and once with those of
 * single books. Each state names just the fields that differ, and Lines lays them over the loaded
 * item. The state's name doubles as the subtitle, so a line says which case it shows.
 */
import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { UserInterestBookDocument, type UserInterestBookQuery } from '#/api/graphql/followed-titles';
import { fetcher } from '#/api/GraphQLApi';
import { buildInterestContentsWithLibraryBook, type InterestContentsWithLibraryBook } from '#/models/library/followed-titles/items';
import { INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES } from '#/models/library/followed-titles/pages';
import { BookDescription } from '#/screens/library/book-line/BookDescription';
import { LibraryBook } from '#/screens/library/book-line/LibraryBook';
import { LibraryListFooter } from '#/screens/library/book-line/LibraryListFooter';
import { ProductRestrictionType } from '#/ui/book/product-restriction';
import { host } from '#host';
import { Group } from '../parts';

export const title = 'Library: lines';

const LONG_TITLE = '회귀했더니 제국의 막내 황녀가 되어버린 건에 대하여: 북부 대공과 마탑주와 그 밖의 모든 사정';
const ignore = () => {};

type Item = InterestContentsWithLibraryBook;
/**
 * Book fields are partial because they are merged into the loaded book. The restriction and
 * ownership are no part of the item; they go to the line as separate props.
 */
type State = Partial<Omit<Item, 'book' | 'type'>> & {
  book?: Partial<Item['book']>;
  restriction?: ProductRestrictionType;
  ownership?: { recentReadDisplayText: string; type: 'RENT_EXPIRED' | 'VALID' };
};

const series = (isCompleted: boolean) => ({ id: '1', isCompleted });
const up = [{ backgroundColors: null, text: null, type: 'UP' as const, urls: null }];
/**
 * Just the original cover size is replaced, so the proportions differ from the picture itself: 100
 * by 200 is twice as high as wide, and 200 by 200 is square.
 */
const size = (width: number, height: number) => ({ originalCoverSize: { height, width } });

const SERIES: Record<string, State> = {
  'nothing new': { newReleaseCount: 0 },
  'new episodes': { newReleaseCount: 5, book: { badges: up, series: series(false) } },
  'many new episodes': { newReleaseCount: 120, book: { badges: up, series: series(true) } },
  'long title': { newReleaseCount: 98, title: LONG_TITLE, book: { badges: up, series: series(true) } },
};
const SINGLE: Record<string, State> = {
  plain: {},
  lent: { ownership: { recentReadDisplayText: '2일 남음', type: 'VALID' } },
  'no longer lent': { ownership: { recentReadDisplayText: '대여 만료', type: 'RENT_EXPIRED' } },
  'narrow cover': { book: size(100, 200) },
  'low cover': { book: size(200, 200) },
  'cover hidden': { restriction: ProductRestrictionType.HIDDEN_COVER },
  'for adults, to others': { restriction: ProductRestrictionType.ADULTS_ONLY, book: { isAdultOnly: true } },
  'for adults': { book: { isAdultOnly: true } },
};

async function loadFollowed() {
  // The user has to be set before the request goes out, since the followed titles belong to that
  // reader. The list needs at least one entry, as its first item becomes the model for the page.
  await host.user('reader');
  const load = fetcher<UserInterestBookQuery>(UserInterestBookDocument, INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES);
  return buildInterestContentsWithLibraryBook((await load()).userInterestBook.items[0]!);
}

function Lines({ item, states, type }: { item: Item; states: Record<string, State>; type: 'SERIES' | 'SINGLE_BOOK' }) {
  // The badges are emptied before the state's book is spread, so a badge shows only where a state
  // asks for it. What remains in state after the destructuring is the release count and the title;
  // without a title, the loaded one is used.
  return Object.entries(states).map(([name, { book, ownership, restriction, ...state }]) => (
    <View key={name} style={{ width: 358, height: 101 }}>
      <LibraryBook
        book={{ ...item.book, badges: [], ...book }}
        BookDescription={
          <BookDescription latestOwnership={ownership} newReleaseCount={state.newReleaseCount} subtitle={name} type={type} />
        }
        displayTitle={state.title ?? item.title}
        productRestrictionType={restriction}
        type={type}
        onPressBook={ignore}
      />
    </View>
  ));
}

export function Page() {
  const { data: item } = useQuery({ queryKey: ['gallery', 'followed'], queryFn: loadFollowed });
  if (!item) return null;
  return (
    <>
      <Group title="Series">
        <Lines item={item} states={SERIES} type="SERIES" />
      </Group>
      <Group title="Single books">
        <Lines item={item} states={SINGLE} type="SINGLE_BOOK" />
      </Group>
      <Group title="The end of a list: more to come">
        <LibraryListFooter isFetchingNextPage />
      </Group>
    </>
  );
}
