/*
 * Runs the comment hooks against a test store that can refuse or hold requests, and checks what
 * the user would see. `open` sets the user, loads an episode's first comments and the replies to
 * the user's own comment, and returns the hooks together with `read`, which gives the current
 * state of both lists. The tests then call the hooks as presses would, and compare the lists and
 * the recorded toasts with what the store accepted. Two further groups cover a user who leaves a
 * screen, or signs in as someone else, while an answer is pending.
 */
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { type CommentItem, CommentSortType, ReportReason } from '#/api/comment-records';
import { getEpisodeCommentsCount } from '#/api/comments';
import { RouteName } from '#/base/route-names';
import { appNavigation } from '#/store/late-answers';
import { createQueryClient } from '#/store/query-client';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { host } from '#host';
import { expectHeld } from '#host/testing/held';
import { runHook } from '#host/testing/run-hook';
import { runOnScreen } from '#host/testing/run-on-screen';
import { confirmBlock, confirmUnblock } from '../item/dialogs';
import { loadAllComments } from '../loading/comment-pages';
import { loadComment, loadReplies } from '../loading/reply-data';
import { isShown } from '../state/changes';
import { useComment } from '../state/useComment';
import { useCommentReplies } from '../state/useCommentReplies';
import { useClickLike } from './useClickLike';
import { useComments } from './useComments';
import { useReportComment } from './useReports';
import { useUserBlock } from './useUserBlock';
import { useDeleteComment, useRegisterComment, useReviseComment } from './useWriteComment';
import { useDeleteReply, useRegisterReply } from './useWriteReply';

const EPISODE = '20010001';
/**
 * What was sent to the error tracker, used to show that an expected refusal isn't logged as an
 * error.
 */
const reports = () => host.vendors('sentry').filter(({ method }) => method === 'send');
/**
 * The empty implementation keeps toasts from being drawn while their calls are still recorded.
 */
const toasts = vi.spyOn(ToastHandler, 'showToast').mockImplementation(() => {});
/**
 * Returns the toast types since the last call and empties the record, so each expectation covers
 * just the steps before it. Calling it without using the result discards earlier toasts.
 */
const shownToasts = () => {
  const types = toasts.mock.calls.map(([type]) => type);
  toasts.mockClear();
  return types;
};

// The toast spy lives as long as the module, so its calls would otherwise leak from one test into
// the next.
beforeEach(async () => {
  host.reset();
  toasts.mockClear();
  await host.store.reset();
});

/** Loads the serial's newest comments and the replies to the user's own comment. */
async function open(user: string) {
  // The user comes first, because `isMyComment` in the loaded lists depends on who is asking.
  await host.user(user);
  const view = await runHook(createQueryClient(), () => {
    const comments = useComment();
    const replies = useCommentReplies();
    return {
      block: useUserBlock(),
      comments,
      deleteComment: useDeleteComment(),
      deleteReply: useDeleteReply(),
      like: useClickLike(),
      register: useRegisterComment(),
      registerReply: useRegisterReply(),
      replies,
      report: useReportComment(),
      revise: useReviseComment(comments.comments?.find(({ isMyComment }) => isMyComment)),
    };
  });
  const { comments, replies } = view.current;
  comments.updateState({ bookId: EPISODE });
  await loadAllComments(comments, 0, CommentSortType.RecentFirst);
  // The user must have a comment on the first page. Without one, `own` is undefined and the next
  // lines throw.
  const own = comments.read().comments!.find(({ isMyComment }) => isMyComment)!;
  comments.updateState({ commentsCount: 60, myComment: own });
  // Links hold ids as strings.
  replies.updateState({ bookId: String(own.bookId), commentId: String(own.commentId) });
  await Promise.all([loadComment(replies), loadReplies(replies, 0)]);
  // Waits until a render has the replies. `screen` is a snapshot of that render, and its `revise`
  // stays bound to the comment rendered then, while `read` always gives the current state.
  await expect.poll(() => view.current.replies.replies).toBeTruthy();
  return { own, read: () => [comments.read(), replies.read()] as const, screen: view.current, view };
}

