import { mainBook, pageTitleOf } from './books.ts';
import { WORKS, type Work } from './works.ts';

const INITIALS = [...'ㄱㄲㄴㄷㄸㄹㅁㅂㅃㅅㅆㅇㅈㅉㅊㅋㅌㅍㅎ'];
const VOWELS = 'ㅏ ㅐ ㅑ ㅒ ㅓ ㅔ ㅕ ㅖ ㅗ ㅗㅏ ㅗㅐ ㅗㅣ ㅛ ㅜ ㅜㅓ ㅜㅔ ㅜㅣ ㅠ ㅡ ㅡㅣ ㅣ'.split(' ');
const FINALS = ' ㄱ ㄲ ㄱㅅ ㄴ ㄴㅈ ㄴㅎ ㄷ ㄹ ㄹㄱ ㄹㅁ ㄹㅂ ㄹㅅ ㄹㅌ ㄹㅍ ㄹㅎ ㅁ ㅂ ㅂㅅ ㅅ ㅆ ㅇ ㅈ ㅊ ㅋ ㅌ ㅍ ㅎ'.split(' ');
const FIRST_SYLLABLE = 0xac00;
const LAST_SYLLABLE = 0xd7a3;

/** Keystrokes of a letter. While "겨울" is typed, a Korean keyboard shows "경", which has the same first keystrokes. */
function strokesOf(letter: string) {
  const code = letter.charCodeAt(0);
  if (code < FIRST_SYLLABLE || code > LAST_SYLLABLE) return letter.toLowerCase();
  const place = code - FIRST_SYLLABLE;
  return INITIALS[Math.floor(place / 588)]! + VOWELS[Math.floor(place / 28) % 21]! + FINALS[place % 28]!;
}

const typed = (text: string) => [...text.normalize('NFC').replace(/\s/g, '')].map(strokesOf).join('');

/** Finds the part of a text that matches the keystrokes. A match starts at a whole letter; spaces are ignored. */
function findStrokes(text: string, strokes: string): { start: number; end: number } | null {
  let all = '';
  const letters = [...text.matchAll(/\S/gu)].map(({ 0: letter, index }) => {
    const from = all.length;
    all += strokesOf(letter);
    return { from, index, end: index + letter.length };
  });
  for (const first of letters) {
    if (!all.startsWith(strokes, first.from)) continue;
    return { start: first.index, end: letters.findLast(({ from }) => from < first.from + strokes.length)!.end };
  }
  return null;
}

export interface Found {
  work: Work;
  title: string;
  /** Part of the title that matches the search text. */
  match: { start: number; end: number } | null;
}

function rankOf({ work, title, match }: Found, strokes: string) {
  if (match) return match.start === 0 ? 0 : title[match.start - 1] === ' ' ? 1 : 2;
  if (work.authors.some(({ name }) => findStrokes(name, strokes))) return 3;
  return [work.publisher, ...work.keywords].some(text => findStrokes(text, strokes)) ? 4 : null;
}

/** Finds works by title, then author, then publisher or keyword, the most popular first. */
export function searchWorks(text: string, isWanted: (work: Work) => boolean): Found[] {
  const strokes = typed(text);
  if (!strokes) return [];
  return WORKS.filter(isWanted)
    .flatMap(work => {
      const title = pageTitleOf(mainBook(work));
      const found = { work, title, match: findStrokes(title, strokes) };
      const rank = rankOf(found, strokes);
      return rank === null ? [] : [{ ...found, rank }];
    })
    .toSorted((a, b) => a.rank - b.rank || b.work.popularity - a.work.popularity);
}
