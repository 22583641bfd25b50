/*
 * Invents the two main characters of a story from its title, tone, palette and seed. `castOf`
 * finds the tone's `Company`, reads a role from the title, and calls `cast` for the hero and then
 * for the second character, who is finally adjusted to differ in hair and cloth. Both calls draw
 * from one generator, so the order and number of random calls matter: an added or removed call can
 * change the looks of existing characters.
 */
import { createRandom, type Random } from '../../catalogue/random.ts';
import type { Tone } from '../../catalogue/words/titles.ts';
import { blend, lightness } from '../colour.ts';
import type { Palette } from '../palettes.ts';
import { SKINS, type Age, type Back, type Dress, type Fringe, type Mood, type Person } from './person.ts';

const NATURAL = ['#231d28', '#2d2226', '#4a2f2a', '#6b4230', '#8a5a3a', '#3b2b3a'];
const BRIGHT = [
  '#e6e2ee',
  '#f2d16b',
  '#b8343f',
  '#231d28',
  '#2d2a3a',
  '#e6b04f',
  '#8a4a32',
  '#34466f',
  '#eaa0ac',
  '#f4efe6',
  '#3a2430',
  '#7c5aa6',
];
/**
 * Used only in bright companies; others get browns and a grey.
 */
const EYES = ['#5b8fd6', '#7a4a2f', '#4f9a78', '#b0506a', '#d6a13a', '#7d62c4'];

/**
 * The clothes, ages and moods that suit a tone. An entry listed twice is picked more often.
 */
interface Company {
  women: readonly Dress[];
  men: readonly Dress[];
  /** Whether hair can have unnatural colours. */
  isBright?: boolean;
  /**
   * Without it, `cast` chooses between young, listed twice, and adult.
   */
  ages?: readonly Age[];
  moods: readonly Mood[];
}

const MODERN: Company = {
  women: ['knit', 'shirt', 'suit', 'hoodie', 'apron'],
  men: ['suit', 'shirt', 'knit', 'hoodie'],
  moods: ['calm', 'smiling', 'calm', 'lowered'],
};
const FAMILY: Company = { ...MODERN, women: ['uniform', 'knit', 'hanbok', 'shirt'], ages: ['young', 'old', 'child', 'adult'] };

/**
 * Tones without an entry, such as `love`, use `MODERN`.
 */
const COMPANIES: Partial<Record<Tone, Company>> = {
  court: {
    women: ['gown', 'gown', 'cloak', 'officer'],
    men: ['officer', 'cloak', 'officer', 'suit'],
    isBright: true,
    moods: ['calm', 'smiling', 'lowered', 'stern'],
  },
  bond: { ...MODERN, moods: ['calm', 'stern', 'lowered', 'smiling'] },
  drama: FAMILY,
  dungeon: {
    women: ['cloak', 'armour', 'hoodie'],
    men: ['armour', 'cloak', 'hoodie', 'shirt'],
    isBright: true,
    moods: ['stern', 'calm', 'smiling', 'surprised'],
  },
  murim: { women: ['robe', 'hanbok'], men: ['robe'], moods: ['stern', 'calm', 'lowered'] },
  thriller: { women: ['shirt', 'suit', 'hoodie'], men: ['suit', 'shirt', 'hoodie'], moods: ['stern', 'surprised', 'calm'] },
  daily: { women: ['hoodie', 'apron', 'knit'], men: ['hoodie', 'apron'], moods: ['smiling', 'surprised', 'calm'] },
  children: { women: ['hoodie', 'knit'], men: ['hoodie', 'shirt'], ages: ['child'], moods: ['smiling', 'surprised'] },
};

/** Words in titles → looks of the hero. */
const ROLES: [RegExp, Partial<Pick<Person, 'isMan' | 'age' | 'dress'>>][] = [
  [/황녀|공녀|악녀|성녀|황후|공주|영애/, { isMan: false, dress: 'gown', age: 'young' }],
  [/할머니/, { isMan: false, age: 'old' }],
  [/할아버지/, { isMan: true, age: 'old' }],
  [/대공|공작|백작|후작|왕자|황자|폐하|기사단장|영주/, { isMan: true, dress: 'officer' }],
  [/국밥|만두|빵|요리|분식|제과|바리스타|식당|꽃집|꽃가게/, { dress: 'apron' }],
  [/용사|기사|대장장이|문지기/, { dress: 'armour' }],
  [/마법사|신관|점성술|묘지기/, { dress: 'cloak' }],
  [/학년|기숙사|아카데미|반장|전학/, { dress: 'uniform', age: 'young' }],
  [/회사|사원|팀장|변리사|대표|회계|비서/, { dress: 'suit' }],
];

/**
 * Repeated entries work as weights: five of the eight choices for men are short.
 */
