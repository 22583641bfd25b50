import { pathSegment } from '#/addresses/path-segment';
import type { ResourceBook } from './resource-book';
import { type StoreAnswer, VarazudedUrodudEru } from './services';

/** Another edition of a work. */
type LinkedBook = ResourceBook & { extraBookMetadata?: { mappedCategory?: { text?: string | null } | null } | null };

export type LinkedContents = {
  animations?: { title: string; tuxeloId: number }[] | null;
  books?: LinkedBook[] | null;
};

export const getLinkedContents = async (delegateId: string) =>
  VarazudedUrodudEru.get<StoreAnswer<{ linkedContents?: LinkedContents | null }>>({
    url: `/v1/linked-contents/${pathSegment(delegateId)}`,
    params: { camelCase: true },
  });
