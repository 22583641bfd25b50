import { categoryOf, leavesOf, type Category, type Genre } from './categories.ts';
import { FEATURED, FEATURED_LATER, type Featured } from './featured.ts';
import { fill } from './korean.ts';
import { createRandom, type Random } from './random.ts';
import { SHELVES, type Layout } from './shelves.ts';
import { TRAITS } from './words/keywords.ts';
import { FULL_NAMES, PEN_NAMES, PUBLISHERS } from './words/people.ts';
import { KEYWORDS } from './words/texts.ts';
import { TITLE_PATTERNS, TITLE_WORDS, type Tone } from './words/titles.ts';

export type AuthorRole = 'author' | 'illustrator' | 'translator' | 'story_writer' | 'original_author';

export interface Author {
  id: number;
  name: string;
  role: AuthorRole;
}

/** Anything with one page in the store: a serial, a series of volumes, a set or a single book. */
export interface Work {
  /** The ids of all episodes and volumes start with this code. */
  code: number;
  genre: Genre;
  category: Category;
  title: string;
  layout: Layout;
  unit: '화' | '권' | null;
  total: number;
  /** Whether the volumes have pages of their own, but are also sold together. */
  isSet: boolean;
  authors: Author[];
  publisher: string;
  isAdult: boolean;
  isOnly: boolean;
  isOriginal: boolean;
  isExclusive: boolean;
  isComplete: boolean;
  /** Whether the work is on sale. */
  isOpen: boolean;
  /** Numbers of the work's books that are for adults, no longer sold, or trials. */
  adultParts: number[];
  withdrawn: number[];
  trialParts: number[];
  /** Code of the original work that tells the same story. */
  editionOf: number | null;
  /** Whether the work is part of the subscription service. */
  isSelect: boolean;
  isIntroduced: boolean;
  hasHeaderImage: boolean;
  hasPreview: boolean;
  /** Shape of the picture that introduces the work. */
  trailer: 'long' | 'wide' | null;
  /** Full price of one book in won; null when it can't be bought. */
  purchase: number | null;
  rental: number | null;
  /** Discount in percent. */
  discount: number;
  /** Number of free books at the start. */
  freeCount: number;
  /** Hours until the next free episode; 0 for none. */
  waitHours: number;
  latestHours: number;
  coverSize: { width: number; height: number };
  keywords: string[];
  popularity: number;
  score: number;
}

const FIRST_CODE = 2001;

const combine = ({ first, last }: { first: readonly string[]; last: readonly string[] }, glue: string) =>
  first.flatMap((head, at) => last.filter((_, index) => (index + at) % 3 === 0).map(tail => head + glue + tail));

const PEOPLE = {
  pen: combine(PEN_NAMES, ''),
  full: combine(FULL_NAMES, ''),
};

const authorId = (name: string) => (PEOPLE.pen.includes(name) ? 5001 + PEOPLE.pen.indexOf(name) : 7001 + PEOPLE.full.indexOf(name));

function pickAuthors(genre: Genre, random: Random, featured?: readonly AuthorRole[]): Author[] {
  const roles =
    featured ??
    (genre === 'webtoon'
      ? random.chance(0.35)
        ? ['story_writer', 'illustrator', 'original_author']
        : ['story_writer', 'illustrator']
      : genre === 'general' && random.chance(0.25)
        ? ['author', 'translator']
        : (['author'] as const));
  const names = random.some(genre === 'general' ? PEOPLE.full : PEOPLE.pen, roles.length);
  return names.map((name, index) => ({ id: authorId(name), name, role: roles[index]! }));
}

/** Maximum number of titles that share a longer phrase, since readers would notice a third. */
const MOST_PHRASES = 2;
const isPhrase = (pattern: string) => pattern.replace(/\{[^}]*\}|[\s,]/g, '').length > 3;

const turns = new Map<Tone, number>();
const uses = new Map<string, number>();

/** Uses title patterns in turn, so that neighbours on a shelf have different ones. */
function pickTitle({ tone }: Category, random: Random, taken: Set<string>) {
  const patterns = TITLE_PATTERNS[tone];
  for (let turn = turns.get(tone) ?? 0; ; turn += 1) {
    const pattern = patterns[turn % patterns.length]!;
    const used = uses.get(pattern) ?? 0;
    const title = fill(pattern, TITLE_WORDS, random);
    if (taken.has(title) || (used === MOST_PHRASES && isPhrase(pattern))) continue;
    turns.set(tone, turn + 1);
    uses.set(pattern, used + 1);
    return title;
  }
}