// Both reasons run the same steps and differ just in the status, 500 or 401. A reply is written
// first, so that there is one to delete.
test.each(['an error', 'a login that has ended'])('an action refused because of %s is undone, with only an error toast', async reason => {
  const { own, read, screen } = await open('newcomer');
  await screen.registerReply('답글');
  const reply = read()[1].replies!.at(-1)!;
  const other = read()[0].comments!.find(({ isMyComment }) => !isMyComment)!;
  expect([reply.isMyReply, shownToasts()]).toEqual([true, ['AddReply']]);
  // The same comment is held twice, in the list and above its replies. Both copies must count the
  // new reply.
  const counts = [read()[0].comments!.find(({ isMyComment }) => isMyComment)!.replyCount, read()[1].comment!.replyCount];
  expect(counts).toEqual([own.replyCount + 1, own.replyCount + 1]);

  // Taken after the accepted reply, so undoing an action must lead back to this state and not to
  // the one that `open` loaded.
  const before = read();
  await host.store.answer({ service: 'reading' }, { status: reason === 'an error' ? 500 : 401 });
  // Blocking is refused by its path, apart from the answer set for the `reading` service.
  await host.store.answer({ path: '/v2/users/screen-writer' }, { status: reason === 'an error' ? 500 : 401 });
  const actions = [
    () => screen.like(own.commentId),
    () => screen.revise('고친 글', true),
    () => screen.deleteComment(own.commentId),
    () => screen.register('새 글', false),
    () => screen.registerReply('또'),
    () => screen.deleteReply(reply.replyId),
    () => screen.report(other.commentId, ReportReason.Slander),
    () => screen.block(other.userIdx, true),
  ];
  // The actions run one after another against the same `before`, so a change that one of them
  // failed to undo would also break the checks after it.
  for (const act of actions) {
    await act();
    expect(read()).toMatchObject(before);
    // Exactly one toast an action: neither a success toast nor a second error.
    expect(shownToasts()).toEqual(['InterestContentsError']);
  }
});

test('a like shows at once, and quick presses end with what the server accepted', async () => {
  const { own, read, screen } = await open('newcomer');
  // Gives the like count in the list, then the one above the replies. `sortType` tells the two
  // states apart, as the list's state has it.
  const likes = () =>
    read().map(
      state => ('sortType' in state ? state.comments!.find(({ commentId }) => commentId === own.commentId) : state.comment)!.likeCount,
    );
  const [count] = likes();
  const path = `/serial-comment/${EPISODE}/comments/${own.commentId}/like`;
  // Not awaited, so the next line sees the count before the store has answered.
  const first = screen.like(own.commentId);
  expect(likes()).toEqual([count! + 1, count! + 1]);
  // The second press reads the state already changed by the first, so it takes the like back: from
  // count + 1 to count.
  const second = screen.like(own.commentId);
  expect(likes()).toEqual([count, count]);
  await Promise.all([first, second]);
  const sent = (await host.store.requests()).filter(request => request.path === path).map(({ method }) => method);
  // The order matters: a DELETE that overtook the POST would leave the comment liked on the
  // server.
  expect(sent).toEqual(['POST', 'DELETE']);

  await host.store.answer({ path }, { status: 500 });
  // With both requests refused, the value last agreed on is still "not liked", which is also what
  // the second press shows, so the count ends where it began.
  await Promise.all([screen.like(own.commentId), screen.like(own.commentId)]);
  expect(likes()).toEqual([count, count]);
});

