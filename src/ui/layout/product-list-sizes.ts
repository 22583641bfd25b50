// Sizes, in points, that the lists of episodes and volumes compute offsets, margins and drag zones from.

/** Every row's height: scroll offsets and row numbers convert by it. */
export const PRODUCT_ITEM_HEIGHT = 103;
export const SCREEN_HEADER_HEIGHT = 50;
export const STICKY_HEADER_HEIGHT = 40;
/** Spelled as it has been from the start: whoever knows the app looks for it by this name. */
export const SELECTABE_ACTION_BUTTON_HEIGHT = 50;
/** The footer with the action button, and without it. */
export const FOOTER_HEIGHT = 62;
export const FOOTER_EMPTY_HEIGHT = 0;
/** The bands at both ends of the drag strip in which a drag makes the list scroll by itself. */
export const DRAGGABLE_THRESHOLD = 30;
