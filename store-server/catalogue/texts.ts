import { fill } from './korean.ts';
import { createRandom } from './random.ts';
import { CHAPTERS, REVIEW_TEXTS, STORIES, STORY_WORDS } from './words/texts.ts';
import { REVIEWERS } from './words/people.ts';
import type { Work } from './works.ts';

export function descriptionOf(work: Work) {
  const random = createRandom(work.code * 7);
  const story = STORIES[work.category.tone];
  const chosen: Record<string, string> = {};
  return [story.opening, story.turn, story.closing].map(lines => fill(random.pick(lines), STORY_WORDS, random, chosen)).join(' ');
}

/** Prose in the tone of the work: a few short chapters, each with people of its own, and others for another `part`. */
export function chaptersOf(work: Work, part = 0) {
  const random = createRandom(work.code * 3 + part);
  const { opening, turn, closing } = STORIES[work.category.tone];
  const [openings = [], turns = [], closings = []] = [opening, turn, closing].map(lines => random.some(lines, lines.length));
  return openings.slice(0, 3).map((first, index) => {
    const people: Record<string, string> = {};
    const lines = [first, turns[index], closings[index]].filter(line => line !== undefined);
    return { title: CHAPTERS[index]!, paragraphs: lines.map(line => fill(line, STORY_WORDS, random, people)) };
  });
}

export function introductionOf(work: Work) {
  if (!work.isIntroduced) return null;
  const [author] = work.authors;
  const isLoveStory = ['love', 'court', 'bond'].includes(work.category.tone);
  return {
    description: descriptionOf(work),
    authorBio: `${author!.name}\n물가의 작은 도시에서 쓰고 그린다. 아침에는 산책을, 밤에는 원고를 한다.`,
    publisherReview: `${work.publisher} 편집부가 고른 이달의 이야기. "${descriptionOf(work).split('. ').at(-1)}"`,
    tableOfContents: work.unit ? null : CHAPTERS.join('\n'),
    romanceGuide: isLoveStory ? `* 키워드: ${work.keywords.join(', ')}\n* 이럴 때 보세요: 다정한 이야기가 필요할 때` : null,
  };
}

export interface Review {
  id: number;
  userId: string;
  rating: number;
  content: string;
  daysAgo: number;
  likes: number;
  isBuyer: boolean;
}

export function reviewsOf(work: Work): Review[] {
  const random = createRandom(work.code * 13);
  return random.some(REVIEW_TEXTS, random.int(3, 8)).map((content, index) => ({
    id: work.code * 100 + index,
    userId: REVIEWERS[index]!,
    rating: random.pick([5, 5, 5, 4, 4, 3]),
    content,
    daysAgo: random.int(0, 300),
    likes: Math.floor(random.next() ** 3 * 240),
    isBuyer: random.chance(0.8),
  }));
}
