/*
 * Composes the texts of a work's page and its sample chapters from templates. `tell` is the base
 * for the synopsis: it seeds a generator with the work's code and returns the story with its
 * characters and that generator. `introductionOf` passes this result on to `guideOf`, so the guide
 * names the same couple as the synopsis. Chapters use a generator of their own.
 */
import { hostOf } from '../hosts.ts';
import { fill } from './korean.ts';
import { createRandom } from './random.ts';
import { AUTHOR_BIOS, CONTENTS, GUIDE, OWN_PRAISE, OWN_SYNOPSES, PRAISE, SEQUENCES, SYNOPSES } from './words/synopses.ts';
import { CHAPTERS, STORIES, STORY_WORDS } from './words/texts.ts';
import type { Tone } from './words/titles.ts';
import type { Work } from './works.ts';

/** Generates a work's synopsis and the names of its characters. */
function tell(work: Work) {
  // Each call starts from the same seed, so the description, the story lines and the introduction
  // can call `tell` separately and still agree.
  const random = createRandom(work.code * 7);
  const people: Record<string, string> = {};
  // A synopsis written for this title takes precedence. `people` is passed in to collect the names
  // chosen for the slots, which `guideOf` reads later.
  const story = fill(
    OWN_SYNOPSES[work.title] ?? random.pick(SYNOPSES[work.category.tone]),
    { ...STORY_WORDS, title: [`『${work.title}』`] },
    random,
    people,
  );
  return { story, people, random };
}

/** First paragraph of the synopsis, on one line. */
export const descriptionOf = (work: Work) => tell(work).story.split('\n\n')[0]!.replaceAll('\n', ' ');

/** Generates a few short chapters in the work's tone, each with its own characters. Each `part` has other chapters. */
export function chaptersOf(work: Work, part = 0) {
  // For work 2001, part 0 has the seed 6003 and part 1 has 6004.
  const random = createRandom(work.code * 3 + part);
  const { opening, turn, closing } = STORIES[work.category.tone];
  // Each list is shuffled separately, so an opening can meet any turn and closing, and no line is
  // used twice within a part.
  const [openings = [], turns = [], closings = []] = [opening, turn, closing].map(lines => random.some(lines, lines.length));
  return openings.slice(0, 3).map((first, index) => {
    // A fresh record for each chapter keeps names consistent across its paragraphs without
    // carrying them into the next chapter.
    const people: Record<string, string> = {};
    const lines = [first, turns[index], closings[index]].filter(line => line !== undefined);
    return { title: CHAPTERS[index]!, paragraphs: lines.map(line => fill(line, STORY_WORDS, random, people)) };
  });
}

/** The synopsis, split into sentences. Lines of dialogue stay whole. */
export const storyLinesOf = (work: Work) =>
  tell(work)
    .story.split('\n')
    .flatMap(line => (line.startsWith('“') ? [line] : (line.match(/[^.?!]+[.?!]+”?/g) ?? [line])))
    .map(line => line.trim())
    .filter(Boolean);

/** Guide to a romance: the couple, and the readers that it suits. `null` for other works. */
function guideOf({ genre, category: { tone }, keywords }: Work, { people, random }: ReturnType<typeof tell>) {
  // `hasOwn` ensures that the tone is a real key of the backgrounds, which the cast below relies
  // on.
  if (!Object.hasOwn(GUIDE.backgrounds, tone) || !['webnovel', 'romance'].includes(genre)) return null;
  // The first name in the list stands in when the synopsis didn't name this character.
  const hero = people.hero ?? STORY_WORDS.hero[0]!;
  const other = people.other ?? STORY_WORDS.other[0]!;
  return [
    `* 배경/분야: ${GUIDE.backgrounds[tone as keyof typeof GUIDE.backgrounds]}`,
    `* 작품 키워드: ${keywords.join(', ')}`,
    `* ${hero}: ${random.pick(GUIDE.hero)}`,
    `* ${other}: ${random.pick(GUIDE.other)}`,
    `* 이럴 때 보세요: ${random.pick(GUIDE.when)}`,
    `* 공감 글귀:\n${random.pick(GUIDE.line)}`,
  ].join('\n');
}

/**
 * Chooses between facts and story for praise and contents only. Essays and travel count as facts
 * here, although their chapters come from the everyday story.
 */
const FACTUAL = new Set<Tone>(['essay', 'travel', 'humanities', 'business', 'growth', 'science']);

export function introductionOf(domain: string, work: Work) {
  if (!work.isIntroduced) return null;
  // Called once, because the review and the guide continue drawing from its generator.
  const told = tell(work);
  const pictures = `https://${hostOf('image', domain)}`;
  const kind = FACTUAL.has(work.category.tone) ? 'facts' : 'story';
  // The order of the fields matters: a publisher's review picked from `PRAISE` draws before the
  // guide does, so swapping them changes both texts. Serials in '화' and titles with their own
  // praise skip that draw.
  return {
    description: told.story,
    authorBio: work.authors.map(({ id, name }) => `${name}\n${AUTHOR_BIOS[id % AUTHOR_BIOS.length]}`).join('\n\n'),
    publisherReview: work.unit === '화' ? null : (OWN_PRAISE[work.title]?.(pictures) ?? told.random.pick(PRAISE[kind])),
    relatedSerialInfo: ['romance', 'fantasy'].includes(work.genre) ? '단행본 1권에는 연재본 25화 분량이 담겨 있습니다.' : null,
    sequenceGuide: SEQUENCES[work.title] ?? null,
    tableOfContents: work.unit || work.category.tone === 'children' ? null : CONTENTS[kind].join('\n'),
    romanceGuide: guideOf(work, told),
    trailerImage: work.trailer && `${pictures}/${work.trailer === 'long' ? 'trailer' : 'art/banner-wide'}/${work.code}`,
  };
}
