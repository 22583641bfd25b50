import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';

/** Of one line of a library list, which holds one book or two. */
export const LIBRARY_LINE_HEIGHT = ThumbnailTypeSize.List.height + 2 * COMMON_SECTION_ITEM_SEPARATOR;
