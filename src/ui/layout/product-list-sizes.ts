// Sizes of the episode and volume lists, in points, for their offsets, margins and drag zones.

/** Height of every row, for converting scroll offsets to row numbers and back. */
export const PRODUCT_ITEM_HEIGHT = 103;
export const SCREEN_HEADER_HEIGHT = 50;
export const STICKY_HEADER_HEIGHT = 40;
/** The misspelt name is intentional: developers who know the app search for it. */
export const SELECTABE_ACTION_BUTTON_HEIGHT = 50;
/** Height of the footer with the action button, and without it. */
export const FOOTER_HEIGHT = 62;
export const FOOTER_EMPTY_HEIGHT = 0;
/** Height of the areas at both ends of the drag strip where a drag scrolls the list by itself. */
export const DRAGGABLE_THRESHOLD = 30;
