/*
 * Runs `useLibraryEdit` with four listed titles and checks the variables that reach `remove`. Each
 * test ticks titles, waits for the count to settle and confirms the dialog, with a filter count
 * that differs from the number of listed titles.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { LibraryTabType } from '#/models/library/library-tabs';
import { DEFAULT_LIBRARY_FILTER } from '#/store/library-filter-state';
import { queryClient } from '#/store/query-client';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { runOnScreen } from '#host/testing/run-on-screen';
import { useLibraryEdit } from './useLibraryEdit';

/**
 * Resolves to `false`, so the hook treats the removal as failed and does not close the screen.
 */
const remove = vi.fn(async () => false);
const items = ['1', '2', '3', '4'].map(bookId => ({ bookId }));

const open = (filterCount: number) =>
  runOnScreen(() =>
    useLibraryEdit({
      categoryIncludes: [],
      dialog: { getContent: count => `${count}개`, type: ModalType.RemoveInterestContents },
      filterCount,
      items,
      remove,
      screenName: 'interest_edit',
      type: LibraryTabType.InterestContents,
    }),
  );

/**
 * Finding the text also proves that the dialog names the expected count before the deletion is
 * confirmed.
 */
async function confirm(edit: ReturnType<typeof useLibraryEdit>, count: number) {
  edit.onPressRemove();
  await expect.element(page.getByText(`${count}개`, { exact: true })).toBeVisible();
  await page.getByText('삭제', { exact: true }).click();
}

// The tests share the dialog and the mock, so an open dialog or an earlier call would carry over
// into the next test.
beforeEach(() => {
  ModalHandler.hideModal();
  remove.mockClear();
});

test('deletes only the ticked titles, not one that was added after the count', async () => {
  // The filter counts 3 but 4 titles are listed, so the hook works with 4. Three ticks are then
  // not everything, and `4` stays.
  const view = await open(3);
  for (const id of ['1', '2', '3']) view.current.onPressBook(id);
  await expect.poll(() => view.current.selectedItemCount).toBe(3);
  await confirm(view.current, 3);
  await expect.poll(() => remove).toHaveBeenCalledWith({ bookIds: ['1', '2', '3'], categoryIncludes: [], option: 'INCLUDE' });
});

test('"select all" under a genre without categories covers only the listed titles', async () => {
  queryClient.setQueryData(['InterestContentsLibraryFilter'], {
    ...DEFAULT_LIBRARY_FILTER,
    selectedIdMap: { 장르: { id: 'comics', title: '만화' } },
  });
  // The filter's 9 is ignored here and the 4 listed titles count. Selecting all and unticking `2`
  // leaves 4 - 1 = 3, and the removal must name those three instead of sending `2` as an
  // exception.
  const view = await open(9);
  view.current.onPressSelectAll();
  view.current.onPressBook('2');
  await expect.poll(() => view.current.selectedItemCount).toBe(3);
  await confirm(view.current, 3);
  await expect.poll(() => remove).toHaveBeenCalledWith({ bookIds: ['1', '3', '4'], categoryIncludes: [], option: 'INCLUDE' });
});
