/*
 * Lays out the web novel tabs of the store as plain data: three tabs, each with pages, each page
 * with an ordered list of sections. The section functions called here only wrap a title and a
 * query. Books are chosen later, when a section's build runs with a scene. Since that choice looks
 * at the shelves built just before it, the order of a page's sections affects which works appear
 * as well as where they stand. The ranking pages hand their whole content to a single tabs
 * section.
 */
import { late } from '../scene.ts';
import {
  books,
  elsewhere,
  exclusives,
  fresh,
  grid,
  hooked,
  ranking,
  reading,
  recommendations,
  recommendedGrid,
  topBooks,
} from '../sections/books.ts';
import { footer, keywordGroups, keywords, menu } from '../sections/groups.ts';
import { carousel, covers, events, eventStack, gradientBanner, onePicks, topBanners, topCovers } from '../sections/pictures.ts';
import { AUDIENCES, tabs } from '../sections/tabs.ts';
import type { Tab } from './page.ts';

/**
 * Put into the queries below through the shorthand property, and passed directly to keywords and
 * keywordGroups, which take the genre as a separate argument. A query without it would no longer
 * be limited to web novels.
 */
const genre = 'webnovel';
/**
 * Base query of the romance tab, with several tones joined by commas. Sections either pass it as
 * it is or spread it and add fields, as in { ...ROMANCE, complete: 0, order: 'debut' }. Fields
 * meant to override it must come after the spread. The shelf builders copy it into new objects, so
 * one constant can serve many sections.
 */
const ROMANCE = { genre, tone: 'love,court,drama' };
/**
 * Base query of the fantasy tab. Shelves about one of the two tones write { genre, tone: 'murim' }
 * instead of spreading it. Shelves that go by keyword, such as the one for '회귀', leave the tone
 * out, so this constant doesn't limit them to dungeon and murim works.
 */
const FANTASY = { genre, tone: 'dungeon,murim' };

/**
 * Several strings here refer to things defined elsewhere and must change together with them. The
 * fantasy ranking shelf links to ['웹소설', '판타지', '랭킹'], whose last two entries repeat this tab's
 * title and its ranking page's title. The gradient banner's 'soup' is the name of a page in
 * view-homes.ts, while 'soup-fantasy' names the event that supplies its picture. In the top
 * carousels the final number counts works only: ['duke-ball'] with 4 gives five slides, and the BL
 * page's empty list with 4 gives four.
 */
