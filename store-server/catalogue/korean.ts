import type { Random } from './random.ts';

/** Korean particles: form after a consonant → form after a vowel. */
const PARTICLES: Record<string, string> = { 은: '는', 이: '가', 을: '를', 과: '와', 으로: '로', 이라: '라' };

const RIEUL = 8;

function finalConsonant(word: string) {
  const sounds = word.replace(/』$/, '');
  const last = sounds.charCodeAt(sounds.length - 1);
  if (last >= 0xac00 && last <= 0xd7a3) return (last - 0xac00) % 28;
  const digit = sounds.at(-1)!;
  return '178'.includes(digit) ? RIEUL : '036'.includes(digit) ? 1 : 0;
}

export function withParticle(word: string, particle: string) {
  const final = finalConsonant(word);
  const isVowelForm = final === 0 || (particle === '으로' && final === RIEUL);
  return word + (isVowelForm ? (PARTICLES[particle] ?? particle) : particle);
}

/** Fills "{slot}" and "{slot|particle}"; a slot that occurs twice gets the same word. */
export function fill(pattern: string, words: Record<string, readonly string[]>, random: Random, chosen: Record<string, string> = {}) {
  return pattern.replace(/\{(\w+)(?:\|([^}]+))?\}/g, (_, slot: string, particle?: string) => {
    const word = (chosen[slot] ??= random.pick(words[slot] ?? ['']));
    return particle ? withParticle(word, particle) : word;
  });
}
