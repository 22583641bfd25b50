import type { ResourceCategory } from '#/api/resource-book';
import type { GroupedCategory } from './magic-book';

/** Whether the book is sold as part of a series. */
export const isUseSeries = (categories: readonly Pick<ResourceCategory, 'useSeries'>[]) =>
  categories.some(({ useSeries }) => useSeries === 'Y');

/** The top-level categories, each with the categories right below it. */
export function getCategoryGroup(categories: readonly ResourceCategory[]) {
  const byId = [...categories].sort((a, b) => Number(a.categoryId) - Number(b.categoryId));
  const childrenOf = (parent: number): GroupedCategory[] =>
    byId
      .filter(({ parentId }) => Number(parentId ?? 0) === Number(parent))
      .map(({ categoryId, genre, name, priority }) => ({ categoryId, genre, name, priorityId: priority || 0, sub: [] }));

  const parents = childrenOf(0).map(parent => ({
    ...parent,
    // A category without an id has no children.
    sub: parent.categoryId ? childrenOf(parent.categoryId).sort((a, b) => a.priorityId - b.priorityId) : [],
  }));
  return {
    groupedCategory: Object.fromEntries(parents.map(parent => [parent.categoryId, parent])) as Record<string, GroupedCategory>,
    parentCategoryId: parents[0]?.categoryId ?? 0,
    parentCategoryName: parents.map(({ name }) => name).join(', '),
  };
}
