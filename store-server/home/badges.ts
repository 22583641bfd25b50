import type { Work } from '../catalogue/works.ts';
import { isUpdated, type BadgeName } from '../graphql/books.ts';
import type { Addresses } from './addresses.ts';

const toPascal = (name: string) => name.toLowerCase().replace(/(?:^|_)(\w)/g, (_, letter: string) => letter.toUpperCase());

const digits = (value: number) => [...String(value)];

/**
 * Badges on slots, the most important first, in the colours of the app's own badges. `marks` names the white pictures
 * that make up a badge, in order; numbers have an empty picture at each end.
 */
const ON_SLOTS: { badgeType: string; light: string; dark: string; marks: (work: Work) => string[] | false }[] = [
  { badgeType: 'Up', light: '#735ae1', dark: '#503caa', marks: work => isUpdated(work) && ['up'] },
  { badgeType: 'Only', light: '#000000', dark: '#000000', marks: work => work.isOnly && ['only'] },
  { badgeType: 'WaitFree', light: '#1e9eff', dark: '#1496e6', marks: work => work.waitHours > 0 && ['wait'] },
  {
    badgeType: 'PartialFree',
    light: '#324155',
    dark: '#323c46',
    marks: ({ freeCount, unit }) => freeCount > 0 && ['space', ...digits(freeCount), unit === '화' ? 'episodes' : 'volumes', 'space'],
  },
  {
    badgeType: 'Discount',
    light: '#dc3232',
    dark: '#8c1e14',
    marks: ({ discount }) => discount > 0 && ['space', ...digits(discount), 'percent', 'space'],
  },
  { badgeType: 'Select', light: '#c4b676', dark: '#aaa068', marks: work => work.isSelect && ['select'] },
  {
    badgeType: 'Rent',
    light: '#0050dc',
    dark: '#0050e6',
    marks: work => work.rental !== null && work.layout !== 'webtoon-webnovel' && ['rent'],
  },
];

export const slotBadges = (to: Addresses, work: Work) =>
  ON_SLOTS.flatMap(({ badgeType, dark, light, marks }) => {
    const drawn = marks(work);
    return drawn ? [{ badgeType, badgeBackground: { light, dark }, badgeUrls: drawn.map(mark => to.picture(`/mark/${mark}`)) }] : [];
  }).slice(0, 3);

/** Returns at most two badges, drawn as white text in a frame. */
export function carouselBadges(to: Addresses, work: Work) {
  const earned: [BadgeName, boolean][] = [
    ['ORIGINAL', work.isOriginal],
    ['WAIT_FREE', work.waitHours > 0],
    ['UP', work.unit === '화' && !work.isComplete && work.latestHours < 24],
    ['SELECT', work.isSelect],
  ];
  return earned
    .filter(([, isEarned]) => isEarned)
    .slice(0, 2)
    .map(([name]) => ({ badgeType: toPascal(name), badgeUrl: to.picture(`/badge/${name}`) }));
}
