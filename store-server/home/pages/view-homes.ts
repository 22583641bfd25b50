import { books, fresh, grid, hooked, ranking } from '../sections/books.ts';
import { keywords } from '../sections/groups.ts';
import { carousel, covers, events, eventStack, gradientBanner, onePicks, topBanners } from '../sections/pictures.ts';
import type { Page } from './page.ts';

/** Pages that banners and deep links open. */
export const VIEW_HOMES: Page[] = [
  {
    name: 'events',
    title: '이벤트',
    layout: 'General',
    sections: [
      topBanners('지금 가장 붐비는 이벤트', ['first-snow', 'duke-ball', 'night-club', 'first-line'], {}, 0),
      eventStack('오늘 챙길 혜택', ['double-point', 'coupon-day', 'wait-free'], false),
      eventStack('웹툰 읽고 받는 선물', ['hello-webtoon', 'cat-office', 'finished'], false),
      eventStack('이야기 속으로 초대', ['duke-ball', 'soup-fantasy', 'murim-inn'], false),
      eventStack('책과 함께 걷는 계절', ['first-line', 'slow-train', 'bedtime'], false),
      events('밤과 점심 사이', ['night-club', 'lunch-book', 'love-letter', 'first-snow'], false),
    ],
  },
  {
    name: 'first-snow',
    title: '첫눈 기획전',
    layout: 'General',
    sections: [
      topBanners('창밖이 하얘지면', ['first-snow'], { tone: 'court' }, 3),
      hooked('난로 곁에서 읽는 첫 줄', { genre: 'webtoon,webnovel', tone: 'court,love' }),
      carousel('북부에서 온 초대장', { genre: 'webtoon,webnovel', tone: 'court' }),
      books('귤 한 봉지만큼의 로맨스', { genre: 'webtoon,romance', tone: 'love' }),
      grid('눈이 그치기 전에 완결', { genre: 'webtoon,comic', complete: 1 }, 6),
      covers('눈 위에 남은 발자국처럼', { genre: 'webtoon', tone: 'drama,bond' }, 4),
    ],
  },
  {
    name: 'debut',
    title: '새 이웃들을 소개합니다',
    layout: 'General',
    sections: [
      fresh('떡 돌리는 신작들', { genre: 'webtoon', complete: 0 }),
      onePicks('이웃 중에 제일 웃긴 집', { genre: 'webtoon', tone: 'daily' }, { count: 3 }),
      hooked('문 앞에서 엿들은 한마디', { genre: 'webtoon', complete: 0 }),
      gradientBanner('고양이 상사와 퇴근하기', 'night', 'cat-office'),
    ],
  },
  {
    name: 'soup',
    title: '국밥 한 그릇 판타지',
    layout: 'General',
    sections: [
      books('오늘의 특선, 생산직 판타지', { tone: 'dungeon', keyword: '생산직' }),
      ranking('곱빼기로 팔린 판타지', { tone: 'dungeon' }),
      keywords('양념은 따로 드려요', 'webnovel', ['생산직', '탑등반', '던전', '먼치킨']),
      books('후식은 무협 만두', { tone: 'murim' }),
    ],
  },
  {
    name: 'night',
    title: '심야 정주행 클럽',
    layout: 'General',
    sections: [
      hooked('혼자 읽지 마세요', { tone: 'thriller' }),
      ranking('새벽 두 시의 순위', { tone: 'thriller', order: 'now' }),
      books('무서우면 이쪽으로 오세요', { tone: 'daily' }),
      events('잠 못 드는 당신에게', ['night-club', 'finished'], false),
    ],
  },
  {
    name: 'lunch',
    title: '점심시간 15분 책방',
    layout: 'General',
    sections: [
      books('커피가 식기 전에', { genre: 'general', tone: 'growth' }),
      grid('팀장님 책상에 몰래 둘 책', { genre: 'general', tone: 'business' }, 6),
      onePicks('오늘 점심 메뉴는 이 한 권', { genre: 'general', tone: 'essay,business' }, { count: 1, hasMore: false }),
      books('산책 대신 여행 에세이', { genre: 'general', tone: 'travel' }),
    ],
  },
];
