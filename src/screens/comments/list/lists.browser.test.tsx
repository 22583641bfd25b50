/*
 * Runs the real comment screens in a stack navigator against the test host's store, and checks
 * what they show and which requests they send. The tests centre on state that outlives a single
 * screen: stacked lists share one comment state in the query client, so each must reload its own
 * comments when it comes back to the front. Other tests cover a retry by hand, a change of comment
 * or user, and a count that arrives late. The host and its store are reset before each test.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { queryClient } from '#/store/query-client';
import { initialAccountState } from '#/store/slices';
import { host } from '#host';
import { render } from '#host/testing/render';
import { CommentReplies } from '../replies/CommentReplies';
import { SerialBookComments } from './SerialBookComments';
import { SerialEpisodeComments } from './SerialEpisodeComments';

const [WEBTOON, WEB_NOVEL] = ['20010001', '20030001'];

type Params = Record<string, object | undefined>;
const Stack = createStackNavigator<Params>();

/** Renders the comment screens in one stack, starting with a list. */
function open(name: string, bookId: string) {
  const navigation = createNavigationContainerRef<Params>();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator initialRouteName={name} screenOptions={{ animation: 'none', cardStyle: { flex: 1 }, headerShown: false }}>
        <Stack.Screen name="SerialBookComments" component={SerialBookComments} initialParams={{ bookId }} />
        <Stack.Screen name="SerialEpisodeComments" component={SerialEpisodeComments} initialParams={{ bookId }} />
        <Stack.Screen name="CommentReplies" component={CommentReplies} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  return navigation;
}

/**
 * Writes the account straight into the query cache, without going through a login. Different
 * values of idx stand for different users.
 */
const signIn = (idx: number) => queryClient.setQueryData(['Account'], { ...initialAccountState, user: { idx, id: String(idx) } });

/** Text of the front screen's comments, whose episode titles name the serial. */
const firstComment = () => page.getByTestId('comment').elements().at(-1)?.parentElement?.parentElement?.textContent ?? '';
const requestsOf = async (path: string) => (await host.store.requests()).filter(request => request.path === path);

beforeEach(async () => {
  host.reset();
  await host.store.reset();
});

test('a failed first page is requested again only by hand, without repeating the best comments', async () => {
  const path = `/serial-comment/${WEBTOON}`;
  await host.store.answer({ path }, { status: 500 });
  open('SerialEpisodeComments', WEBTOON);
  const refresh = page.getByText('새로고침');
  await expect.element(refresh).toBeVisible();
  // A failed first page sets isServiceError and resolves instead of rejecting, so nothing asks
  // again before the press on the button.
  expect(await requestsOf(path)).toHaveLength(1);

  // Ends the prepared 500 answers, so that the request sent by the click can succeed.
  await host.store.reset();
  await userEvent.click(refresh);
  await expect.poll(() => page.getByTestId('comment').elements().length).toBeGreaterThan(5);
  // The first try stored the three best comments before its page failed. The retry must clear them
  // before loading, or they would be stored twice, as six.
  expect(page.getByText('Best', { exact: true }).elements()).toHaveLength(3);
});

