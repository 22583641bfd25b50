/*
 * Lays out the comic pages of the store home: one tab with a recommendation page, a ranking and a
 * page of new releases. Each section is built when the module loads and keeps its place in the
 * array, which is the order that the navigation reports and the view must match.
 */
import { late } from '../scene.ts';
import { books, fresh, grid, hooked, ranking, reading, recommendations, topBooks } from '../sections/books.ts';
import { footer, keywordGroups, keywords, menu } from '../sections/groups.ts';
import { carousel, covers, events, eventStack, gradientBanner, onePicks, topBanners } from '../sections/pictures.ts';
import { AUDIENCES, tabs } from '../sections/tabs.ts';
import type { Tab } from './page.ts';

/**
 * Every query below uses this genre, so the sections differ only by tone, length, order, discount
 * or completion.
 */
const genre = 'comic';

/**
 * The path `['만화', '만화', '랭킹']` in the first page's ranking repeats the tab and page titles below,
 * so rename them together. These pages come right before the book pages in `PAGES`: if `comic` has
 * view id n, `comic-new` has n + 2 and `books` n + 3, and a page added here moves every book page
 * up by one.
 */
export const comicTabs: Tab[] = [
  {
    title: '만화',
    pages: [
      {
        name: 'comic',
        title: '추천',
        layout: 'Recommendation',
        sections: [
          topBanners('오늘의 만화방', ['cat-office'], { genre }),
          menu(['만화 랭킹', '새 만화', '반값 책장', '이벤트', '쿠폰함']),
          recommendations('taste', { genre }),
          books('한 권만 빌리러 왔다가 전권', { genre, shortest: 12, order: 'now' }),
          ranking('이번 주 대여점 명당자리', { genre }, ['만화', '만화', '랭킹']),
          hooked('엄마 몰래 읽던 그 맛', { genre, tone: 'love,court' }),
          onePicks('주인장이 계산대에 숨겨 둔 책', { genre }),
          fresh('잉크가 덜 마른 새 권', { genre, order: 'recent' }),
          carousel('만두 삼대부터 마왕성 앞 분식집까지', { genre, tone: 'drama,dungeon,daily' }, 'BookCover'),
          keywords('만화방 색인 카드', genre, ['우정', '요리', '용사', '추적', '청춘', '객잔', '반전', '감동']),
          books('라면 불기 전에 한 권', { genre, longest: 10 }),
          events('만화책은 묶어야 제맛', ['finished', 'murim-inn', 'coupon-day']),
          covers('책등보다 표지가 예쁜 만화', { genre, tone: 'court,love' }, 5),
          reading('옆자리 손님이 집은 책', '지금 빈 칸이 된 책장', { genre }),
          late(grid('반값에 데려가는 옛 친구', { genre, discount: 20 }, 6)),
          gradientBanner('심야 정주행 클럽', 'night', 'night-club'),
          books('탐정은 오늘도 밥을 거른다', { genre, tone: 'thriller' }),
          footer,
        ],
      },
      {
        name: 'comic-ranking',
        title: '랭킹',
        layout: 'General',
        sections: [
          tabs('만화 랭킹', { query: { genre }, param: 'audience', tabs: AUDIENCES, filters: ['complete', 'rent'], isRanking: true }),
        ],
      },
      {
        name: 'comic-new',
        title: '신간',
        layout: 'General',
        sections: [
          topBooks('오늘 들어온 상자', { genre, order: 'recent' }),
          keywordGroups('신간을 장르별로 꽂아 두었어요', genre, ['성장물', '가족', '동물', '신무협']),
          grid('기다리던 다음 권이 왔어요', { genre, complete: 0, order: 'recent' }, 9),
          eventStack('신간 코너 옆 게시판', ['cat-office', 'double-point']),
          books('1권이라 더 반가운', { genre, longest: 8, order: 'debut' }, 8),
          footer,
        ],
      },
    ],
  },
];
