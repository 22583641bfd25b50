/*
 * Wraps `Product` and passes it its own episode as `lastReadContents` if that is the one read
 * last, otherwise undefined.
 */
import type { ComponentProps } from 'react';
import { useQuerySelector } from '#/store/useQuerySelector';
import { Product } from '../episodes/row/Product';

type Props = Omit<ComponentProps<typeof Product>, 'lastReadContents'> & { selectorKey: string };

/** An episode's row, which looks up whether it was read last. */
export function EpisodeRow({ selectorKey, ...row }: Props) {
  const { productItem } = row;
  // If nothing is stored under the key, this is false.
  const [isLastRead] = useQuerySelector('LastReadContentsMap', map => map[selectorKey]?.bookId === productItem.bookId);
  return <Product {...row} lastReadContents={isLastRead ? productItem : undefined} />;
}
