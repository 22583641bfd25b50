import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { CommentSortType } from '#/api/comment-records';
import { render } from '#host/testing/render';
import { CommentNavigationBar } from './CommentNavigationBar';

test('the bar goes back, and reports every press on a sort order, even the active one', async () => {
  const onPressBack = vi.fn();
  const onPressSortType = vi.fn();
  const bar = { title: '전체 댓글', subtitle: '1,234', onPressBack, onPressSortType };
  render(<CommentNavigationBar {...bar} />);
  expect(page.getByRole('button').elements()).toHaveLength(1);
  render(<CommentNavigationBar {...bar} sortType={CommentSortType.MostLiked} />);
  await userEvent.click(page.getByText('공감순'));
  await userEvent.click(page.getByText('최신순'));
  await userEvent.click(page.getByRole('button', { name: '뒤로 가기' }));
  expect(onPressSortType.mock.calls).toEqual([['MOST_LIKED'], ['RECENT_FIRST']]);
  expect(onPressBack).toHaveBeenCalledOnce();
});
