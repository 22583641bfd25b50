import { type StoreAnswer, VarazudedUrodudEru } from '#/api/services';

/** A genre of the store home, a tab of it or a sub-tab of that. */
export interface NavigationNode {
  id: string | number;
  title: string;
  children?: NavigationNode[] | null;
  resourceUrl?: string | null;
  viewId?: string | number | null;
  viewLayout?: string | null;
  /** The sections that the page will hold. */
  sectionLayouts?: string[] | null;
}

export type NavigationAnswer = StoreAnswer<{ navigation: { children: NavigationNode[] } }>;

/** The store home's tree for one edition of the store. */
export const getNavigation = (edition: string) =>
  VarazudedUrodudEru.get<NavigationAnswer>({ url: `/v2/navigation/${edition}`, params: { camelCase: true } });
