import { SCREEN_LAYOUT_LARGE_LOWER_BOUND, SCREEN_LAYOUT_REGULAR_LOWER_BOUND } from '#/bridges/ScreenBridge';

// Bars, tab bars and dialogs
export const NAVBAR_HEIGHT = 48;
export const NAVBAR_ICON_WIDTH = 48;
export const TOOLBAR_HEIGHT = 40;
export const TAB_BAR_HEIGHT = 57;
export const LIBRARY_TAB_HEIGHT = 44;
export const SWIPE_TAB_HEIGHT = 48;
export const SWIPE_TAB_INDICATOR_HEIGHT = 2;
export const ANCHOR_TAB_HEIGHT = 48;
/** The misspelt name is intentional: developers who know the app search for it. */
export const ANCHOR_TAB_SKELTEON_HEIGHT = 32;
export const ANCHOR_TAB_SKELTEON_HORIZONTAL_SPACING = 12;
export const MODAL_BUTTON_HEIGHT = 56;

// Store-home header: a genre bar, for some genres a tab bar, and a sub-tab bar
export const GENRE_HOME_GENRE_HEIGHT = 48;
export const GENRE_HOME_TAB_HEIGHT = 44;
export const GENRE_HOME_SUBTAB_HEIGHT = 51;
export const GENRE_HOME_2_DEPTH_TAB_HEIGHT = GENRE_HOME_GENRE_HEIGHT + GENRE_HOME_SUBTAB_HEIGHT;
export const GENRE_HOME_3_DEPTH_TAB_HEIGHT = GENRE_HOME_2_DEPTH_TAB_HEIGHT + GENRE_HOME_TAB_HEIGHT;
export const GENRE_HOME_TAB_SUBTAB_MASKED_VIEW_WIDTH = 34;
export const GENRE_HOME_GROUP_SECTION_TAB_HEIGHT = 40;

// Sections and book lists
export const COMMON_SECTION_VERTICAL_SPACING = 26;
export const COMMON_SECTION_HORIZONTAL_SPACING = 16;
export const COMMON_SECTION_NAVBAR_HEIGHT = 36;
export const COMMON_SECTION_SEPARATOR = 16;
export const COMMON_SECTION_ITEM_SEPARATOR = 8;
/** Height of the text block under a cover. */
export const COMMON_SECTION_ITEM_TEXTAREA = 81;
export const COMMON_SECTION_ITEM_TEXTAREA_WITH_RANKING = 106;
export const COMMON_SECTION_HORIZONTAL_LIST_HEIGHT = 269;
export const IMAGE_GRADIENT_BANNER_HEIGHT = 36;
export const IMAGE_GRADIENT_BANNER_PADDING_TOP = 8;
export const IMAGE_GRADIENT_BANNER_PADDING_BOTTOM = 14;
export const IMAGE_GRADIENT_BANNER_SECTION_HEIGHT =
  IMAGE_GRADIENT_BANNER_PADDING_TOP + IMAGE_GRADIENT_BANNER_HEIGHT + IMAGE_GRADIENT_BANNER_PADDING_BOTTOM;
/** Height of the badges at the bottom of a cover. */
export const BADGE_HEIGHT = 23;

// Book detail page and other screens
/** Height of the header picture as a fraction of its width. */
export const IMAGE_HEADER_HEIGHT_RATIO = 0.8;
/** Height of the purchase buttons. */
export const CONTENTS_HOME_ACTION_BUTTON_HEIGHT = 56;
export const CONTINUE_ON_VIEWER_BANNER_HEIGHT = 50;
/** Height of the in-page preview until its own is known. */
export const PREVIEW_PLACEHOLDER_HEIGHT = 1500;
export const GOODS_SECTION_HORIZONTAL_MARGIN = 32;
export const GOODS_SECTION_ITEM_SEPARATOR = 2;
export const MAX_GOODS_LIST_ITEM_HEIGHT = 120;
export const PRODUCT_LIST_MARGIN_BOTTOM = 24;
/** Side margin of the my-page screens. */
export const ZEDARE_HORIZONTAL_MARGIN = 20;
/** Smallest window width for the tablet layout of the cart and wish-list pages. */
export const CART_TABLET_LAYOUT_WIDTH = 952;

/** Column widths of the book detail page on wide screens, by screen layout. */
export const CONTENTS_HOME_LEFT_SIDE_WIDTH = { large: 414, regular: 320 } as const;
export const CONTENTS_HOME_RIGHT_SIDE_MIN_WIDTH = {
  large: SCREEN_LAYOUT_LARGE_LOWER_BOUND - CONTENTS_HOME_LEFT_SIDE_WIDTH.large,
  regular: SCREEN_LAYOUT_REGULAR_LOWER_BOUND - CONTENTS_HOME_LEFT_SIDE_WIDTH.regular,
} as const;
