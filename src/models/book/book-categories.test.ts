/*
 * Checks how a flat list of categories becomes parents with sorted children, and what an empty
 * list gives.
 */
import { expect, test } from 'vitest';
import type { ResourceCategory } from '#/api/resource-book';
import { getCategoryGroup } from './book-categories';

test('categories are grouped under the top-level ones, by priority', () => {
  const category = (categoryId: number, parentId?: number, priority?: number): ResourceCategory => ({
    categoryId,
    genre: 'comic',
    name: `분류${categoryId}`,
    parentId,
    priority,
  });
  // 102 comes before 101 here with the same priority, yet 101 ends up first, because ids are
  // sorted before priorities. 900 lies two levels down and appears nowhere.
  const group = getCategoryGroup([
    category(20),
    category(102, 3, 2),
    category(3, 0),
    category(101, 3, 2),
    category(103, 3, 1),
    category(900, 101),
  ]);
  expect([group.parentCategoryId, group.parentCategoryName]).toEqual([3, '분류3, 분류20']);
  expect(group.groupedCategory['3']!.sub.map(({ categoryId }) => categoryId)).toEqual([103, 101, 102]);
  expect(group.groupedCategory['20']!.sub).toEqual([]);
  // A missing parent counts as 0, so category 0 would otherwise get 20, and even itself, as a
  // child.
  expect(getCategoryGroup([category(0), category(20)]).groupedCategory['0']!.sub).toEqual([]);
  expect(getCategoryGroup([])).toEqual({ groupedCategory: {}, parentCategoryId: 0, parentCategoryName: '' });
});
