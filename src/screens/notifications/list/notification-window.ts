/** Notifications that stay drawn before and after the visible ones. */
const MARGIN = 40;
/** No notification is taller than the one, or lower than the other: the window never misses a visible one. */
const TALLEST = 135;
const LOWEST = 92;
/** The next page is asked for so many points before the end of the list. */
const PAGE_AHEAD = 3680;

interface NotificationWindow {
  first: number;
  last: number;
}

export const INITIAL_WINDOW: NotificationWindow = { first: 0, last: MARGIN };

/** The first and the last notification to draw; either may lie outside the list. */
export const getNotificationWindow = (offset: number, viewportHeight: number): NotificationWindow => ({
  first: Math.floor(offset / TALLEST) - MARGIN,
  last: Math.round((offset + viewportHeight) / LOWEST) + MARGIN,
});

export const isNearEnd = (offset: number, viewportHeight: number, contentHeight: number): boolean =>
  contentHeight > 0 && offset > 0 && offset + viewportHeight > contentHeight - PAGE_AHEAD;
