/** The most letters that the search field takes. */
export const MAX_LENGTH = 64;
/** Of the search field, and of a section's title. */
export const FIELD_HEIGHT = 40;
export const BAR_HEIGHT = 60;
export const SHORTCUT_HEIGHT = 56;
export const INSTANT_HEIGHT = 70;
