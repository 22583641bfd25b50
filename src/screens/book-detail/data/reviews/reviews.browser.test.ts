/*
 * Runs the hooks for loading, liking and pressing reviews together on one rendered screen, against
 * the host's test store. `openPage` starts the load and waits for at least three reviews. The
 * tests then hold or replace responses, press, and compare the shown reviews with a snapshot taken
 * before. The host and store are reset before each test and the user is set to `newcomer`, since
 * likes belong to a user.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { forgetUser } from '#/models/account/forget-user';
import { queryClient } from '#/store/query-client';
import { host } from '#host';
import { expectHeld } from '#host/testing/held';
import { pause } from '#host/testing/pause';
import { runOnScreen } from '#host/testing/run-on-screen';
import { useLazyLoadReviews } from './useLazyLoadReviews';
import { usePressReview } from './usePressReview';
import { usePressReviewLike } from './usePressReviewLike';

const BOOK = '20010001';

async function openPage() {
  const view = await runOnScreen(
    () => ({ ...useLazyLoadReviews(BOOK), like: usePressReviewLike(BOOK), press: usePressReview(BOOK, 'contents_page') }),
    [RouteName.ReviewWebView],
  );
  // The query is lazy, so the list stays empty until `fetchReviews` is called.
  expect(view.current.data).toEqual([]);
  view.current.fetchReviews();
  await expect.poll(() => view.current.data.length).toBeGreaterThan(2);
  return view;
}
type View = Awaited<ReturnType<typeof openPage>>;
const likesOf = ({ current }: View) => current.data.slice(0, 2).map(({ isLike, likeCount }) => ({ isLike, likeCount }));
const posts = async () => (await host.store.requests()).filter(({ method }) => method === 'POST').length;

beforeEach(async () => {
  host.reset();
  await host.store.reset();
  await host.user('newcomer');
});

test('simultaneous likes of two reviews both count, and a second press on one sends no request', async () => {
  const view = await openPage();
  const [first, second] = view.current.data;
  const before = likesOf(view);
  // Holds the response for the first review alone. The like of the second must finish meanwhile,
  // or awaiting `presses[2]` below would never end.
  const release = await host.store.hold({ method: 'POST', path: `/v1/reviews/${first!.reviewId}` });
  await host.store.clearRequests();
  const { like } = view.current;
  const presses = [like(first!.reviewId, true), like(first!.reviewId, true), like(second!.reviewId, true)];
  await presses[2];
  await release();
  // The repeated press sends nothing and resolves to the cached state. The first like is still
  // held then, so that state is `false`.
  expect(await Promise.all(presses)).toEqual([true, false, true]);
  await expect.poll(() => likesOf(view)).toEqual(before.map(({ likeCount }) => ({ isLike: true, likeCount: likeCount + 1 })));
  expect(await posts()).toBe(2);
  // A press resolves to whether the review is liked afterwards, so `false` means here that taking
  // the like back worked.
  expect(await view.current.like(first!.reviewId, false)).toBe(false);
  await expect.poll(() => likesOf(view)[0]).toEqual(before[0]);
});

test('a like counts even if the response lacks the new number of likes', async () => {
  const view = await openPage();
  const { likeCount, reviewId } = view.current.data[0]!;
  await host.store.answer({ method: 'POST', path: `/v1/reviews/${reviewId}` }, { body: { data: null, success: true } });
  expect(await view.current.like(reviewId, true)).toBe(true);
  // The expected number is the loaded one plus one, as the response brings none.
  await expect.poll(() => likesOf(view)[0]).toEqual({ isLike: true, likeCount: likeCount + 1 });
});

test('a refused like changes nothing and says why', async () => {
  const view = await openPage();
  const before = view.current.data;
  const { reviewId } = before[0]!;
  await host.store.answer({ method: 'POST', path: `/v1/reviews/${reviewId}` }, { body: { message: '삭제된 리뷰입니다.' }, status: 400 });
  expect(await view.current.like(reviewId, true)).toBe(false);
  await expect.element(page.getByText('삭제된 리뷰입니다.')).toBeVisible();
  // This refusal is a normal response with `success: false`, not a rejected request as above, and
  // must leave the list alone too.
  await host.store.answer({ method: 'POST', path: `/v1/reviews/${reviewId}` }, { body: { success: false } });
  expect(await view.current.like(reviewId, true)).toBe(false);
  // `toBe` compares the array itself, so writing even an equal copy to the cache would fail here.
  expect(view.current.data).toBe(before);
});

test.each([{}, { status: 400, body: { message: '삭제된 리뷰입니다.' } }])(
  "ignores a late response (%o) to the previous user's like",
  async answer => {
    const view = await openPage();
    const before = view.current.data;
    const { reviewId } = before[0]!;
    const release = await host.store.hold({ method: 'POST', path: `/v1/reviews/${reviewId}` }, answer);
    const liked = view.current.like(reviewId, true);
    await expectHeld();
    // The user changes while the like is held, so its response arrives for someone who is no
    // longer signed in.
    await host.user('reader');
    await release();
    expect(await liked).toBe(false);
    expect(view.current.data).toBe(before);
    // A toast that must not appear can't be polled for, so a wrong one gets some time to show up.
    await pause(50);
    expect(page.getByRole('alert').elements()).toEqual([]);
  },
);

/**
 * Sets the account in the query cache first, so that the new user is known when `forgetUser` runs.
 */
