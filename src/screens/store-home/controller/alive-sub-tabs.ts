type Id = string | number;

export const IDLE_LIMIT_MS = 15_000;
const NEIGHBOUR_DISTANCE = 1;

/** The pages that stay loaded, with the time at which each was last in front. */
export type AliveSubTabs = ReadonlyMap<Id, number>;

const isNear = (order: readonly Id[], id: Id, current: Id) => Math.abs(order.indexOf(id) - order.indexOf(current)) <= NEIGHBOUR_DISTANCE;

/** A page that comes to the front keeps its neighbours and drops the others. */
export function visitSubTab(alive: AliveSubTabs, order: readonly Id[], current: Id, now: number): AliveSubTabs {
  const kept = alive.has(current) ? [...alive] : [...alive].filter(([id]) => isNear(order, id, current));
  return new Map(kept).set(current, now);
}

/** Neighbours that nobody came back to are let go. */
export function sweepSubTabs(alive: AliveSubTabs, order: readonly Id[], current: Id, now: number): AliveSubTabs {
  const kept = [...alive].filter(([id, at]) => id === current || (isNear(order, id, current) && now - at <= IDLE_LIMIT_MS));
  return new Map(kept).set(current, now);
}
