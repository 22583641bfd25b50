import { badgesOf, type BadgeName } from '../graphql/books.ts';
import type { Work } from '../catalogue/works.ts';
import type { Addresses } from './addresses.ts';

const toPascal = (name: string) => name.toLowerCase().replace(/(?:^|_)(\w)/g, (_, letter: string) => letter.toUpperCase());

/** Those of a discount are put together from digits, which slots don't have. */
const ON_SLOTS = new Set<string>(['UP', 'ONLY', 'WAIT_FREE', 'SELECT', 'RENT']);

export const slotBadges = (domain: string, work: Work) =>
  badgesOf(domain, work)
    .filter(({ type }) => ON_SLOTS.has(type))
    .slice(0, 3)
    .map(({ type, urls, backgroundColors }) => ({ badgeType: toPascal(type), badgeBackground: backgroundColors, badgeUrls: urls }));

/** At most two, as white lettering in a frame. */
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