test('after quick revisions, a comment shows the last accepted text', async () => {
  const { own, read, view } = await open('newcomer');
  const shown = () => [read()[0].comments!.find(({ commentId }) => commentId === own.commentId), read()[1].comment];
  const path = `/serial-comment/${EPISODE}/comments/${own.commentId}`;
  // Holds the first PUT until the second revision is on screen, so the two overlap for certain.
  // `times: 1` limits the given status to the first request; the second gets the standing 500.
  const reviseTwice = async (firstReply: { status: number }) => {
    const release = await host.store.hold({ method: 'PUT', path }, { ...firstReply, times: 1 });
    const first = view.current.revise('하나', false);
    // `revise` is bound to the comment of its render. Waiting for the new text makes the next
    // `view.current.revise` start from the first revision, as a second press would.
    await expect.poll(() => view.current.comments.comments!.find(({ isMyComment }) => isMyComment)!.content).toBe('하나');
    const second = view.current.revise('둘', true);
    await expect.poll(() => shown()[0]?.content).toBe('둘');
    await release();
    return Promise.all([first, second]);
  };
  await host.store.answer({ method: 'PUT', path }, { status: 500 });
  // Both are refused, so the text goes back to the original and not to the first revision, from
  // which the second one started. The single toast comes from the last response.
  expect(await reviseTwice({ status: 500 })).toEqual([false, false]);
  for (const comment of shown()) expect(comment).toMatchObject({ content: own.content, isSpoiler: own.isSpoiler });
  expect(shownToasts()).toEqual(['InterestContentsError']);

  // The first is accepted and the second refused, so the comment returns to the first text along
  // with its spoiler flag, false, although the second had set it to true.
  expect(await reviseTwice({ status: 204 })).toEqual([true, false]);
  for (const comment of shown()) expect(comment).toMatchObject({ content: '하나', isSpoiler: false });
});

test('a comment opened by a link can be liked and reported, though no list holds it', async () => {
  const { read, screen } = await open('newcomer');
  const other = read()[0].comments!.find(({ isMyComment, isLikedComment }) => !isMyComment && !isLikedComment)!;
  // Stands in for opening a link: the comment is put above the replies, and the loop then empties
  // the list that held it.
  screen.replies.updateState({ comment: other });
  // Two ways for the list to lack the comment: it belongs to another book, or it has been reset
  // and has no book. In both, the comment and its book id must come from the replies' state.
  for (const leave of [() => screen.comments.updateState({ bookId: '20030001' }), screen.comments.resetState]) {
    screen.comments.resetComments();
    leave();
    await screen.like(other.commentId);
    expect(read()[1].comment).toMatchObject({ isLikedComment: true, likeCount: other.likeCount + 1 });
    // The second press restores the count, so the next round starts from the same values.
    await screen.like(other.commentId);
    expect(read()[1].comment).toMatchObject({ isLikedComment: false, likeCount: other.likeCount });
  }
  // After the reset no list is open to note the first report, so the second one is sent as well,
  // and the server's conflict answer leads to `ReportAlready`.
  await screen.report(other.commentId, ReportReason.Promotion);
  await screen.report(other.commentId, ReportReason.Promotion);
  expect(shownToasts()).toEqual(['ReportComplete', 'ReportAlready']);
});

test('a comment or reply written before the last page has loaded is not listed twice', async () => {
  const { read, screen } = await open('reader');
  await screen.register('새 글', false);
  // Asks for the page from offset 50, on top of the 50 comments that `open` loaded. The 100 ids
  // must all differ.
  await loadAllComments(screen.comments, 50, CommentSortType.RecentFirst);
  const ids = read()[0].comments!.map(({ commentId }) => commentId);
  expect([ids.length, new Set(ids).size]).toEqual([100, 100]);

  await loadAllComments(screen.comments, 0, CommentSortType.MostLiked);
  // More than 50 replies are needed, so that the first page isn't the last one and the written
  // reply is added before the rest has loaded.
  const long = read()[0].comments!.find(({ replyCount }) => replyCount > 50)!;
  screen.replies.resetState();
  screen.replies.updateState({ bookId: long.bookId, commentId: long.commentId });
  await Promise.all([loadComment(screen.replies), loadReplies(screen.replies, 0)]);
  await screen.registerReply('답글');
  expect(read()[1].replies!.at(-1)).toMatchObject({ content: '답글' });
  // Already includes the accepted reply. The refused one below must leave it unchanged.
  const count = read()[1].comment!.replyCount;

  // A refused reply isn't mistaken for an older one with the same text.
  screen.replies.updateState({ replies: read()[1].replies!.slice(0, 50) });
  await host.store.answer({ method: 'POST', service: 'reading' }, { status: 500, times: 1 });
  // Drops the toasts so far, so the next check sees those of the refused reply alone.
  shownToasts();
  await screen.registerReply('답글');
  expect([read()[1].comment!.replyCount, shownToasts()]).toEqual([count, ['InterestContentsError']]);

  // The rest of the replies now arrives, with the one written earlier among them. List length,
  // distinct ids and the comment's own count must all agree.
  await loadReplies(screen.replies, 50);
  const { comment, isLast, replies } = read()[1];
  expect([isLast, replies!.length, new Set(replies!.map(({ replyId }) => replyId)).size]).toEqual([
    true,
    comment!.replyCount,
    comment!.replyCount,
  ]);
});