const BACKS: Record<'women' | 'men', readonly Back[]> = {
  women: ['long', 'waves', 'bob', 'pony', 'bun', 'twins', 'braid', 'long', 'short'],
  men: ['short', 'short', 'short', 'none', 'short', 'pony', 'short', 'long'],
};
const FRINGES: Record<'women' | 'men', readonly Fringe[]> = {
  women: ['full', 'curtain', 'side', 'full', 'messy', 'curtain'],
  men: ['side', 'messy', 'swept', 'up', 'messy', 'full', 'curtain'],
};

function cast(company: Company, tone: Tone, isMan: boolean, palette: Palette, random: Random, role: Partial<Person>): Person {
  const sex = isMan ? 'men' : 'women';
  // The role from the title goes before the company, so a grandmother is old even in a tone that
  // has only children.
  const age = role.age ?? random.pick(company.ages ?? (['young', 'young', 'adult'] as const));
  // Takes two of the three colours. The pale-cloth test and the comparison with `trim` below both
  // use this first `cloth`, before any blending.
  const [cloth, trim] = random.some([palette.main, palette.accent, palette.deep], 2) as [string, string];
  const isMurim = tone === 'murim';
  const hair = age === 'old' ? random.pick(['#d8d6d8', '#b9b6ba', '#efece8']) : random.pick(company.isBright ? BRIGHT : NATURAL);
  // The men's lists hold no gown, but a title can bring one: in `bond` the hero is a man even if
  // the title names a princess. The gown then becomes `officer` below.
  const dress = role.dress ?? random.pick(company[sex]);
  // Glasses and beards test their conditions before `random.chance`, so excluded characters use up
  // no random number. Only adult and old men can have a beard, and glasses never appear in bright
  // companies or in `murim`.
  const person: Person = {
    isMan,
    age,
    skin: random.pick(company.isBright || age === 'child' ? SKINS.slice(0, 4) : SKINS),
    hair,
    eyes: company.isBright ? random.pick(EYES) : random.pick(['#5a3a2a', '#4a3330', '#6b4a34', '#3d4a5a']),
    fringe: age === 'old' && isMan ? random.pick(['up', 'swept', 'none']) : random.pick(FRINGES[sex]),
    back: isMurim
      ? random.pick(['topknot', 'pony', 'long'])
      : age === 'old' && !isMan
        ? random.pick(['bun', 'bob'])
        : random.pick(BACKS[sex]),
    dress: dress === 'gown' && isMan ? 'officer' : dress,
    // Pale cloth looks unfinished beside a face.
    cloth: lightness(cloth) > 0.82 ? blend(cloth, palette.main, 0.45) : cloth,
    trim: trim === cloth ? palette.ink : trim,
    mood: random.pick(company.moods),
    turn: random.pick([-0.8, -0.4, 0.4, 0.8]),
    glasses: !company.isBright && !isMurim && random.chance(age === 'old' ? 0.6 : 0.22),
    beard: isMan && age !== 'child' && age !== 'young' && random.chance(isMurim ? 0.6 : 0.4),
  };
  // A beard looks false between long locks.
  return person.beard && !isMurim && person.back === 'long' ? { ...person, back: 'short', fringe: 'swept' } : person;
}

/**
 * All four values shape the cast, so every picture of a story must pass the same ones to show the
 * same people.
 */
export interface Story {
  title: string;
  tone: Tone;
  palette: Palette;
  seed: number;
}

/** The hero and the second character of a story, the same in all its pictures. */
export function castOf({ title, tone, palette, seed }: Story): [Person, Person] {
  const random = createRandom(seed * 43);
  const company = COMPANIES[tone] ?? MODERN;
  // The first match counts: 기사단장 must meet the officer before the later pattern 기사 would dress him
  // in armour.
  const role = ROLES.find(([words]) => words.test(title))?.[1] ?? {};
  // `bond` always has a male hero; otherwise the title decides, and only then chance, with 0.45
  // for tones not listed here.
  const isMan = tone === 'bond' || (role.isMan ?? random.chance({ dungeon: 0.75, murim: 0.75, court: 0.3 }[tone as string] ?? 0.45));
  const hero = cast(company, tone, isMan, palette, random, role);
  // Gets no role, since the title describes the hero. Outside `bond` this character has the other
  // sex.
  const other = cast(company, tone, tone === 'bond' || !isMan, palette, random, {});
  // Equal hair would make the two hard to tell apart, so light hair is mixed with a dark tone and
  // dark hair with a light one.
  if (other.hair === hero.hair) other.hair = blend(hero.hair, lightness(hero.hair) > 0.5 ? '#3a1f2a' : '#e0b070', 0.6);
  // Swapping keeps both colours within the palette's scheme while the hero stays as cast.
  if (other.cloth === hero.cloth) [other.cloth, other.trim] = [other.trim, other.cloth];
  return [hero, other];
}
