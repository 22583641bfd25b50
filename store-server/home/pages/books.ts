/*
 * Lays out the book pages of the store home as plain data: tabs hold pages, and a page holds its
 * sections from top to bottom. Most sections are made by a builder from a title and a query that
 * picks their books, while event sections name their events instead. `GENRES` takes up the
 * finished tabs, and `buildNavigation` reads titles, names and section layouts from these same
 * objects, so an edit here changes the navigation as well. The ranking page consists of a single
 * `tabs` section, and the other pages end with the footer.
 */
import { late } from '../scene.ts';
import { books, exclusives, fresh, grid, hooked, ranking, reading, recommendations, recommendedGrid, topBooks } from '../sections/books.ts';
import { footer, keywordGroups, keywords, menu } from '../sections/groups.ts';
import { carousel, covers, events, eventStack, gradientBanner, onePicks, topBanners, topCovers } from '../sections/pictures.ts';
import { AUDIENCES, tabs } from '../sections/tabs.ts';
import type { Tab } from './page.ts';

/**
 * Shared by the queries of the first tab only. The romance and fantasy tabs write out their own
 * genres, and one romance section asks for `webnovel,webtoon` instead, so changing this value
 * leaves those two tabs as they are.
 */
const genre = 'general';

/**
 * Titles and names here are also keys. Deep links find a page by its titles, so renaming `일반` or
 * `베스트` breaks the `도서 베스트` menu entry, and a page's name forms its view address, so it must be
 * unique. `viewId` counts positions, so a page inserted before others shifts their ids. Section
 * order matters too: the tests allow neighbours only one common book among their first three, and
 * refuse a title used twice anywhere in the sub-tabs, apart from a few layouts such as the footer.
 */
export const bookTabs: Tab[] = [
  {
    title: '일반',
    pages: [
      {
        name: 'books',
        title: '추천',
        layout: 'Recommendation',
        sections: [
          topBanners('오늘의 서점', ['first-line', 'coupon-day'], { genre, tone: 'novel,essay,travel' }, 4),
          menu(['도서 베스트', '새 책', '세트 할인', '반값 책장', '그림책', '셀렉트', '쿠폰함']),
          books('첫 장이 좋은 소설', { genre, tone: 'novel' }),
          recommendations('paper', { genre }),
          ranking('이번 주 가장 많이 펼친 책', { genre }, ['도서', '일반', '베스트']),
          hooked('제목은 나중에 알려 드릴게요', { genre, tone: 'novel,thriller' }),
          events('책값이 가벼워지는 날', ['coupon-day', 'first-line', 'lunch-book', 'bedtime']),
          onePicks('서점 직원이 매대에 세워 둔 책', { genre }),
          fresh('오늘 아침에 꽂은 새 책', { genre, order: 'recent' }),
          books('회의 전에 한 장, 퇴근 전에 한 장', { genre, tone: 'business' }),
          carousel('아무 일 없는 하루를 위한 에세이', { genre, tone: 'essay' }, 'BookCover'),
          grid('묶어서 들이는 책장 한 칸', { genre, set: 1 }, 6),
          keywords('책장 사이를 걷는 법', genre, ['장편소설', '위로', '교양', '습관', '국내여행', '스타트업', '우주', '그림책']),
          books('범인은 아직 서문에 없습니다', { genre, tone: 'thriller' }),
          gradientBanner('점심시간 15분 책방', 'lunch', 'lunch-book'),
          hooked('기차가 느릴수록 좋은 책', { genre, tone: 'travel' }, 8),
          reading('밑줄이 닮은 사람들의 책상', '지금 누군가 읽고 있는 책', { genre }),
          books('의자와 소금과 담장의 역사', { genre, tone: 'humanities' }),
          keywordGroups('오늘 필요한 한 권은', genre, ['위로', '실무', '습관', '자연', '서정적인', '사회']),
          covers('책상 위에 세워 두고 싶은', { genre, tone: 'novel,essay' }, 5),
          books('이끼부터 혜성까지', { genre, tone: 'science' }),
          eventStack('책 읽는 사람들의 달력', ['slow-train', 'first-line', 'bedtime']),
          recommendedGrid('next', { genre }),
          books('불 끄기 전에 딱 한 권만', { genre, tone: 'children' }),
          carousel('반값이라 더 용감해지는 장바구니', { genre, discount: 30 }, 'BookCover', 5),
          late(onePicks('십 분이면 읽는 좋은 습관', { genre, tone: 'growth' }, { count: 3, hasLogo: false })),
          ranking('해가 바뀌어도 팔리는 책', { genre, order: 'steady' }),
          books('대여로 가볍게 만나는 화제작', { genre, rent: 1 }),
          hooked('월요일 아침을 구하는 문장', { genre, tone: 'business,growth' }, 8),
          footer,
        ],
      },
      {
        name: 'books-best',
        title: '베스트',
        layout: 'General',
        sections: [
          tabs('베스트셀러', { query: { genre }, param: 'audience', tabs: AUDIENCES, filters: ['set', 'rent', 'select'], isRanking: true }),
        ],
      },
      {
        name: 'books-new',
        title: '신간',
        layout: 'General',
        sections: [
          topBooks('어제 인쇄소를 떠난 책', { genre, order: 'recent' }),
          books('새로 나온 이야기, 오래 읽을 소설', { genre, tone: 'novel,thriller', order: 'recent' }),
          grid('이달의 실용서 코너', { genre, tone: 'business,growth' }, 6),
          late(hooked('띠지에 적힌 그 문장', { genre }, 9)),
          events('새 책을 여는 작은 파티', ['first-line', 'slow-train']),
          footer,
        ],
      },
    ],
  },
  {
    title: '로맨스 e북',
    pages: [
      {
        name: 'books-romance',
        title: '추천',
        layout: 'General',
        sections: [
          topCovers('단행본으로 만나는 설렘', [], { genre: 'romance' }, 4),
          recommendations('tonight', { genre: 'romance' }),
          books('네 권 안에 결혼합니다', { genre: 'romance', longest: 4, tone: 'love' }),
          hooked('왕관보다 반지가 무거운 밤', { genre: 'romance', tone: 'court' }),
          ranking('침대 옆에 쌓인 로맨스', { genre: 'romance' }),
          books('할인할 때 고백하세요', { genre: 'romance', discount: 10 }),
          eventStack('봉투에 담긴 이벤트', ['love-letter']),
          exclusives('먼저 도착한 연애편지', { genre: 'webnovel,webtoon', tone: 'love' }),
          footer,
        ],
      },
    ],
  },
  {
    title: '판타지 e북',
    pages: [
      {
        name: 'books-fantasy',
        title: '추천',
        layout: 'General',
        sections: [
          topBooks('묵직한 모험 한 질', { genre: 'fantasy' }),
          recommendations('finished', { genre: 'fantasy' }),
          books('열쇠공과 측량사의 모험담', { genre: 'fantasy', tone: 'dungeon' }),
          carousel('강호의 비 오는 밤', { genre: 'fantasy', tone: 'murim' }, 'BookCover'),
          grid('1권 무료로 시작하는 대장정', { genre: 'fantasy', free: 1 }, 6),
          ranking('책장이 휘어도 좋을 판타지', { genre: 'fantasy' }),
          footer,
        ],
      },
    ],
  },
];
