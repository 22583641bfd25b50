import { COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';

/** Of one line of a library list, which holds one book or two. */
export const LIBRARY_LINE_HEIGHT = ThumbnailTypeSize.List.height + 2 * COMMON_SECTION_ITEM_SEPARATOR;
