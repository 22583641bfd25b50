/*
 * Lays out the single webtoon tab and its seven pages, from the long recommendation page to the
 * one for finished series. It holds only titles, queries and options; the section builders turn
 * them into items once a scene exists. Pages repeat the same builders with narrower queries, and a
 * query's own order replaces the builder's default. Sections wrapped in late are marked as
 * deferred, so the app requests their items when it renders them.
 */
import { books, elsewhere, exclusives, fresh, grid, hooked, ranking, reading, recommendations, recommendedGrid, topBooks } from '../sections/books.ts';
import { daily, footer, keywordGroups, keywords, menu } from '../sections/groups.ts';
import { carousel, covers, events, eventStack, gradientBanner, onePicks, originals, topBanners, topCovers } from '../sections/pictures.ts';
import { AUDIENCES, tabs } from '../sections/tabs.ts';
import { late } from '../sections/late.ts';
import type { Tab } from './page.ts';

/**
 * Goes into the queries of this tab and, as a separate argument, into keywords and keywordGroups.
 * Sections add their own limits beside it, such as tone, keyword, complete or original. The daily
 * section takes no query, because its builder sets the webtoon genre itself.
 */
const genre = 'webtoon';
/**
 * Target of the link on two ranking shelves, as genre, tab and page. The second entry repeats the
 * title of the tab below and the third that of its ranking page, so renaming either means changing
 * this too. The tuple type is needed because a bare array literal would be inferred as string[],
 * which ranking doesn't accept for its three-part page argument. Ranking shelves that leave this
 * argument out, such as the one ordered by rating, link to a ranking of their own query instead.
 */
const RANKING: [string, string, string] = ['웹툰', '웹툰', '랭킹'];

/**
 * Shelves with order 'pick' or 'now' can be reshuffled to avoid works shown just above. Those with
 * a fixed order, such as 'recent' on the daily page, have a single candidate list and may repeat
 * works. The daily page's top carousel names no events, so its 4 gives exactly four slides of
 * works, whereas the first page's carousel has one event plus the default five works, six in all.
 * In the banners, 'first-snow' and 'debut' as second argument are page names from view-homes.ts;
 * the third argument is an event name. The finished page's tab values reuse the tone names found
 * in the queries.
 */
