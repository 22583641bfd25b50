/** A drag that travels further sideways, in points, counts as a swipe in analytics. */
export const LOG_SWIPE_THRESHOLD = 50;

/** Sideways travel, in points, from which a carousel's pan takes over. */
export const ACTIVE_OFFSET_X: [number, number] = [-10, 10];

/** Where the finger moves: to the right brings the previous item back, to the left the next one. */
export const Direction = { LTR: -1, RTL: 1 } as const;
export type Direction = (typeof Direction)[keyof typeof Direction];
