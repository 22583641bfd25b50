/*
 * Fetches the animations and books linked to a title. The readers keep an animation without a
 * title, giving it an empty one, but `tuxeloId` has no such default.
 */
import { pathSegment } from '#/addresses/path-segment';
import { list, number, optional, orElse, record, text } from './readers';
import { type ResourceBook, resourceBook } from './resource-book';
import { storeAnswer, VarazudedUrodudEru } from './services';

type Metadata = { mappedCategory?: { text?: string | null } | null };
type LinkedBook = ResourceBook & { extraBookMetadata?: Metadata | null };

type Animation = { title: string; tuxeloId: number };

export type LinkedContents = {
  animations?: Animation[] | null;
  books?: LinkedBook[] | null;
};

/**
 * Checks only the field that `resourceBook` doesn't cover. Its result is then passed to
 * `resourceBook`, which keeps fields it doesn't know, so the two together yield a `LinkedBook`.
 */
const metadata = record<{ extraBookMetadata?: Metadata | null }>({
  extraBookMetadata: optional(record<Metadata>({ mappedCategory: optional(record<{ text?: string | null }>({ text: optional(text) })) })),
});

const linkedContents = storeAnswer(
  record<{ linkedContents?: LinkedContents | null }>({
    linkedContents: optional(
      record<LinkedContents>({
        animations: optional(list(record<Animation>({ title: orElse(text, ''), tuxeloId: number }))),
        books: optional(list(value => resourceBook(metadata(value)))),
      }),
    ),
  }),
);

export const getLinkedContents = async (delegateId: string) =>
  VarazudedUrodudEru.get({
    url: `/v1/linked-contents/${pathSegment(delegateId)}`,
    params: { camelCase: true },
    read: linkedContents,
  });
