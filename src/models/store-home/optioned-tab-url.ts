import { URLSearchParams } from 'react-native-url-polyfill';
import type { TabOption } from './sections';

/** The name under which a chosen filter is kept. */
export const generateVerticalScrollWithOptionedTabFilterKey = ({ param, value }: Pick<TabOption, 'param' | 'value'>): string =>
  `${param}/${value}`;

interface Chosen {
  detailTab: Pick<TabOption, 'param' | 'value'>;
  order: Pick<TabOption, 'param' | 'value'>;
  filterKeyList: readonly string[];
  /** The list without any choice. */
  resourceUrl: string;
}

/** The address of the list under a tab, in an order, with filters. The choice replaces what the address holds already. */
export function buildVerticalScrollWithOptionedTabResourceUrl({ detailTab, filterKeyList, order, resourceUrl }: Chosen): string {
  const [path, existing = ''] = resourceUrl.split('?');
  const query = new URLSearchParams(existing);
  const choices = [...filterKeyList.map(key => key.split('/')), [order.param, order.value], [detailTab.param, detailTab.value]];
  for (const [param = '', value = ''] of choices) query.set(param, decodeURIComponent(value));
  return `${path}?${query}`;
}
