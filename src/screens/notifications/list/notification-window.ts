/** Number of notifications rendered before and after the visible ones. */
const MARGIN = 40;
/** Limits of a notification's height, so that the window never misses a visible one. */
const TALLEST = 135;
const LOWEST = 92;
/** Distance from the end of the list at which the next page is requested. */
const PAGE_AHEAD = 3680;

interface NotificationWindow {
  first: number;
  last: number;
}

export const INITIAL_WINDOW: NotificationWindow = { first: 0, last: MARGIN };

/** The first and the last index to render. Either may lie outside the list. */
export const getNotificationWindow = (offset: number, viewportHeight: number): NotificationWindow => ({
  first: Math.floor(offset / TALLEST) - MARGIN,
  last: Math.round((offset + viewportHeight) / LOWEST) + MARGIN,
});

export const isNearEnd = (offset: number, viewportHeight: number, contentHeight: number): boolean =>
  contentHeight > 0 && offset > 0 && offset + viewportHeight > contentHeight - PAGE_AHEAD;
