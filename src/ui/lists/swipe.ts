/** Sideways travel, in points, beyond which analytics count a drag as a swipe. */
export const LOG_SWIPE_THRESHOLD = 50;

/** Sideways travel, in points, that starts a carousel's pan gesture. */
export const ACTIVE_OFFSET_X: [number, number] = [-10, 10];

/** Direction of a drag. A drag to the right shows the previous item, to the left the next one. */
export const Direction = { LTR: -1, RTL: 1 } as const;
export type Direction = (typeof Direction)[keyof typeof Direction];
