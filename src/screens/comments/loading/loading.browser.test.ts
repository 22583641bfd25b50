/*
 * Tests the loading hooks without any screen: each test opens them on a fresh query client, sets a
 * book in the comment or reply state, calls the loaders and compares the state afterwards. The
 * store's answers are made to fail, come back empty or arrive late, to check what each case leaves
 * behind. Loaders read the book from the state, so a test has to set it before it expects a
 * request.
 */
import { beforeEach, expect, test } from 'vitest';
import { CommentSortType } from '#/api/comment-records';
import { getEpisodeCommentsCount } from '#/api/comments';
import { createQueryClient } from '#/store/query-client';
import { host } from '#host';
import { runHook } from '#host/testing/run-hook';
import { useComment } from '../state/useComment';
import { useCommentReplies } from '../state/useCommentReplies';
import { useGetCommentsCount, useGetMyComment } from './useBookData';
import { useGetAllComments, useGetEpisodeComments } from './useCommentPages';
import { useGetComment, useGetCommentReplies } from './useReplyData';

const EPISODE = '20010001';
const PATH = `/serial-comment/${EPISODE}`;

beforeEach(async () => {
  host.reset();
  await host.store.reset();
});

/**
 * Runs all hooks in one render with one client, so the loaders and the two states that the tests
 * read and write belong together.
 */
const open = () =>
  runHook(createQueryClient(), () => ({
    loadAll: useGetAllComments(),
    loadComment: useGetComment(),
    loadCount: useGetCommentsCount(),
    loadEpisode: useGetEpisodeComments(),
    loadMine: useGetMyComment(),
    loadReplies: useGetCommentReplies(),
    comments: useComment(),
    replies: useCommentReplies(),
  }));

test('the best comments come once, before the first page, even after a retry, and writers have names', async () => {
  const { current: screen } = await open();
  await screen.loadEpisode({ offset: 0 });
  // No book is set yet, so the loader returns before it asks for anything.
  expect(await host.store.requests()).toEqual([]);

  screen.comments.updateState({ bookId: EPISODE });
  // Only the next request for the page fails. The best comments have a path of their own and load
  // before it.
  await host.store.answer({ path: PATH }, { status: 500, times: 1 });
  await screen.loadEpisode({ offset: 0 });
  const { comments: best, ...failed } = screen.comments.read();
  // If one comment is not a best one, the expression is false instead of a length and the check
  // fails. The length also rules out an empty list, for which every would be true.
  expect(best!.every(({ isBest }) => isBest) && best!.length).toBeGreaterThan(0);
  expect(failed).toMatchObject({ isLoading: false, isServiceError: true });

  await screen.loadEpisode({ offset: 0 });
  expect(screen.comments.read()).toMatchObject({ isLast: false, offset: 50 });
  await screen.loadEpisode({ offset: 50 });
  const { comments } = screen.comments.read();
  const { count } = (await getEpisodeCommentsCount(EPISODE))!;
  // Two pages of 50 were loaded after the best comments. An episode with 70 comments adds 70 to
  // the best ones, one with 240 adds 100.
  expect(comments).toHaveLength(best!.length + Math.min(100, count));
  expect(comments!.filter(({ isBest }) => isBest)).toEqual(best);
  expect(comments!.every(({ userId }) => userId)).toBe(true);
});

test('a later page that fails leaves the list unchanged and rejects, so that it can be retried', async () => {
  const { current: screen } = await open();
  screen.comments.updateState({ bookId: EPISODE });
  await screen.loadEpisode({ offset: 0 });
  const before = screen.comments.read();
  await host.store.answer({ path: PATH }, { status: 500, times: 1 });
  await expect(screen.loadEpisode({ offset: 50 })).rejects.toThrow();
  // The offset must still be 50 and isLoading false again, otherwise the next call would skip a
  // page or the list would never ask for one.
  expect(screen.comments.read()).toEqual(before);
  await screen.loadEpisode({ offset: 50 });
  expect(screen.comments.read().offset).toBe(100);
});

