/*
 * Looks up what to draw on the picture for a name. Categories, menu entries, news and events are
 * merged once, at load, into a single map, and `signOf` reads from it. All four share one set of
 * names, so a name used twice shows the entry that was added last.
 */
import { CATEGORIES } from './categories.ts';
import { EVENTS } from './events.ts';
import type { Tone } from './words/titles.ts';

/** Content of the picture for an event, a menu entry or a category. */
export interface Sign {
  title: string;
  note: string;
  icon: string;
  tone: Tone;
}

/**
 * The key is the name to look up, which differs from the title shown.
 */
const NEWS: Record<string, Sign> = {
  'new-viewer': { title: '더 빨라진 뷰어', note: '지금 업데이트하세요', icon: 'book', tone: 'science' },
};

/**
 * `satisfies` checks each pair but keeps the literal keys, from which `MenuName` is derived.
 */
const MENUS = {
  '웹툰 랭킹': ['star', 'daily'],
  요일별: ['window', 'love'],
  오리지널: ['lighthouse', 'court'],
  '새 웹툰': ['bird', 'children'],
  '완결 웹툰': ['record', 'bond'],
  기다무: ['bell', 'dungeon'],
  독점작: ['key', 'thriller'],
  이벤트: ['umbrella', 'drama'],
  쿠폰함: ['letter', 'business'],
  '소설 랭킹': ['star', 'dungeon'],
  무협: ['sword', 'murim'],
  로판: ['key', 'court'],
  '새 소설': ['scroll', 'novel'],
  '새 만화': ['raccoon', 'daily'],
  '만화 랭킹': ['star', 'love'],
  '도서 베스트': ['star', 'essay'],
  '새 책': ['book', 'novel'],
  '세트 할인': ['house', 'humanities'],
  '반값 책장': ['chair', 'growth'],
  그림책: ['bear', 'children'],
  셀렉트: ['moon', 'science'],
} satisfies Record<string, readonly [icon: string, tone: Tone]>;

export type MenuName = keyof typeof MENUS;

/**
 * Typed by `Tone`, so a new tone doesn't compile until it has an icon here.
 */
const CATEGORY_ICONS: Record<Tone, string> = {
  court: 'key',
  love: 'letter',
  dungeon: 'house',
  murim: 'sword',
  thriller: 'moon',
  daily: 'cat',
  drama: 'umbrella',
  bond: 'record',
  novel: 'book',
  essay: 'cup',
  humanities: 'scroll',
  business: 'bell',
  growth: 'leaf',
  science: 'star',
  travel: 'lighthouse',
  children: 'bear',
};

/**
 * Later entries replace earlier ones with the same name: an event wins over news, news over a menu
 * entry, and a menu entry over a category.
 */
const byName = new Map<string, Sign>([
  ...CATEGORIES.map(({ name, tone }): [string, Sign] => [name, { title: name, note: '', icon: CATEGORY_ICONS[tone], tone }]),
  ...Object.entries<readonly [string, Tone]>(MENUS).map(([name, [icon, tone]]): [string, Sign] => [
    name,
    { title: name, note: '', icon, tone },
  ]),
  ...Object.entries(NEWS),
  ...EVENTS.map((event): [string, Sign] => [event.name, event]),
]);

/**
 * An unknown name gets a general sign instead of an error, so a misspelled name goes unnoticed
 * here.
 */
export const signOf = (name: string): Sign =>
  byName.get(name) ?? { title: '이번 주 이야기', note: '새로 고른 작품들', icon: 'leaf', tone: 'drama' };
