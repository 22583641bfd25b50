import { listWorks, type ListQuery } from '../catalogue/lists.ts';
import type { Work } from '../catalogue/works.ts';
import type { Call } from '../exchange.ts';
import { addresses, type Addresses } from './addresses.ts';

/** One section of a page, as the store's editors define it. */
export interface Section {
  layout: string;
  title: string;
  build: (scene: Scene) => Record<string, unknown>;
  isDeferred?: boolean;
}

/** Leaves a section's items out of the view. The app requests them when it renders the section. */
export const late = (section: Section): Section => ({ ...section, isDeferred: true });

/** Context in which a section is built. */
export interface Scene {
  call: Call;
  /** The section's id. */
  id: number;
  to: Addresses;
  /** Whether the edition also sells adults-only works. */
  isFull: boolean;
  /** The works of a shelf, and the query that lists them all. */
  choose: (query: ListQuery, count: number) => Choice;
  /** Picks from the given works. Those shown in the sections just above come last. */
  chooseFrom: (works: Work[], count: number) => Work[];
}

export interface Choice {
  works: Work[];
  query: ListQuery;
}

const MIXES = 'abcdefgh';
const isFree = ({ order }: ListQuery) => order === 'pick' || order === 'now';

/** Distributes works over a page so that neighbouring shelves look different. */
function createDealer() {
  const times = new Map<Work, number>();
  let near: Work[][] = [];
  /** The first four works of a shelf count most, since they are visible without scrolling. */
  const repeats = (works: Work[]) =>
    works.reduce((sum, work, at) => {
      const repeat = (times.get(work) ?? 0) + (near.some(shelf => shelf.includes(work)) ? 10 : 0);
      return sum + repeat * (at < 4 ? 4 : 1);
    }, 0);

  const deal = (works: Work[]) => {
    near = [...near, works].slice(-3);
    for (const work of works) times.set(work, (times.get(work) ?? 0) + 1);
    return works;
  };

  const chooseFrom = (works: Work[], count: number) => {
    const isNear = (work: Work) => near.some(shelf => shelf.includes(work));
    return deal([...works.filter(work => !isNear(work)), ...works.filter(isNear)].slice(0, count));
  };

  const choose = (id: number, query: ListQuery, count: number): Choice => {
    const mixes = isFree(query) ? [...MIXES].map(letter => `${query.mix ?? ''}${id}${letter}`) : [query.mix];
    let best: (Choice & { cost: number }) | undefined;
    for (const mix of mixes) {
      const mixed = mix === undefined ? query : { ...query, mix };
      const works = listWorks(mixed).slice(0, count);
      const cost = repeats(works);
      if (!best || cost < best.cost) best = { works, query: mixed, cost };
      if (!cost) break;
    }
    deal(best!.works);
    return best!;
  };

  return { choose, chooseFrom };
}

/** Returns a function that creates a section's scene. It must be called in the order of the sections. */
export function setScenes(call: Call, edition: string) {
  const { choose, chooseFrom } = createDealer();
  const to = addresses(call.place.domain);
  const isFull = edition === 'zelkan_on';
  return (id: number): Scene => ({
    call,
    id,
    to,
    isFull,
    choose: (query, count) => choose(id, isFull ? query : { adult: 0, ...query }, count),
    chooseFrom,
  });
}