export const webtoonTabs: Tab[] = [
  {
    title: '웹툰',
    pages: [
      {
        name: 'webtoon',
        title: '추천',
        layout: 'Recommendation',
        sections: [
          topCovers('오늘의 표지', ['first-snow'], { genre, order: 'pick' }),
          menu(['웹툰 랭킹', '요일별', '새 웹툰', '기다무', '완결 웹툰', '독점작', '이벤트', '쿠폰함']),
          recommendations('taste', { genre }),
          daily('오늘은 무슨 요일 웹툰?'),
          books('밤잠 훔쳐 가는 웹툰, 범인은 이들입니다', { genre, order: 'now' }),
          events('놓치면 아까운 이번 주 혜택', ['hello-webtoon', 'wait-free', 'cat-office', 'double-point']),
          ranking('이번 주 많이 본 웹툰', { genre }, RANKING),
          hooked('첫 문장에 넘어갔다면, 당신도 독자', { genre, tone: 'love,drama' }),
          onePicks('에디터가 하나만 고른다면', { genre }),
          fresh('막 이사 온 신작 웹툰', { genre, complete: 0 }),
          carousel('주인공이 먼저 말을 걸어요', { genre, tone: 'court,dungeon,love' }),
          books('계약서부터 쓰고 시작하는 로판', { genre, tone: 'court' }),
          gradientBanner('첫눈 오는 날의 책장', 'first-snow', 'first-snow'),
          exclusives('오직 쿠보에만 있는 이야기', { genre }),
          grid('종이 울리면 다음 화가 무료', { genre, wait_free: 1 }),
          late(keywords('오늘 당기는 맛은?', genre, ['힐링', '계약관계', '회귀', '사내연애', '신무협', '반전', '동물', '던전', '재회물', '가족'])),
          covers('한 장면에 반해서 시작했다가', { genre, tone: 'court,bond,drama' }),
          reading('취향이 닮은 독자들은 지금', '지금 많이 읽고 있는 웹툰', { genre }),
          books('지하철 열 정거장이면 충분해요', { genre, tone: 'daily' }),
          keywordGroups('키워드로 골라 볼까요', genre, ['성장물', '다정남', '먼치킨', '유쾌한', '심리전', '청춘', '요리']),
          eventStack('읽고 받고, 받고 또 읽고', ['first-snow', 'soup-fantasy', 'night-club']),
          books('검보다 만두가 먼저인 무협', { genre, tone: 'murim' }),
          hooked('불은 켜고 보시길 권합니다', { genre, tone: 'thriller' }),
          recommendedGrid('next', { genre }),
          carousel('완결까지 다 나왔으니 안심하고', { genre, complete: 1 }, 'BookCover'),
          books('무료 회차가 넉넉한 인심 좋은 집', { genre, free: 15, order: 'rating' }),
          onePicks('작지만 오래 남는 이야기', { genre, tone: 'drama,daily' }, { count: 1, hasLogo: false, hasMore: false }),
          ranking('평점은 높은데 아직 나만 아는', { genre, order: 'rating' }),
          books('친구에서 한 발짝, 연인까지 두 발짝', { genre, tone: 'bond' }, 8),
          footer,
        ],
      },
      { name: 'webtoon-daily', title: '요일별', layout: 'Daily', sections: [
          topBanners('오늘 올라온 이야기', [], { genre, complete: 0, order: 'recent' }, 4),
          daily('매일 밤 열 시, 새 화가 열려요'),
          grid('방금 업데이트됐어요', { genre, complete: 0, order: 'recent' }, 12),
          recommendations('tonight', { genre, complete: 0 }),
          hooked('다음 주가 너무 먼 사람들에게', { genre, complete: 0 }),
          ranking('일주일을 버티게 하는 연재작', { genre, complete: 0 }, RANKING),
          late(events('연재 알림 켜고 받는 선물', ['hello-webtoon', 'first-snow'])),
          books('백 화가 넘어도 여전히 뜨거운', { genre, complete: 0, shortest: 100 }),
          footer,
        ] },
      { name: 'webtoon-ranking', title: '랭킹', layout: 'General', sections: [
          tabs('웹툰 랭킹', { query: { genre }, param: 'audience', tabs: AUDIENCES, filters: ['complete', 'wait_free'], isRanking: true }),
        ] },
      { name: 'webtoon-original', title: '오리지널', layout: 'Original', sections: [
          originals('쿠보 오리지널', { genre, original: 1 }, 7),
          gradientBanner('새 이웃들을 소개합니다', 'debut', 'hello-webtoon'),
          covers('포스터로 먼저 만나는 다음 정주행', { genre, original: 1 }),
          books('오리지널 전 작품, 표지로 훑기', { genre, original: 1, order: 'recent' }),
          footer,
        ] },
      { name: 'webtoon-romance', title: '로맨스', layout: 'General', sections: [
          topBooks('설렘 주의보', { genre, tone: 'love,court' }),
          books('사내 연애는 비밀이 아니게 됩니다', { genre, keyword: '사내연애,동거' }),
          carousel('대공님, 표정 관리 좀 하세요', { genre, tone: 'court' }),
          ranking('고백 성공률 높은 로맨스', { genre, tone: 'love,court,bond' }),
          late(hooked('헤어진 사람은 다시 만난다', { genre, keyword: '재회물' }, 6)),
          keywords('어떤 사랑을 찾으세요', genre, ['다정남', '직진녀', '무심남', '능력녀', '동거', '친구에서연인']),
          grid('울다가 웃다가 결국 웃는 이야기', { genre, tone: 'love,drama' }),
          eventStack('마음을 전하는 달', ['love-letter', 'duke-ball', 'first-snow']),
          fresh('이제 막 눈이 마주친 신작', { genre, tone: 'love,court,bond' }, 10),
          footer,
        ] },
      { name: 'webtoon-action', title: '액션·무협', layout: 'General', sections: [
          topBanners('한 방에 몰아 보기', ['murim-inn'], { genre, tone: 'dungeon,murim' }),
          menu(['웹툰 랭킹', '무협', '기다무', '완결 웹툰']),
          books('탑을 오르는 사람, 탑에서 장사하는 사람', { genre, tone: 'dungeon' }),
          onePicks('칼을 놓은 고수의 하루', { genre, tone: 'murim' }, { count: 3 }),
          hooked('회귀했는데 왜 더 바쁘죠', { genre, keyword: '회귀,먼치킨' }),
          ranking('속이 뻥 뚫리는 액션', { genre, tone: 'dungeon,murim' }),
          exclusives('강호 소문의 진원지', { genre, tone: 'dungeon,murim,thriller' }),
          elsewhere('SelectionPreview', '첫 화 미리 보기', { genre, tone: 'murim' }),
          footer,
        ] },
      { name: 'webtoon-finished', title: '완결', layout: 'General', sections: [
          tabs('완결 웹툰', {
            query: { genre, complete: 1 },
            param: 'tone',
            tabs: [
              { displayName: '전체', value: 'all' },
              { displayName: '로맨스', value: 'love' },
              { displayName: '로판', value: 'court' },
              { displayName: '드라마', value: 'drama' },
              { displayName: '판타지', value: 'dungeon' },
              { displayName: '무협', value: 'murim' },
              { displayName: '스릴러', value: 'thriller' },
              { displayName: '일상', value: 'daily' },
              { displayName: 'BL', value: 'bond' },
            ],
            filters: ['wait_free', 'rent'],
            isRanking: false,
          }),
        ] },
    ],
  },
];
