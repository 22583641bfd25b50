/*
 * Renders a whole comment in a real browser and checks what the user can read and press. One table
 * covers the actions for own, private and blocked comments; a second test follows a spoiler from
 * covered to uncovered. Both go through show, then read the page's themed texts.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import type { CommentItem } from '#/api/comment-records';
import { render } from '#host/testing/render';
import { SerialBookComment } from './SerialBookComment';

const Stack = createStackNavigator();

/**
 * The content holds markup on purpose: finding it unchanged in textContent proves that it is shown
 * as plain text. None of the optional flags is set, so each case adds its own.
 */
const base: CommentItem = {
  bookId: '1',
  commentId: 1,
  content: '<b>본문</b>',
  created: '',
  likeCount: 0,
  replyCount: 1234,
  userId: 'a',
  userIdx: 7,
};

/**
 * The key is built from the arguments, so a second call with other ones mounts a new tree and no
 * uncovered spoiler carries over. Given props come after canRemove and can override it.
 */
function show(comment: Partial<CommentItem>, props: { canRemove?: boolean; isReplyComment?: boolean } = {}) {
  const presses = { onPressLike: vi.fn(), onPressReply: vi.fn(), selectEditComment: vi.fn() };
  const Screen = () => <SerialBookComment canRemove comment={{ ...base, ...comment }} screenName="" {...props} {...presses} />;
  render(
    <NavigationContainer key={JSON.stringify([comment, props])}>
      <Stack.Navigator screenOptions={{ animation: 'none', headerShown: false }}>
        <Stack.Screen name="SerialBookComments">{Screen}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

const texts = () =>
  page
    .getByTestId('themedText')
    .elements()
    .map(({ textContent }) => textContent);
/**
 * Keeps the order on the page, so the expectations also check the order of the actions.
 */
const actions = () => texts().filter(text => ['삭제', '수정', '신고', '차단', '차단 해제'].includes(text!));

test.each<[string, Partial<CommentItem>, Parameters<typeof show>[1], string[]]>([
  ['own', { isMyComment: true }, {}, ['삭제', '수정']],
  ['own and private', { isMyComment: true, blindType: 'X' }, {}, ['삭제']],
  ['own above its replies', { isMyComment: true }, { canRemove: false, isReplyComment: true }, ['수정']],
  ['own and private above its replies', { isMyComment: true, blindType: 'X' }, { canRemove: false }, []],
  ["another's", {}, {}, ['신고', '차단']],
  ['of a blocked writer', { isScreened: true }, {}, ['신고', '차단 해제']],
])('actions on a comment: %s', (_, comment, props, expected) => {
  show(comment, props);
  expect(actions()).toEqual(expected);
  // The line must go along with the last action.
  expect(page.getByTestId('verticalLine').elements()).toHaveLength(expected.length ? 1 : 0);
});

test('a spoiler is covered from the first render, and uncovering it shows no private text', async () => {
  show({ isSpoiler: true });
  expect(texts()).not.toContain(base.content);
  await userEvent.click(page.getByText('댓글 보기'));
  expect(texts()).toContain(base.content);

  // All three reasons to hide apply here; the private notice must win over the blocked writer's.
  show({ isSpoiler: true, blindType: 'X', isScreened: true });
  await userEvent.click(page.getByText('댓글 보기'));
  expect(texts()).toContain('비공개 댓글입니다.');
  expect(texts()).not.toContain(base.content);
});
