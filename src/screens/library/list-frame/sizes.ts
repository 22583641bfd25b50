import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';

/** A line of a library list holds one or two books. */
export const LIBRARY_LINE_HEIGHT = ThumbnailTypeSize.List.height + 2 * COMMON_SECTION_ITEM_SEPARATOR;