test('stacked lists never show the comments of another list', async () => {
  const navigation = open('SerialBookComments', WEBTOON);
  const openAbove = (name: string, bookId: string) => navigation.dispatch(StackActions.push(name, { bookId }));
  await expect.poll(firstComment).toContain('겨울 대공의 등대지기');
  await userEvent.click(page.getByText('최신순'));
  // Waits until the new order has reached the store, so that the first two requests are certain to
  // be recorded before other lists take over the state.
  await expect.poll(async () => (await requestsOf(`/serial-comment/${WEBTOON}/aggregate`)).at(-1)?.query.sort).toBe('RECENT_FIRST');

  // The serial's own id is that of its first episode.
  openAbove('SerialEpisodeComments', WEBTOON);
  await expect.poll(() => page.getByText('Best', { exact: true }).elements().length).toBe(3);
  openAbove('SerialBookComments', WEB_NOVEL);
  await expect.poll(firstComment).toContain('탑 아래 국밥집');
  // Searches the whole page, including the screens that the stack keeps mounted below the front
  // one. They must not draw the web novel's comments as theirs, nor keep showing their own.
  expect(page.getByText('겨울 대공의 등대지기', { exact: false }).elements()).toEqual([]);

  // Removes the two upper lists, so that the serial list from the start of the test is in front
  // again and has to load anew.
  navigation.dispatch(StackActions.pop(2));
  await expect.poll(firstComment).toContain('겨울 대공의 등대지기');
  expect(page.getByText('Best', { exact: true }).elements()).toEqual([]);
  // One request for the first visit, one for the chosen order and one for the return. The last is
  // again RECENT_FIRST because useCommentList keeps the choice in the screen's own state and
  // writes it back when its turn begins.
  expect((await requestsOf(`/serial-comment/${WEBTOON}/aggregate`)).map(({ query }) => query.sort)).toEqual([
    'MOST_LIKED',
    'RECENT_FIRST',
    'RECENT_FIRST',
  ]);
});

test('a screen that switches to another comment reloads the replies', async () => {
  const navigation = open('SerialBookComments', WEBTOON);
  await expect.poll(firstComment).not.toBe('');
  const { comments } = queryClient.getQueryData<{ comments: { bookId: string; commentId: number; content: string; replyCount: number }[] }>(
    ['Comment'],
  )!;
  // Both comments need replies of their own, otherwise the comparison at the end would have
  // nothing to compare.
  const [first, second] = comments.filter(({ replyCount }) => replyCount > 2);
  navigation.navigate('CommentReplies', first);
  await expect.element(page.getByTestId('reply').first()).toBeVisible();
  const firstReplies = queryClient.getQueryData<{ replies: object[] }>(['CommentReplies'])!.replies;
  // Changes the parameters of the open screen instead of pushing a new one, so the same mounted
  // component has to notice the other comment.
  navigation.setParams(second);
  await expect
    .poll(() => queryClient.getQueryData(['CommentReplies']))
    .toMatchObject({ comment: { content: second!.content }, isLoading: false });
  const { replies } = queryClient.getQueryData<{ replies: object[] }>(['CommentReplies'])!;
  // One page holds at most 50 replies: a comment with 3 replies gives 3, one with 70 gives 50.
  expect(replies.length).toBe(Math.min(second!.replyCount, 50));
  // A first page is placed in front of replies already in the state, so replies of the earlier
  // comment would remain if the state were not reset.
  expect(replies).not.toContainEqual(firstReplies[0]);
});

test('a list stays when the user signs in, and reloads for another user', async () => {
  const path = `/serial-comment/${WEBTOON}/aggregate`;
  open('SerialBookComments', WEBTOON);
  await expect.poll(firstComment).not.toBe('');
  signIn(1);
  // The request for reports shows that the list has reacted to the sign-in. Only then does the
  // unchanged number of page requests prove that it did not reload.
  await expect.poll(() => requestsOf(`/serial-comment/${WEBTOON}/my/reports`)).toHaveLength(1);
  expect(await requestsOf(path)).toHaveLength(1);
  signIn(2);
  await expect.poll(() => requestsOf(path)).toHaveLength(2);
});

test('the bar shows no number until the comment count has loaded', async () => {
  // Holds back the answer for the count alone, so the comments can appear while the number is
  // still unknown.
  const release = await host.store.hold({ path: `/serial-comment/${WEBTOON}/aggregate/count` });
  open('SerialBookComments', WEBTOON);
  await expect.poll(firstComment).not.toBe('');
  const title = page.getByRole('heading', { name: '전체 댓글' });
  const count = () => title.element().nextElementSibling?.textContent;
  expect(count()).toBe('');
  await release();
  // Accepts a number such as 7 or 1,234, but neither 0 nor an empty text.
  await expect.poll(count).toMatch(/^[1-9][\d,]*$/);
});
