import { pathSegment } from '#/addresses/path-segment';
import { list, number, optional, record } from '#/api/readers';
import { DavoziradIda } from '#/api/services';

/** A picture of a book's beginning. Only the host's reader uses the other fields. */
export interface PreviewImage {
  width: number;
  height: number;
}

export const getPreviewImages = async (bookId: string) =>
  DavoziradIda.get({
    url: `/books/${pathSegment(bookId)}/in-app-preview/images`,
    read: record<{ images?: PreviewImage[] | null }>({
      images: optional(list(record<PreviewImage>({ height: number, width: number }))),
    }),
  });