export const webnovelTabs: Tab[] = [
  {
    title: '로맨스',
    pages: [
      {
        name: 'webnovel-romance',
        title: '추천',
        layout: 'Recommendation',
        sections: [
          topCovers('오늘의 로맨스', ['duke-ball'], ROMANCE, 4),
          recommendations('taste', ROMANCE),
          books('대공이 웃으면 북부에 봄이 온다', { genre, tone: 'court', order: 'now' }),
          hooked('파혼장에는 답장이 왔다', { genre, tone: 'court' }),
          events('연애 세포 응급 처방', ['love-letter', 'duke-ball', 'double-point']),
          ranking('이번 주 심장이 고른 열여덟 편', ROMANCE),
          carousel('계약 결혼, 조항은 셋', { genre, tone: 'court', keyword: '계약관계,무심남' }, 'BookCover'),
          fresh('첫 만남 중인 신작 로맨스', ROMANCE),
          onePicks('비 오는 날 읽으면 반칙', { genre, tone: 'love,drama' }),
          keywords('심장이 먼저 고르는 키워드', genre, ['계약관계', '북부대공', '재회물', '다정남', '능력녀', '잔잔물', '성장물']),
          books('옆자리 대리님이 자꾸 웃어요', { genre, tone: 'love' }),
          exclusives('여기서만 열리는 무도회', ROMANCE),
          covers('표지에서 이미 끝났다', { genre, tone: 'court,love' }, 5),
          reading('같은 장면에서 멈춘 독자들의 선택', '지금 밑줄이 가장 많은 로맨스', ROMANCE),
          recommendedGrid('finished', { ...ROMANCE, complete: 1 }),
          footer,
        ],
      },
      {
        name: 'webnovel-romance-ranking',
        title: '랭킹',
        layout: 'General',
        sections: [
          tabs('로맨스 랭킹', { query: ROMANCE, param: 'audience', tabs: AUDIENCES, filters: ['complete', 'wait_free'], isRanking: true }),
        ],
      },
      {
        name: 'webnovel-romance-new',
        title: '신작',
        layout: 'General',
        sections: [
          topBooks('첫 화가 도착했어요', { ...ROMANCE, complete: 0, order: 'debut' }),
          grid('이번 달에 문을 연 이야기', { ...ROMANCE, complete: 0 }, 12),
          hooked('아직 아무도 스포하지 않은', { ...ROMANCE, complete: 0 }),
          late(events('신작에는 축하가 필요하니까', ['duke-ball', 'wait-free'])),
          books('스무 화 무료, 결정은 그다음에', { ...ROMANCE, free: 15 }),
          footer,
        ],
      },
    ],
  },
  {
    title: '판타지',
    pages: [
      {
        name: 'webnovel-fantasy',
        title: '추천',
        layout: 'Recommendation',
        sections: [
          topBanners('오늘의 모험', ['soup-fantasy'], FANTASY),
          menu(['소설 랭킹', '무협', '새 소설', '기다무', '로판', '이벤트']),
          recommendations('next', FANTASY),
          books('국자를 든 용사들', { genre, keyword: '생산직' }),
          ranking('탑보다 높은 조회 수', FANTASY, ['웹소설', '판타지', '랭킹']),
          hooked('세상이 망했는데 출근은 합니다', { genre, tone: 'dungeon' }),
          events('모험가 길드 공지', ['soup-fantasy', 'murim-inn', 'wait-free', 'finished']),
          carousel('던전 앞에 가게를 차렸더니', { genre, tone: 'dungeon' }),
          fresh('갓 등록한 F급 신작', { ...FANTASY, complete: 0 }),
          onePicks('에디터가 밤새운 판타지', FANTASY),
          books('열두 번째 인생은 대충 삽니다', { genre, keyword: '회귀' }),
          keywordGroups('직업부터 골라 주세요', genre, ['던전', '탑등반', '회귀', '생산직', '먼치킨', '성장물']),
          books('객잔 문 열면 사건도 들어온다', { genre, tone: 'murim', order: 'now' }),
          gradientBanner('국밥 한 그릇 판타지', 'soup', 'soup-fantasy'),
          exclusives('다른 차원에는 없는 작품', FANTASY),
          covers('마왕도 읽고 있는 표지', { genre, tone: 'dungeon,murim' }),
          grid('기다리면 무료, 모험은 계속', { ...FANTASY, wait_free: 1 }),
          hooked('사부님, 그건 비급이 아니라 장부예요', { genre, tone: 'murim' }),
          reading('비슷한 직업의 모험가들은', '모험가들이 지금 읽는 소설', FANTASY),
          keywords('주문하신 판타지 나왔습니다', genre, ['먼치킨', '회귀', '객잔', '사제관계', '유쾌한', '탑등반', '던전', '신무협']),
          books('삼백 화쯤은 하룻밤이죠', { ...FANTASY, shortest: 300 }),
          eventStack('퇴근 후 파티 모집', ['murim-inn', 'night-club', 'double-point']),
          carousel('완결 났습니다, 이제 달리세요', { ...FANTASY, complete: 1 }, 'BookCover', 5),
          recommendedGrid('finished', { ...FANTASY, complete: 1 }),
          late(hooked('수리공이 세계를 고치는 방법', { genre, tone: 'dungeon' }, 7)),
          books('무료 회차만 읽어도 배부른', { ...FANTASY, free: 18 }),
          onePicks('강호를 떠난 뒤의 이야기', { genre, tone: 'murim' }, { count: 2, hasLogo: false }),
          ranking('오래된 독자가 지키는 명작', { ...FANTASY, order: 'steady' }),
          elsewhere('RecentRead', '최근 본 작품', FANTASY),
          footer,
        ],
      },
      {
        name: 'webnovel-fantasy-ranking',
        title: '랭킹',
        layout: 'General',
        sections: [
          tabs('판타지 랭킹', { query: FANTASY, param: 'audience', tabs: AUDIENCES, filters: ['complete', 'wait_free'], isRanking: true }),
        ],
      },
      {
        name: 'webnovel-fantasy-new',
        title: '신작',
        layout: 'General',
        sections: [
          topBooks('길드에 새 의뢰가 왔습니다', { genre, tone: 'dungeon', order: 'debut' }),
          fresh('강호에 갓 내려온 막내들', { genre, tone: 'murim' }, 10),
          books('이번 달 제일 빠른 성장세', { ...FANTASY, complete: 0, order: 'now' }),
          hooked('1화에서 이미 심상치 않은', { ...FANTASY, complete: 0 }),
          footer,
        ],
      },
    ],
  },
  {
    title: 'BL',
    pages: [
      {
        name: 'webnovel-bl',
        title: '추천',
        layout: 'Recommendation',
        sections: [
          topCovers('오늘의 두 사람', [], { genre, tone: 'bond' }, 4),
          recommendations('tonight', { genre, tone: 'bond' }),
          books('벽 하나 사이, 마음은 한 칸', { genre, tone: 'bond', keyword: '현대물' }),
          hooked('십 년 친구가 오늘따라 낯설다면', { genre, tone: 'bond' }, 8),
          ranking('다정함에도 순위가 있다면', { genre, tone: 'bond' }),
          onePicks('느리게 가까워지는 이야기', { genre, tone: 'bond' }, { count: 3 }),
          events('룸메이트 구합니다', ['finished', 'double-point'], false),
          grid('마지막 화까지 손잡고', { genre, tone: 'bond', complete: 1 }, 6),
          footer,
        ],
      },
    ],
  },
];