/** Combines common keywords with some that distinguish the work. */
function chooseKeywords({ code, category: { tone }, keywords }: Work) {
  const random = createRandom(code * 11);
  const own = [...new Set([...keywords, ...random.some(TRAITS[tone].split(' '), random.int(3, 5))])];
  return random.some(own, own.length);
}

function createWork(code: number, genre: Genre, random: Random, taken: Set<string>, featured?: Featured): Work {
  const shelf = SHELVES[genre];
  const category = featured ? categoryOf(featured.category) : random.pick(leavesOf(genre));
  const isSerial = shelf.layout === 'webtoon-webnovel';
  const isSet = genre === 'general' && random.chance(0.1);
  const [width, height] = random.pick(shelf.covers);
  const waits = isSerial && random.chance(0.45);
  const work: Work = {
    code,
    genre,
    title: featured?.title ?? pickTitle(category, createRandom(code * 3), taken),
    layout: shelf.layout,
    unit: shelf.unit,
    total: isSet ? random.int(3, 12) : random.int(...shelf.total),
    isSet,
    authors: pickAuthors(genre, random, featured?.roles),
    publisher: random.pick(PUBLISHERS[genre]),
    isAdult: genre !== 'general' && random.chance(0.12),
    isOnly: random.chance(0.15),
    isOriginal: genre === 'webtoon' && random.chance(0.3),
    isExclusive: isSerial && random.chance(0.2),
    isComplete: random.chance(isSerial ? 0.35 : 0.6),
    isOpen: random.chance(0.98),
    adultParts: [],
    withdrawn: [],
    trialParts: [],
    editionOf: null,
    isSelect: genre === 'general' && random.chance(0.3),
    isIntroduced: true,
    hasHeaderImage: genre === 'webtoon' && random.chance(0.5),
    hasPreview: random.chance(0.7),
    trailer: null,
    purchase: random.pick(shelf.purchase),
    rental: shelf.rental.length && random.chance(genre === 'general' ? 0.4 : 0.9) ? random.pick(shelf.rental) : null,
    discount: isSerial ? 0 : random.pick([0, 0, 0, 10, 10, 20, 30, 50]),
    freeCount: isSerial ? random.int(2, 30) : shelf.unit && random.chance(0.4) ? random.int(1, 2) : 0,
    waitHours: waits ? random.pick([3, 12, 24, 24]) : 0,
    latestHours: random.pick([2, 8, 15, 30, 75, 150]),
    coverSize: { width, height },
    keywords: random.some(KEYWORDS[category.tone], 4),
    popularity: random.next(),
    score: 3.6 + random.next() * 1.35,
    ...featured,
    category,
  };
  taken.add(work.title);
  if (!work.unit && !work.isSet) work.total = 1;
  return {
    ...work,
    keywords: chooseKeywords(work),
    freeCount: Math.min(work.freeCount, Math.floor(work.total / 2)),
  };
}

/** Credits the original's writer in every edition, in webtoons as the original author. */
function withAuthorsOf(original: Work | undefined, work: Work): Work {
  if (!original) return work;
  const writer = original.authors.find(({ role }) => role === 'original_author') ?? original.authors[0]!;
  const authors: Author[] =
    work.genre === 'webtoon'
      ? [...work.authors.filter(({ role }) => role !== 'original_author'), { ...writer, role: 'original_author' }]
      : [{ ...writer, role: 'author' }];
  return { ...work, authors };
}

function createWorks(): Work[] {
  const taken = new Set([...FEATURED, ...FEATURED_LATER].map(({ title }) => title));
  const fillShelves = (part: 'works' | 'later') =>
    (Object.keys(SHELVES) as Genre[]).flatMap(genre => Array<Genre>(SHELVES[genre][part]).fill(genre));
  const works = [...FEATURED, ...fillShelves('works'), ...fillShelves('later'), ...FEATURED_LATER].map((made, index) => {
    const code = FIRST_CODE + index;
    const featured = typeof made === 'string' ? undefined : made;
    return createWork(code, typeof made === 'string' ? made : made.genre, createRandom(code), taken, featured);
  });
  return works.map(work => withAuthorsOf(works[Number(work.editionOf) - FIRST_CODE], work));
}

export const WORKS = createWorks();

export const PLAIN_WORKS = WORKS.slice(FEATURED.length, -FEATURED_LATER.length);

export const workByCode = (code: number): Work | undefined => WORKS[code - FIRST_CODE];
