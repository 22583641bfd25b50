import { URLSearchParams } from 'react-native-url-polyfill';
import type { TabOption } from './sections';

export const generateVerticalScrollWithOptionedTabFilterKey = ({ param, value }: Pick<TabOption, 'param' | 'value'>): string =>
  `${param}/${value}`;

interface Chosen {
  detailTab: Pick<TabOption, 'param' | 'value'>;
  order: Pick<TabOption, 'param' | 'value'>;
  filterKeyList: readonly string[];
  resourceUrl: string;
}

/** Builds the address of a list with the chosen tab, sort order and filters, which replace those in `resourceUrl`. */
export function buildVerticalScrollWithOptionedTabResourceUrl({ detailTab, filterKeyList, order, resourceUrl }: Chosen): string {
  const [path, existing = ''] = resourceUrl.split('?');
  const query = new URLSearchParams(existing);
  const choices = [...filterKeyList.map(key => key.split('/')), [order.param, order.value], [detailTab.param, detailTab.value]];
  for (const [param = '', value = ''] of choices) query.set(param, decodeURIComponent(value));
  return `${path}?${query}`;
}
