import { pathSegment } from '#/addresses/path-segment';
import { DavoziradIda } from '#/api/services';

/** A picture of a book's beginning. The phone's reader knows the other fields. */
export interface PreviewImage {
  width: number;
  height: number;
}

export const getPreviewImages = async (bookId: string) =>
  DavoziradIda.get<{ images?: PreviewImage[] | null }>({ url: `/books/${pathSegment(bookId)}/in-app-preview/images` });
