/** Activity of a user before the app is first opened. Works are chosen by `seed`, after those in `codes`. */
export interface History {
  seed: number;
  follows: number;
  reads: number;
  /** Codes of the first works read, followed and owned. */
  codes: number[];
  /** The code of a serial that has been read halfway. */
  longSeries?: number;
  /** Whether the user has read one book in each possible state, such as an ended rental. */
  hasEveryState?: boolean;
  wishes: number;
  cart: number;
  notifications: number;
  cash: number;
  points: number;
  /** Amount of the automatic monthly charge, in won. */
  monthlyCharge?: number;
  coupons: number;
  blocked: string[];
  /** Ids of episodes on which a comment of the user was made private. */
  bannedFrom?: string[];
}

export const HISTORIES: Record<string, History> = {
  reader: {
    seed: 11,
    follows: 36,
    reads: 43,
    codes: [2001, 2003, 2010, 2012],
    longSeries: 2649,
    wishes: 14,
    cart: 5,
    notifications: 180,
    cash: 12_400,
    points: 3_250,
    coupons: 4,
    blocked: ['rain_***'],
    bannedFrom: ['20010003'],
  },
  newcomer: {
    seed: 29,
    follows: 2,
    reads: 3,
    codes: [2002],
    wishes: 1,
    cart: 0,
    notifications: 4,
    cash: 0,
    points: 1_000,
    coupons: 1,
    blocked: [],
  },
  unverified: {
    seed: 47,
    follows: 8,
    reads: 12,
    codes: [2003, 2010],
    wishes: 3,
    cart: 2,
    notifications: 17,
    cash: 5_000,
    points: 0,
    coupons: 0,
    blocked: [],
  },
  returning: {
    seed: 61,
    follows: 0,
    reads: 0,
    codes: [],
    hasEveryState: true,
    wishes: 0,
    cart: 0,
    notifications: 0,
    cash: 20_000,
    points: 0,
    monthlyCharge: 10_000,
    coupons: 0,
    blocked: [],
  },
};