test('blocking and unblocking a writer leaves other blocked writers as they were', async () => {
  const { read, screen } = await open('reader');
  // A set of writers, since one blocked writer may have several comments in the list.
  const hidden = () => new Set(read()[0].comments!.flatMap(({ isScreened, userId }) => (isScreened ? [userId] : [])));
  // Loads three more pages behind the first, so that the list reaches comments of a writer who was
  // blocked before the test.
  for (const offset of [50, 100, 150]) await loadAllComments(screen.comments, offset, CommentSortType.RecentFirst);
  const [old] = hidden();
  expect(old).toBe('rain_***');
  const other = read()[0].comments!.find(({ isMyComment, isScreened }) => !isMyComment && !isScreened)!;
  await screen.block(other.userIdx, true);
  expect(hidden()).toEqual(new Set([old, other.userId]));
  // Lifting the new block must bring back that writer's comments alone. A change applied to all
  // hidden comments would also empty `old` from the set.
  await screen.block(other.userIdx, false);
  expect(hidden()).toEqual(new Set([old]));
  await screen.block(read()[0].comments!.find(({ isScreened }) => isScreened)!.userIdx, false);
  expect([hidden().size, shownToasts()]).toEqual([0, ['UserBlocked', 'UserUnblocked', 'UserUnblocked']]);
});

test('a second report of a comment says that it was already reported', async () => {
  const { read, screen } = await open('newcomer');
  const [one, two] = read()[0].comments!.filter(({ isMyComment }) => !isMyComment);
  await screen.report(one!.commentId, ReportReason.Promotion);
  // Answered from `reportedIds`, without a request.
  await screen.report(one!.commentId, ReportReason.Promotion);
  await screen.report(two!.commentId, ReportReason.Promotion);
  // Forgets the reports noted locally, so the next one reaches the server, which answers with a
  // conflict.
  screen.comments.updateState({ reportedIds: undefined });
  await screen.report(two!.commentId, ReportReason.Promotion);
  expect(shownToasts()).toEqual(['ReportComplete', 'ReportAlready', 'ReportComplete', 'ReportAlready']);
  // The conflict notes the id again. The first comment's id is gone, because the list was cleared
  // in between.
  expect(read()[0].reportedIds).toEqual([two!.commentId]);
  // A conflict is an expected answer and must not be logged as an error.
  expect(reports()).toEqual([]);
});

test('a revision shows on every screen, and a deleted comment can be written again', async () => {
  const { own, read, screen } = await open('newcomer');
  await screen.revise('고친 글', true);
  expect(read()[1].comment).toMatchObject({ content: '고친 글', isSpoiler: true });
  await screen.deleteComment(own.commentId);
  // Entries pass through `isShown` first, so this holds whether a deletion removes the entry or
  // just marks it.
  expect(
    read()[0]
      .comments!.filter(isShown)
      .some(({ isMyComment }) => isMyComment),
  ).toBe(false);
  await screen.register('새 글', false);
  expect(read()[0].myComment).toMatchObject({ content: '새 글', userId: 'firstsnow' });
  // Neither the accepted revision nor the new comment shows a toast; the deletion does.
  expect(shownToasts()).toEqual(['RemoveComment']);
});

