/*
 * Generates the reviews of a work from its code, tone, genre, popularity and score, and keeps them
 * in memory. `reviewsOf` builds the list on the first request and hands out the same array
 * afterwards. `reviewById` goes through it too and turns an id back into a place in that array, so
 * the order of the array must not change. Within one work, the reviews share their decks of
 * sentences and one random generator.
 */
import { createRandom, type Random } from './random.ts';
import { CLOSINGS, CRAFT, DOUBTS, OPENINGS, REVIEW_PARTS } from './words/reviews.ts';
import type { Work } from './works.ts';

export interface Review {
  id: number;
  userId: string;
  rating: number;
  content: string;
  daysAgo: number;
  likes: number;
  isBuyer: boolean;
  isSpoiler: boolean;
}

const MOST = 200;

export const NAMES = [
  'dawn',
  'moon',
  'bori',
  'kite',
  'plum',
  'salt',
  'rain',
  'fern',
  'mint',
  'jelly',
  'nabi',
  'haru',
  'miso',
  'tofu',
  'gom',
  'danbi',
];
export const ENDS = ['', '_', 'i', '7', '99', 'k', 'ee', '1', 'book', 'a', '0', 'o'];

/** Returns each card once, in random order, before any repeats. */
export function deck(random: Random, cards: readonly string[]) {
  let rest: string[] = [];
  return () => {
    // A new shuffle starts only when the last one is used up, so the last card of a round can also
    // be the first of the next.
    if (!rest.length) rest = random.some(cards, cards.length);
    return rest.pop() ?? '';
  };
}

function writeReviews(work: Work): Review[] {
  const random = createRandom(work.code * 13);
  const { category, unit, genre, popularity } = work;
  const { about, short, spoilers } = REVIEW_PARTS[category.tone];
  // The genre is tested first because webtoons are counted in '화' too and would otherwise get the
  // phrases for told stories.
  const craft = genre === 'webtoon' || genre === 'comic' ? CRAFT.drawn : unit === '화' ? CRAFT.told : CRAFT.written;
  // The names on the left must stay in the order of the lists on the right; the cast hides a
  // mix-up from the compiler.
  const [opening, told, made, closing, doubt, word, secret] = [OPENINGS, about, craft, CLOSINGS, DOUBTS, short, spoilers].map(cards =>
    deck(random, cards),
  ) as [() => string, () => string, () => string, () => string, () => string, () => string, () => string];
  // The first six reviews skip the first three forms through `slice(3)`, so the order of this list
  // matters.
  const forms = [
    () => [told()],
    () => [told(), closing()],
    () => [opening(), told()],
    () => [made(), told()],
    () => [opening(), told(), made(), closing()],
    () => [told(), told(), made()],
    () => [opening(), told(), made(), told(), closing()],
  ];
  // A score of 5 gives a chance of 0.06, and a score of 4 gives 0.06 + 0.2 = 0.26.
  const doubts = 0.06 + (5 - work.score) * 0.2;
  // Long reviews get more likes, so they come first.
  return Array.from({ length: Math.round(popularity * MOST) }, (_, place) => {
    const isSpoiler = spoilers.length > 0 && random.chance(0.06);
    // The first four reviews are never doubtful, and the first seven never a single short phrase.
    // A spoiler can be doubtful as well: it keeps the secret as its text but takes the lower
    // rating.
    const isDoubtful = place > 3 && random.chance(doubts);
    const isShort = place > 6 && random.chance(0.3);
    const sentences = isSpoiler
      ? [secret()]
      : isDoubtful
        ? [...(random.chance(0.6) ? [told()] : []), doubt()]
        : isShort
          ? [word()]
          : place < 6
            ? random.pick(forms.slice(3))()
            : random.pick(forms)();
    // Likes shrink with the place: at popularity 0.5, place 0 gets about 272 to 320 and place 9
    // about 100 to 118. The random factor can outweigh one step, so neighbours may be slightly out
    // of order.
    return {
      id: work.code * 1000 + place,
      userId: `${random.pick(NAMES)}${random.pick(ENDS)}***`,
      rating: isDoubtful ? random.int(2, 4) : random.pick([5, 5, 5, 5, 4]),
      content: sentences.join(' '),
      daysAgo: random.int(0, 500),
      likes: Math.floor(popularity * 640 * Math.exp(-place / 9) * (0.85 + random.next() * 0.15)),
      isBuyer: random.chance(0.85),
      isSpoiler,
    };
  });
}

/**
 * Keyed by the work object itself, so a copy of a work would get its own list.
 */
const written = new Map<Work, Review[]>();

export function reviewsOf(work: Work): Review[] {
  let reviews = written.get(work);
  if (!reviews) written.set(work, (reviews = writeReviews(work)));
  return reviews;
}

/**
 * Id 2001005 of work 2001 gives 2001005 - 2001000 = place 5. An id beyond the list gives
 * undefined.
 */
export const reviewById = (work: Work, id: number) => reviewsOf(work)[id - work.code * 1000];