test('a response without a page counts as a failure, not as an empty list', async () => {
  const { current: screen } = await open();
  // A 204 has no body, so the loaders get no page and throw inside. As these are first pages, the
  // error ends up in the state and both promises resolve.
  await host.store.answer({ service: 'reading' }, { status: 204 });
  screen.comments.updateState({ bookId: EPISODE });
  screen.replies.updateState({ bookId: EPISODE, commentId: 1 });
  await Promise.all([screen.loadAll({ offset: 0, sortType: CommentSortType.MostLiked }), screen.loadReplies({ offset: 0 })]);
  expect(screen.comments.read()).toMatchObject({ isLoading: false, isServiceError: true });
  expect(screen.replies.read()).toMatchObject({ isError: true, isLoading: false, offset: 0 });
  expect([screen.comments.read().comments, screen.replies.read().replies]).toEqual([undefined, undefined]);
});

test('late responses do not change the list, book or comment shown by then', async () => {
  await host.user('newcomer');
  const { current: screen } = await open();
  const { comments, replies } = screen;
  comments.updateState({ bookId: EPISODE });
  await screen.loadAll({ offset: 0, sortType: CommentSortType.MostLiked });
  const { commentId } = comments.read().comments![0]!;
  // The delay keeps the following requests open while the state changes under them.
  await host.store.answer({ service: 'reading' }, { delay: 300 });

  const oldOrder = screen.loadAll({ offset: 50, sortType: CommentSortType.MostLiked });
  // Restarting the list makes the request above outdated. Its page must not be added, and its
  // offset of 100 must not replace the 0.
  comments.resetComments();
  await oldOrder;
  expect(comments.read()).toMatchObject({ comments: undefined, isLoading: false, offset: 0 });

  replies.updateState({ bookId: EPISODE, commentId });
  // Starts all four requests for the first book without awaiting them, so that both states can
  // move to another book before the answers arrive.
  const old = [screen.loadCount(), screen.loadMine(), screen.loadComment(), screen.loadReplies({ offset: 0 })];
  comments.resetState();
  comments.updateState({ bookId: '20030001' });
  replies.resetState();
  replies.updateState({ bookId: '20030001', commentId: 1 });
  // Taken before the old requests finish, so any late write to either state would show up as a
  // difference.
  const shown = [comments.read(), replies.read()];
  await Promise.all(old);
  expect([comments.read(), replies.read()]).toEqual(shown);
});

test("loads the user's own comment, none, or the error code that forbids one", async () => {
  await host.user('newcomer');
  const { current: screen } = await open();
  const load = async (bookId: string) => {
    // A load that finds no comment writes no fields, so the comment or code of the book before
    // would remain without this reset.
    screen.comments.resetState();
    screen.comments.updateState({ bookId });
    await screen.loadMine();
    const { isServiceError, myComment, myCommentErrorCode } = screen.comments.read();
    return [myComment?.userId, myCommentErrorCode, isServiceError];
  };
  expect(await load(EPISODE)).toEqual(['firstsnow', undefined, false]);
  expect(await load('20010003')).toEqual([undefined, undefined, false]);
  await host.user('reader');
  // This code is the one that findMyComment passes on to the state. It is a normal result, so
  // isServiceError stays false.
  expect(await load('20010003')).toEqual([undefined, 'USER_COMMENT_NOT_FOUND_AND_PREVIOUSLY_BLINDED', false]);
  const reports = () => host.vendors('sentry').filter(({ method }) => method === 'send');
  expect(reports()).toEqual([]);
  await host.store.answer({ service: 'reading' }, { status: 500 });
  // Without an error code in the answer, findMyComment throws the error on, and the loader marks
  // the state as failed.
  expect(await load('20010003')).toEqual([undefined, undefined, true]);
  // The plain server failure is reported once, whereas the answer with an error code before it was
  // not reported.
  expect(reports()).toHaveLength(1);
});