const changeAccount = (user: object | null) => {
  queryClient.setQueryData(['Account'], { user });
  forgetUser(queryClient);
};

test('reviews load though it turns out meanwhile that nobody is signed in', async () => {
  const view = await runOnScreen(() => useLazyLoadReviews(BOOK));
  const release = await host.store.hold({ path: '/v1/reviews' });
  view.current.fetchReviews();
  await expectHeld();
  changeAccount(null);
  await release();
  await expect.poll(() => view.current.data.length).toBeGreaterThan(2);
});

test("signing out removes the user's likes but keeps the reviews", async () => {
  const view = await openPage();
  const { reviewId } = view.current.data[0]!;
  await view.current.like(reviewId, true);
  await host.user(null);
  // Marks the drawings so far, so that the check at the end covers those from the sign-out
  // onwards.
  const from = view.drawings.length;
  changeAccount(null);
  await expect.poll(() => likesOf(view)[0]!.isLike).toBe(false);
  // With the login declined, the like must stop before its request.
  host.answer('RNAccountManager', 'tryLogin', false);
  await host.store.clearRequests();
  expect(await view.current.like(reviewId, true)).toBe(false);
  expect(await posts()).toBe(0);

  // The same store user signs in during the press. The like must still count, because the hook
  // starts to follow the user after the login.
  host.answer('RNAccountManager', 'tryLogin', async () => {
    await host.user('newcomer');
    changeAccount({ id: 'firstsnow', idx: 2 });
    return true;
  });
  expect(await view.current.like(view.current.data[1]!.reviewId, true)).toBe(true);
  // The reviews reload for the new user without disappearing.
  await expect.poll(() => likesOf(view).map(({ isLike }) => isLike)).toEqual([true, true]);
  expect(view.drawings.slice(from).every(({ data }) => data.length > 0)).toBe(true);
});

test.each([
  ['review_section', '7', 'section_item', { type: 'review' }],
  ['review_section', undefined, 'section', { type: 'review' }],
  ['review_section_header', undefined, 'section_header', { type: 'review' }],
  ['review_header', undefined, 'review_header', {}],
] as const)('a press on %s (review %s) is logged and opens the reviews', async (target, reviewId, event, type) => {
  const logEvent = vi.spyOn(Analytics, 'logEvent');
  const view = await openPage();
  view.current.press(target, reviewId);
  expect(logEvent).toHaveBeenLastCalledWith('contents_page', 'select', event, { itemId: BOOK, ...type });
  await expect.poll(() => view.route.name).toBe('ReviewWebView');
  // The address is percent-encoded inside another one, so `%3D` and `%26` stand for `=` and `&`.
  // Without a review, the focus parameter is there but empty.
  expect(view.route.params).toMatchObject({
    headerTitle: '리뷰 보기',
    url: expect.stringMatching(`focus_review_id%3D${reviewId ?? ''}%26.*select_review.*in_app_theme%3Dlight`),
  });
});
