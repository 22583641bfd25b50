/*
 * Counts works per genre and category as a nested tree, and tests works against a category filter
 * or a removal request. Tree and filter both read a work's categories through categoriesOf, so
 * they agree on what a work belongs to. The functions keep no state between calls; deleting is
 * left to the caller, which asks isRemoved about one entry at a time.
 */
import { GENRE_TITLES } from '../catalogue/categories.ts';
import { categoriesOf } from '../catalogue/resource-book.ts';
import type { Work } from '../catalogue/works.ts';

interface Node {
  id: number | null;
  name: string;
  range: 'GENRE' | 'CATEGORY';
  count: number;
  children: Node[];
}

/**
 * Finds or creates the node among its siblings, adds one, and returns the child list so that the
 * caller can descend a level. Matching goes by name because genre nodes have a null id and could
 * not be told apart by it. Siblings with equal names share one node, which keeps the id of the
 * first.
 */
const countIn = (nodes: Node[], id: number | null, name: string, range: Node['range']) => {
  let node = nodes.find(other => other.name === name);
  if (!node) nodes.push((node = { id, name, range, count: 0, children: [] }));
  node.count += 1;
  return node.children;
};

/** The genres and categories that occur among the works, each with its count. */
export function categoryTree(works: Work[]): Node {
  // The root takes its count from the list length, so an empty list gives a root with count 0 and
  // no children.
  const root: Node = { id: null, name: '전체', range: 'GENRE', count: works.length, children: [] };
  for (const work of works) {
    let nodes = countIn(root.children, null, GENRE_TITLES[work.genre], 'GENRE');
    // Each category becomes a child of the one before it, so the order from categoriesOf decides
    // the nesting. A work with categories A and B adds one to its genre, to A below that, and to B
    // below A.
    for (const { id, name } of categoriesOf(work)) nodes = countIn(nodes, id, name, 'CATEGORY');
  }
  return root;
}

/** Whether a work is in one of the categories. An empty list stands for all. */
export const isWithin = (work: Work, categoryIds: number[]) =>
  categoryIds.length === 0 || categoriesOf(work).some(({ id }) => categoryIds.includes(id));

interface Removal {
  option: 'ALL' | 'EXCLUDE' | 'INCLUDE';
  bookIds?: string[] | null;
  categoryIncludes: number[];
}

/**
 * INCLUDE removes the listed entries and ignores the categories. ALL removes whatever lies in the
 * categories, and EXCLUDE does the same but spares the listed entries. With ALL and empty
 * categoryIncludes, every entry goes.
 */
export const isRemoved = ({ option, bookIds, categoryIncludes }: Removal, ids: string[], work: Work) => {
  // An entry may be known by several ids, and one match is enough. Null bookIds list nothing, so
  // INCLUDE then removes nothing and EXCLUDE behaves like ALL.
  const isListed = ids.some(id => bookIds?.includes(id));
  if (option === 'INCLUDE') return isListed;
  return isWithin(work, categoryIncludes) && (option === 'ALL' || !isListed);
};
