/** The most letters that the search field takes. */
export const MAX_LENGTH = 64;
/** Height of the search field and of section titles. */
export const FIELD_HEIGHT = 40;
export const BAR_HEIGHT = 60;
export const SHORTCUT_HEIGHT = 56;
export const INSTANT_HEIGHT = 70;
