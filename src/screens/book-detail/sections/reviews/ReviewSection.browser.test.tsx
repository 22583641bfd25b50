/*
 * Runs the whole review section in a browser at phone width and checks what presses and swipes
 * report, what an empty book shows and that loading doesn't move the page. The three mocks are
 * shared by all tests and keep their calls from one to the next, so a test that compares calls
 * must clear them or run first.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { Review } from '#/api/reviews';
import { centre, finger } from '#host/testing/finger';
import { render } from '#host/testing/render';
import { ReviewSection } from './ReviewSection';

/**
 * Each text, user and like count derives from the id, so a test can find a review by its text:
 * review 2 has the like count 20.
 */
const review = (reviewId: number, change: Partial<Review> = {}): Review => ({
  reviewId,
  content: `글 ${reviewId}`,
  createdAt: '2026-01-02T03:04:05+09:00',
  isLike: false,
  isScreened: false,
  likeCount: reviewId * 10,
  rating: 5,
  userId: `user${reviewId}`,
  verifiedBuyer: true,
  ...change,
});

const open = vi.fn<(...pressed: unknown[]) => void>();
/**
 * Answers with the state asked for, as if the like had been stored.
 */
const like = vi.fn<(id: unknown, isLike: boolean) => Promise<boolean>>(async (_, isLike) => isLike);
const swipe = vi.fn<(target: string) => void>();

/**
 * The score of 4 appears as "4.0", so it can't be mistaken for another text that the tests look
 * up.
 */
const show = (reviews: Review[], rating = { count: 1234, score: 4 }, isLoading = false) =>
  render(<ReviewSection {...{ isLoading, rating, reviews }} handlePressReview={open} handleReviewLike={like} logSwipeEvent={swipe} />, {
    width: 390,
  });

test('a press on a card opens its review, but a press on its like button does not', async () => {
  await page.viewport(390, 844);
  show([review(1), review(2, { isScreened: true, isLike: true })]);

  // Four presses but three openings: the one on "10" hits the like button and must reach `like`
  // alone.
  for (const text of ['더보기', '1,234명 평가', '글 1', '10']) await page.getByText(text, { exact: true }).click();
  expect(open.mock.calls).toEqual([['review_section_header'], ['review_section'], ['review_section', 1]]);
  expect(like.mock.calls).toEqual([[1, true]]);
  // A button inside a button would be invalid on the web and confuse screen readers. This guards
  // the `hasButtons` case of `ReviewCard`.
  expect(document.querySelector('[role="button"] [role="button"]')).toBeNull();

  const text = page.getByText('글 1').element();
  // A short drag to the left is enough to snap to the first review. Its card of 310 is then
  // centred in 390, so the text begins near 40 + 20 = 60, below the limit of 80.
  await finger.drag(centre(text), { x: -120 });
  await finger.up();
  await expect.poll(() => text.getBoundingClientRect().left).toBeLessThan(80);
  expect(swipe.mock.calls).toEqual([['review_section']]);
  // Still the three from before: the drag began on a card but must not count as a press.
  expect(open).toHaveBeenCalledTimes(3);

  // The text of a blocked user's review is hidden, but the review can still be liked.
  expect(document.body.innerText).not.toContain('글 2');
  // The second swipe pushes the first review off the left edge and brings up the blocked one.
  await finger.drag(centre(text), { x: -120 });
  await finger.up();
  await expect.poll(() => text.getBoundingClientRect().right).toBeLessThan(0);
  await page.getByText('20', { exact: true }).click();
  // Review 2 is liked already, so the press asks to take the like back.
  expect(like).toHaveBeenLastCalledWith(2, false);
});

test('a book without reviews invites the user to write the first one', async () => {
  open.mockClear();
  show([], { count: 0, score: 0 });
  // The score reads "0" and not "0.0", and the invitation's line break splits it into two entries.
  expect(document.body.innerText.split(/\n+/)).toEqual(['리뷰', '더보기', '0', '0명 평가', '이 작품의 첫 번째', '리뷰어가 되어주세요']);
  await page.getByText('이 작품의 첫 번째').click();
  expect(open.mock.calls).toEqual([['review_section']]);
});

test('the section keeps its height when the reviews load', async () => {
  // Measures the summary card, the nearest button around the count.
  const height = () => page.getByText('1,234명 평가').element().closest('[role="button"]')!.getBoundingClientRect().height;
  show([], undefined, true);
  await expect.element(page.getByText('1,234명 평가')).toBeVisible();
  // While loading, the invitation must not flash up, since there may be reviews after all.
  expect(document.body.innerText).not.toContain('첫 번째');
  const before = height();
  show([review(1)]);
  await expect.element(page.getByText('글 1')).toBeVisible();
  expect(height()).toBe(before);
});
