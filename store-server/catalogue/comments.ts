import { ACCOUNTS } from '../accounts.ts';
import { bookOf, HOUR, openedAt, type Book } from './books.ts';
import { createRandom, type Random } from './random.ts';
import { deck, ENDS, NAMES } from './reviews.ts';
import { DRAWN_REMARKS, FIRST_REMARKS, NEWEST_REMARKS, ODD_REMARKS, REMARKS, REPLIES, TOLD_REMARKS } from './words/comments.ts';
import { CRAFT, OPENINGS, REVIEW_PARTS } from './words/reviews.ts';
import type { Work } from './works.ts';

export interface Writing {
  id: number;
  /** The index of the writer's account. */
  writer: number;
  content: string;
  at: number;
}

export interface WrittenComment extends Writing {
  /** The episode that the comment is about. */
  book: Book;
  isSpoiler: boolean;
  /** Whether the store has hidden the comment. */
  isBlind: boolean;
  likes: number;
  replyCount: number;
}

export const LONGEST = 1000;

const FIRST_WRITER = 4_000_001;
const WRITERS = NAMES.length * ENDS.length;

/** Name shown for a commenter: an account's id, or a made-up name as in the reviews. */
export function displayIdOf(writer: number): string | null {
  const account = ACCOUNTS.find(({ idx }) => idx === writer);
  if (account) return account.id;
  const place = writer - FIRST_WRITER;
  return place >= 0 && place < WRITERS ? `${NAMES[place % NAMES.length]}${ENDS[Math.floor(place / NAMES.length)]}***` : null;
}

const SPAN = 250 * 24 * HOUR;

/** Picks the newest episode at the time of a comment or an earlier one, often the first. */
function chooseEpisode(work: Work, at: number, random: Random): Book {
  const [first, last] = [openedAt(bookOf(work, 1)).getTime(), openedAt(bookOf(work, work.total)).getTime()];
  const newest = at >= last ? work.total : Math.max(1, Math.floor(((at - first) / (last - first)) * (work.total - 1)) + 1);
  if (random.chance(0.45)) return bookOf(work, newest);
  return bookOf(work, random.chance(0.3) ? 1 : random.int(1, newest));
}

function createTexts(work: Work, random: Random) {
  const { about, short, spoilers } = REVIEW_PARTS[work.category.tone];
  const isDrawn = work.genre !== 'webnovel';
  const made = isDrawn ? CRAFT.drawn : CRAFT.told;
  const remark = deck(random, [...REMARKS, ...(isDrawn ? DRAWN_REMARKS : TOLD_REMARKS)]);
  const first = deck(random, FIRST_REMARKS);
  const newest = deck(random, NEWEST_REMARKS);
  const word = deck(random, short);
  const told = deck(random, about);
  const essay = [...OPENINGS, ...about, ...made].join(' ').slice(0, 420);
  return {
    secret: deck(random, spoilers),
    /** A comment of the maximum length. */
    longest: `${essay}\n\n`.repeat(3).slice(0, LONGEST - 1) + '!',
    write({ number }: Book): string {
      if (number === 1 && random.chance(0.12)) return first();
      if (number === work.total && !work.isComplete && random.chance(0.3)) return newest();
      const kind = random.next();
      return kind < 0.65 ? remark() : kind < 0.8 ? word() : kind < 0.92 ? told() : `${told()} ${told()}\n${remark()}`;
    },
  };
}

/** Number of generated comments on all episodes of a serial. */
const countOf = (work: Work) => (work.unit === '화' ? 12 + Math.round(work.popularity ** 2 * 3000) : 0);

/** Index of the first comment by an account that can sign in. */
const FIRST_OF_ACCOUNTS = 8;

/** Generates the comments on a serial, newest first. `most` must leave room for those of the accounts. */
export function writeComments(work: Work, most = Infinity): WrittenComment[] {
  const random = createRandom(work.code * 17);
  const texts = createTexts(work, random);
  const now = Math.floor(Date.now() / HOUR) * HOUR;
  const count = countOf(work);
  const step = Math.min(SPAN, Math.max(HOUR, now - openedAt(bookOf(work, 1)).getTime())) / count;
  const firstWriter = random.int(0, WRITERS - 1);

  const comments = Array.from({ length: Math.min(count, most) }, (_, place): WrittenComment => {
    const at = now - Math.round((place + random.next()) * step);
    const book = chooseEpisode(work, at, random);
    const isSpoiler = random.chance(0.05);
    const odd = place % 9 === 4 ? ODD_REMARKS[(place - 4) / 9] : undefined;
    const content = odd ?? (place === 7 ? texts.longest : (isSpoiler && texts.secret()) || texts.write(book));
    // Very short comments get few likes.
    const likes = Math.floor(random.next() ** 6 * 1200 * work.popularity * Math.min(1, content.length / 12));
    return {
      id: work.code * 10_000 + place,
      writer: FIRST_WRITER + ((firstWriter + place * 7) % WRITERS),
      content,
      at,
      book,
      isSpoiler,
      isBlind: random.chance(0.015),
      likes,
      replyCount: Math.floor(random.next() ** 3 * Math.min(70, 2 + likes / 6)),
    };
  });

  // Every account that can sign in has one comment on each serial.
  if (count) {
    ACCOUNTS.forEach(({ idx }, place) => {
      const book = bookOf(work, place === 0 ? Math.min(2, work.total) : 1);
      Object.assign(comments[FIRST_OF_ACCOUNTS + place]!, {
        writer: idx,
        book,
        content: texts.write(book),
        isBlind: false,
        isSpoiler: false,
      });
    });
  }
  return comments;
}

/** Returns the last reply to an account's comment on a serial, without generating thousands of older comments. */
export function lastReplyTo(writer: number, work: Work): { comment: WrittenComment; reply: Writing } | null {
  const comment = writeComments(work, FIRST_OF_ACCOUNTS + ACCOUNTS.length).find(written => written.writer === writer);
  const reply = comment && writeReplies(comment).at(-1);
  return reply ? { comment, reply } : null;
}

export function writeReplies({ id, at, replyCount }: WrittenComment): Writing[] {
  const random = createRandom(id);
  const text = deck(random, REPLIES);
  const firstWriter = random.int(0, WRITERS - 1);
  const step = (Date.now() - at) / (replyCount + 1);
  return Array.from({ length: replyCount }, (_, place) => ({
    id: id * 100 + place,
    writer: FIRST_WRITER + ((firstWriter + place * 11) % WRITERS),
    content: text(),
    at: at + Math.round((place + random.next()) * step),
  }));
}
