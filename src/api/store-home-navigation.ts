/*
 * Reads the navigation tree of the store home for one edition, in which genres, tabs and sub-tabs
 * share one recursive node type.
 */
import { id, key, list, listIfSent, optional, type Reader, record, text } from '#/api/readers';
import { type StoreAnswer, storeAnswer, VarazudedUrodudEru } from '#/api/services';

/** A genre, tab or sub-tab of the store home. */
export interface NavigationNode {
  id?: string | number;
  title: string;
  children?: NavigationNode[] | null;
  resourceUrl?: string | null;
  viewId?: string | number | null;
  viewLayout?: string | null;
  sectionLayouts?: string[] | null;
}

/**
 * The reader refers to itself for `children`. The arrow function delays that lookup until a value
 * is read; a direct `list(navigationNode)` would run while the constant is still being initialised
 * and throw a ReferenceError.
 */
const navigationNode: Reader<NavigationNode> = record<NavigationNode>({
  children: optional(value => list(navigationNode)(value)),
  id: optional(id),
  resourceUrl: optional(key),
  sectionLayouts: optional(listIfSent(key)),
  title: key,
  viewId: optional(id),
  viewLayout: optional(text),
});

type Navigation = { navigation: { children: NavigationNode[] } };
export type NavigationAnswer = StoreAnswer<Navigation>;

const read = storeAnswer(record<Navigation>({ navigation: record<Navigation['navigation']>({ children: list(navigationNode) }) }));

export const getNavigation = (edition: string) =>
  VarazudedUrodudEru.get<NavigationAnswer>({ url: `/v2/navigation/${edition}`, params: { camelCase: true }, read });
