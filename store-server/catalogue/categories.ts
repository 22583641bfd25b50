/*
 * Defines the category tree of the store and flattens it into one list. Each genre has top
 * categories with fixed ids, and their children get ids by counting on from the parent. The flat
 * list feeds a map for lookups by id and the search for categories without children.
 */
import type { Tone } from './words/titles.ts';

export type Genre = 'webtoon' | 'comic' | 'webnovel' | 'romance' | 'fantasy' | 'general';

export interface Category {
  id: number;
  name: string;
  genre: Genre;
  /** 0 for a top category. */
  parentId: number;
  /**
   * A child has its own tone, which can differ from its parent's: 1343 is "murim" under the
   * "dungeon" category 1340.
   */
  tone: Tone;
}

/**
 * The Record type makes a new genre fail to compile until it has a title here, and TREE asks the
 * same.
 */
export const GENRE_TITLES: Record<Genre, string> = {
  webtoon: '웹툰',
  comic: '만화',
  webnovel: '웹소설',
  romance: '로맨스 e북',
  fantasy: '판타지 e북',
  general: '도서',
};

/**
 * Children carry no id, because their position determines it.
 */
type Branch = [id: number, name: string, tone: Tone, children?: [name: string, tone: Tone][]];

/**
 * The gap to the next top id limits the number of children: 1300 is followed by 1320, which leaves
 * 1301 to 1319. Inserting or reordering children changes the ids of those after them, so new ones
 * belong at the end.
 */
const TREE: Record<Genre, Branch[]> = {
  webtoon: [
    [1100, '로맨스', 'love'],
    [1110, '로판', 'court'],
    [1120, '드라마', 'drama'],
    [1130, '판타지/액션', 'dungeon'],
    [1140, '무협', 'murim'],
    [1150, '스릴러', 'thriller'],
    [1160, '일상/개그', 'daily'],
    [1170, 'BL', 'bond'],
  ],
  comic: [
    [
      1200,
      '순정만화',
      'love',
      [
        ['학원', 'love'],
        ['궁정', 'court'],
      ],
    ],
    [
      1220,
      '소년만화',
      'dungeon',
      [
        ['모험', 'dungeon'],
        ['무협', 'murim'],
      ],
    ],
    [
      1240,
      '드라마',
      'drama',
      [
        ['가족', 'drama'],
        ['요리', 'daily'],
      ],
    ],
    [1260, '추리/미스터리', 'thriller'],
  ],
  webnovel: [
    [
      1300,
      '로맨스',
      'love',
      [
        ['현대물', 'love'],
        ['시대물', 'drama'],
      ],
    ],
    [
      1320,
      '로판',
      'court',
      [
        ['서양풍', 'court'],
        ['동양풍', 'court'],
      ],
    ],
    [
      1340,
      '판타지',
      'dungeon',
      [
        ['정통 판타지', 'dungeon'],
        ['현대 판타지', 'dungeon'],
        ['무협', 'murim'],
      ],
    ],
    [1360, 'BL', 'bond', [['현대물', 'bond']]],
  ],
  romance: [
    [
      1400,
      '로맨스 e북',
      'love',
      [
        ['현대물', 'love'],
        ['역사/시대물', 'court'],
      ],
    ],
  ],
  fantasy: [
    [
      1500,
      '판타지 e북',
      'dungeon',
      [
        ['정통 판타지', 'dungeon'],
        ['무협 소설', 'murim'],
      ],
    ],
  ],
  general: [
    [
      1600,
      '소설',
      'novel',
      [
        ['한국 소설', 'novel'],
        ['추리/미스터리', 'thriller'],
      ],
    ],
    [
      1620,
      '에세이/시',
      'essay',
      [
        ['에세이', 'essay'],
        ['여행 에세이', 'travel'],
      ],
    ],
    [
      1640,
      '인문/사회/역사',
      'humanities',
      [
        ['인문', 'humanities'],
        ['역사', 'humanities'],
      ],
    ],
    [
      1660,
      '경영/경제',
      'business',
      [
        ['경영 일반', 'business'],
        ['재테크', 'business'],
      ],
    ],
    [1680, '자기계발', 'growth'],
    [1700, '과학', 'science'],
    [1720, '어린이/청소년', 'children', [['그림책', 'children']]],
  ],
};

/**
 * Puts each parent right before its children. For 1340 the three children get 1340 + 1 + index,
 * which is 1341, 1342 and 1343.
 */
export const CATEGORIES: Category[] = (Object.keys(TREE) as Genre[]).flatMap(genre =>
  TREE[genre].flatMap(([id, name, tone, children = []]) => [
    { id, name, genre, parentId: 0, tone },
    ...children.map(([childName, childTone], index) => ({ id: id + 1 + index, name: childName, genre, parentId: id, tone: childTone })),
  ]),
);

/**
 * If two categories had the same id, the later one would replace the earlier one here.
 */
const byId = new Map(CATEGORIES.map(category => [category.id, category]));

/**
 * Expects an id from CATEGORIES; any other gives undefined, which the type doesn't show.
 */
export const categoryOf = (id: number) => byId.get(id)!;

/** The categories that works are filed under: those without children. */
export const leavesOf = (genre: Genre) =>
  CATEGORIES.filter(({ id, genre: own }) => own === genre && !CATEGORIES.some(({ parentId }) => parentId === id));
