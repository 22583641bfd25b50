type Id = string | number;

export const IDLE_LIMIT_MS = 15_000;
const NEIGHBOUR_DISTANCE = 1;

/** Ids of the loaded pages, with the time at which each was last focused. */
export type AliveSubTabs = ReadonlyMap<Id, number>;

const isNear = (order: readonly Id[], id: Id, current: Id) => Math.abs(order.indexOf(id) - order.indexOf(current)) <= NEIGHBOUR_DISTANCE;

/** Adds the focused page and, if it is new, drops all pages but its neighbours. */
export function visitSubTab(alive: AliveSubTabs, order: readonly Id[], current: Id, now: number): AliveSubTabs {
  const kept = alive.has(current) ? [...alive] : [...alive].filter(([id]) => isNear(order, id, current));
  return new Map(kept).set(current, now);
}

/** Keeps only the focused page and neighbours focused within `IDLE_LIMIT_MS`. */
export function sweepSubTabs(alive: AliveSubTabs, order: readonly Id[], current: Id, now: number): AliveSubTabs {
  const kept = [...alive].filter(([id, at]) => id === current || (isNear(order, id, current) && now - at <= IDLE_LIMIT_MS));
  return new Map(kept).set(current, now);
}
