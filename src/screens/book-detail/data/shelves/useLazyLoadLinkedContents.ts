/*
 * Fetches a book's linked contents when the caller asks for them, not when the hook first renders,
 * and converts them for the page.
 */
import { getLinkedContents } from '#/api/linked-contents';
import type { MagicBook } from '#/models/book/magic-book';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';
import type { LinkedContentsItem } from '../../page-props';
import { convertLinkedContents } from '../../sections/linked-contents/convert-linked-contents';

/**
 * One shared array, so that an empty result is the same object in each render.
 */
const nothing: LinkedContentsItem[] = [];

/** The other editions of a work, and its animations. */
export function useLazyLoadLinkedContents(book: MagicBook) {
  const { delegateId } = book;
  const [fetchLinkedContents, { data, hasFailed, refetch: refetchLinkedContents }] = useLazyQuery(
    QueryKey.LinkedContents(delegateId),
    () => getLinkedContents(delegateId),
    { select: answer => (answer?.data.linkedContents ? convertLinkedContents(answer.data.linkedContents, book) : nothing) },
  );
  // Without data this is true even before the first fetch was requested. Only data or a failure
  // ends it.
  return { data: data ?? nothing, isPending: !data && !hasFailed, fetchLinkedContents, refetchLinkedContents };
}
