/*
 * Draws small white marks, 23 high, by centring a word or digit with `drawLine` or by using a
 * fixed clock drawing; an unknown name gives null.
 */
import { svg } from './covers.ts';
import { drawLine } from './lettering.ts';

/**
 * The default width is 23. `left` moves the word off centre: 1.5 in a mark 15 wide puts its middle
 * at 6 instead of 7.5.
 */
const WORDS: Record<string, [text: string, size: number, width?: number, left?: number]> = {
  up: ['UP', 11],
  only: ['ONLY', 7.8],
  select: ['셀렉트', 7.5],
  rent: ['대여', 10],
  free: ['전편무료', 10, 41],
  episodes: ['화', 11, 15, 1.5],
  volumes: ['권', 11, 15, 1.5],
  percent: ['%', 9.5, 9],
};
const CLOCK = `<g fill="none" stroke="#fff" stroke-width="1.4" stroke-linecap="round" stroke-linejoin="round">
  <circle cx="11.5" cy="11.5" r="6.2"/><path d="M11.5 7.8V11.5L14 13"/></g>`;

/** Draws a white mark for a cover's strip of badges: a word, a digit, a clock, or space beside digits. */
export function drawMark(name: string) {
  const height = 23;
  if (name === 'space') return svg(5, height, '');
  if (name === 'wait') return svg(height, height, CLOCK);
  // The own-property check keeps inherited names such as `constructor` from counting as words.
  const word = Object.hasOwn(WORDS, name) ? WORDS[name]! : /^\d$/.test(name) ? ([name, 9, 5] as const) : null;
  if (!word) return null;
  const [text, size, width = height, left = 0] = word;
  return svg(
    width,
    height,
    drawLine(text, width / 2 - left, height / 2 + size * 0.36, { face: 'sans', size, fill: '#fff', align: 'center' }),
  );
}
