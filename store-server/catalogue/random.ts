/** Numbers in [0, 1) that are the same on every run for the same seed. */
export function createRandom(seed: number) {
  let state = seed;
  // Without this mixing, neighbouring seeds would start with similar numbers.
  for (const factor of [0x85ebca6b, 0xc2b2ae35, 0x27d4eb2f]) state = Math.imul(state ^ (state >>> 15) ^ 0x9e3779b9, factor) >>> 0;
  const next = () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
  const int = (low: number, high: number) => low + Math.floor(next() * (high - low + 1));
  return {
    next,
    int,
    chance: (share: number) => next() < share,
    pick: <T>(items: readonly T[]): T => items[Math.floor(next() * items.length)]!,
    /** Picks `count` different items, in random order. */
    some: <T>(items: readonly T[], count: number): T[] => {
      const rest = [...items];
      return Array.from({ length: Math.min(count, rest.length) }, () => rest.splice(Math.floor(next() * rest.length), 1)[0]!);
    },
  };
}

export type Random = ReturnType<typeof createRandom>;
