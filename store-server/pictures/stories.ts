import { booksOfEvent, eventByName } from '../catalogue/events.ts';
import { createRandom } from '../catalogue/random.ts';
import { signOf } from '../catalogue/signs.ts';
import { workByCode, type Work } from '../catalogue/works.ts';
import { lightness, underWhite } from './colour.ts';
import { storyOf } from './cover.ts';
import { iconFor } from './icons.ts';
import { type Palette, PALETTES } from './palettes.ts';
import type { Story } from './people/cast.ts';

/** Subject of a picture: a work, an event, or just a name. */
export interface Subject extends Story {
  icon: string;
  /** Line under the title of an event. Empty for works and menu entries. */
  note: string;
  /** Works whose covers the picture may show. */
  works: () => readonly Work[];
}

const seedOf = (name: string) => [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 99_991, 7);

function subjectOfWork(work: Work): Subject {
  return {
    ...storyOf(work),
    icon: iconFor(work.title) ?? createRandom(work.code).pick(['star', 'leaf', 'book', 'moon']),
    note: '',
    works: () => [work],
  };
}

/** Whether cards in the palette's ground colour are visible on a dark page. */
const isSeenInTheDark = (palette: Palette) => lightness(underWhite(palette)) > 0.14;

export function subjectOf(subject: number | string): Subject | null {
  if (typeof subject === 'number') {
    const work = workByCode(subject);
    return work ? subjectOfWork(work) : null;
  }
  const event = eventByName(subject);
  const sign = signOf(subject);
  const seed = seedOf(subject);
  const palettes = PALETTES[sign.tone].filter(isSeenInTheDark);
  return {
    ...sign,
    seed,
    palette: palettes[seed % palettes.length]!,
    works: () => (event ? booksOfEvent(event).filter(({ isAdult }) => !isAdult) : []),
  };
}