/**
 * Has no `isLikedComment`, so a press on its like means liking it.
 */
const comment: CommentItem = { bookId: EPISODE, commentId: 7, content: '', created: '', likeCount: 0, replyCount: 0, userIdx: 7 };

// Each row gives what must not open, the check during which the user leaves, and the press that
// starts it.
test.each<[string, 'network' | 'account', (presses: ReturnType<typeof useComments>) => Promise<void>]>([
  ['list of replies', 'network', ({ onPressReply }) => onPressReply(comment)],
  ['login for a like', 'network', ({ onPressLike }) => onPressLike(comment)],
  ['question', 'network', () => confirmUnblock(comment, () => {})],
  ['login for a question', 'network', () => confirmBlock(comment, () => {})],
  ['question', 'account', () => confirmBlock(comment, () => {})],
])('no %s opens over the next screen if the user leaves during the %s check', async (_, check, press) => {
  const view = await runOnScreen(() => useComments('all_comments'), [RouteName.CommentReplies, RouteName.Settings]);
  const answers: (() => void)[] = [];
  // Gives a promise that stays pending until its entry in `answers` is called, which lets the test
  // choose when the check ends.
  const answerLate = <Answer>(answer: Answer) => new Promise<Answer>(resolve => answers.push(() => resolve(answer)));
  // The late answer is a signed-in user, so that the question would open if leaving the screen
  // were ignored.
  if (check === 'account') host.answer('RNAccountManager', 'getUser', () => answerLate({ id: 'x', idx: 1 }));
  else {
    const fetch = vi.spyOn(NetInfo, 'fetch').mockImplementation(() => answerLate({ type: 'wifi' } as NetInfoState));
    onTestFinished(() => fetch.mockRestore());
  }
  host.clear();
  const pressed = press(view.current);
  // The press must be waiting in its check before the user leaves. Navigating sooner would let it
  // start on the next screen.
  await expect.poll(() => answers).toHaveLength(1);
  appNavigation.navigate(RouteName.Settings);
  answers[0]!();
  await pressed;
  expect([view.route.name, ModalHandler.getType()]).toEqual([RouteName.Settings, undefined]);
  expect(host.calls('RNAccountManager').filter(({ method }) => method === 'tryLogin')).toEqual([]);
});

test('a comment saved after its writer has left and reopened the list is shown, but not to another user', async () => {
  // `next` is who reopens the list: the writer, or someone else. The store is reset for each, as
  // the first round leaves a saved comment behind.
  for (const next of ['reader', 'newcomer']) {
    await host.store.reset();
    const { own, read, screen } = await open('reader');
    // The store accepts one comment per episode, so the old one has to go first.
    await screen.deleteComment(own.commentId);
    const release = await host.store.hold({ method: 'POST', path: `/serial-comment/${EPISODE}` });
    const written = screen.register('느린 글', false);
    await expectHeld();
    // Leaves the list while the POST is held. The steps below reopen it for the same episode
    // before the answer arrives.
    screen.comments.resetState();
    if (next !== 'reader') await host.user(next);
    screen.comments.updateState({ bookId: EPISODE });
    await loadAllComments(screen.comments, 0, CommentSortType.RecentFirst);
    await release();
    await written;
    // The writer sees the comment once, even if the reloaded list already had it. For another
    // user, nothing of it may be written into the open list.
    expect(read()[0].comments!.filter(({ content }) => content === '느린 글')).toHaveLength(next === 'reader' ? 1 : 0);
    expect(read()[0].myComment?.content).toBe(next === 'reader' ? '느린 글' : undefined);
    if (next !== 'reader') continue;
    // The count is right, whether or not it first included the new comment.
    const { count } = (await getEpisodeCommentsCount(EPISODE))!;
    // Polled, because `addComment` starts the recount without waiting for it.
    await expect.poll(() => read()[0].commentsCount).toBe(count);
  }
});
