/*
 * Holds the store's promotional events as fixed data and works out what depends on the catalogue
 * or the clock. An event is looked up by its name; its `books` query then goes through
 * `listWorks`, the same path as the store's other lists, and its `days` become a printed period.
 * The events store distances in days instead of dates, so each period moves along with the current
 * day. Nothing here changes after loading.
 */
import { DAY } from './books.ts';
import { listWorks, type ListQuery } from './lists.ts';
import type { Tone } from './words/titles.ts';

/**
 * Everything but `hasCard` is required. Leaving `hasCard` out gives `undefined`, not `true`, so
 * compare it with `false`; a plain truth test would treat the events that omit it as having no
 * card.
 */
export interface Event {
  /** Used in the addresses of the event and its pictures. */
  name: string;
  title: string;
  /** One line under the title, also on banners. */
  note: string;
  /**
   * Typed as a plain string, so the compiler does not catch a misspelt name. Events may share an
   * icon, as coupon-day and love-letter share "letter".
   */
  icon: string;
  /**
   * Belongs to the event itself and does not select books; that is the job of `tone` inside
   * `books`. The double-point event is "daily", for example, while its query names no tone at all.
   */
  tone: Tone;
  /** Introduction on the event page. */
  copy: string;
  /** How to take part, in order. */
  steps: readonly string[];
  /**
   * Fields combine with "and", comma-separated values within a field with "or": soup-fantasy wants
   * the tone dungeon and at least one of its two keywords. Values are split without trimming, so a
   * space after a comma would stop a tone, genre or keyword from matching. A flag of 0 is a real
   * filter, not an absent one: `adult: 0` keeps only works that are not for adults, whereas
   * leaving `adult` out keeps both kinds.
   */
  books: ListQuery;
  /** `false` for an event without a card picture. */
  hasCard?: boolean;
  /** Days since the event began, and until it ends. */
  days: readonly [since: number, left: number];
}

/**
 * Names must be unique, because the lookup below is keyed by them. `mix` goes with the order into
 * the seed that ranks the works, so events that share the order "pick" still arrange the same
 * works differently; changing a `mix` reshuffles that event's books. With "pick", popularity
 * counts for a tenth and the seeded number for the rest: popularity 0.8 and number 0.5 give 0.08 +
 * 0.45 = 0.53.
 */
export const EVENTS: readonly Event[] = [
  {
    name: 'first-snow',
    title: '첫눈 기획전',
    note: '겨울에 읽는 이야기 마흔 편',
    icon: 'lighthouse',
    tone: 'court',
    copy: '창밖이 하얘지면 이상하게 긴 이야기가 읽고 싶어집니다. 등대지기와 대공, 두고 온 편지와 늦은 고백까지. 난로 곁에 오래 머물 이야기를 골랐습니다.',
    steps: [
      '마음에 드는 작품을 한 화 이상 읽습니다.',
      '작품 페이지에 첫눈 같은 한 줄 댓글을 남깁니다.',
      '추첨으로 백 분께 포인트 5,000원을 드립니다.',
    ],
    books: { genre: 'webtoon,webnovel,romance', tone: 'court,love', adult: 0, order: 'pick', mix: 'first-snow' },
    days: [4, 10],
  },
  {
    name: 'double-point',
    title: '주말 포인트 두 배',
    note: '일요일 밤까지',
    icon: 'star',
    tone: 'daily',
    copy: '주말에는 포인트도 푹 쉬고 두 배로 돌아옵니다. 미뤄 둔 정주행, 이번 주말에 시작하세요.',
    steps: [
      '쿠보캐시를 만 원 이상 충전합니다.',
      '충전한 만큼의 포인트가 두 배로 바로 쌓입니다.',
      '쌓인 포인트는 다음 주 일요일까지 쓸 수 있습니다.',
    ],
    books: { complete: 1, adult: 0, order: 'weekly' },
    days: [1, 1],
  },
  {
    name: 'coupon-day',
    title: '만 원 쿠폰 도착',
    note: '오늘 자정까지 받아 가세요',
    icon: 'letter',
    tone: 'business',
    copy: '장바구니에 오래 있던 책, 오늘 데려가세요. 3만 원 이상 담으면 만 원이 가벼워집니다.',
    steps: ['아래 단추를 눌러 쿠폰을 받습니다.', '도서를 3만 원 이상 담습니다.', '결제할 때 쿠폰을 고르면 만 원이 빠집니다.'],
    books: { genre: 'general', order: 'popular' },
    days: [0, 0],
  },
  {
    name: 'night-club',
    title: '심야 정주행 클럽',
    note: '밤 열 시, 불 끄고 모이세요',
    icon: 'moon',
    tone: 'thriller',
    copy: '"한 화만 더"를 서른 번쯤 해 본 분들을 위한 모임입니다. 클럽이 열리는 밤 열 시부터 새벽 두 시까지, 결말이 궁금해서 못 자는 작품만 모았습니다.',
    steps: [
      '밤 열 시와 새벽 두 시 사이에 접속합니다.',
      '아래 작품을 열 화 이상 이어서 읽습니다.',
      '다음 날 아침, 커피값 2,000포인트를 드립니다.',
    ],
    books: { tone: 'thriller', order: 'pick', mix: 'night', adult: 0 },
    days: [2, 12],
  },
  {
    name: 'hello-webtoon',
    title: '새 웹툰이 이사 왔어요',
    note: '이번 달 신작, 첫 화부터 무료',
    icon: 'raccoon',
    tone: 'drama',
    copy: '막 짐을 푼 신작들이 떡을 돌립니다. 첫 화부터 천천히, 새 이웃들의 이야기를 만나 보세요.',
    steps: ['신작 웹툰의 무료 회차를 읽습니다.', '하트를 눌러 새 회차 알림을 켭니다.', '알림을 켠 작품이 셋이면 1,000포인트를 드립니다.'],
    books: { genre: 'webtoon', complete: 0, adult: 0, order: 'debut' },
    days: [6, 20],
  },
  {
    name: 'soup-fantasy',
    title: '국밥 한 그릇 판타지',
    note: '먹다 보면 레벨이 오릅니다',
    icon: 'bowl',
    tone: 'dungeon',
    copy: '용사가 검을 내려놓고 국자를 들었습니다. 탑도 던전도 결국 밥심. 뜨끈하게 읽히는 생산직 판타지를 한 상 차렸습니다.',
    steps: [
      '아래 작품 가운데 하나를 골라 읽습니다.',
      '가장 배고팠던 장면을 댓글로 남깁니다.',
      '열 분을 뽑아 진짜 국밥 상품권을 보내 드립니다.',
    ],
    books: { tone: 'dungeon', keyword: '생산직,탑등반', adult: 0, order: 'pick', mix: 'soup' },
    days: [3, 17],
  },
  {
    name: 'murim-inn',
    title: '강호객잔 개점',
    note: '첫 손님께 대여권 열 장',
    icon: 'sword',
    tone: 'murim',
    copy: '칼은 문 앞에 맡기고 들어오십시오. 만두는 따뜻하고 소문은 빠릅니다. 객잔 주인이 고른 무협을 차와 함께 냅니다.',
    steps: [
      '객잔에서 무협 한 편을 고릅니다.',
      '세 화를 읽으면 대여권 열 장이 지급됩니다.',
      '대여권은 받은 날부터 이레 동안 쓸 수 있습니다.',
    ],
    books: { tone: 'murim', adult: 0, order: 'pick', mix: 'inn' },
    days: [5, 9],
  },
  {
    name: 'love-letter',
    title: '고백 대필소',
    note: '못 한 말을 대신 골라 드려요',
    icon: 'letter',
    tone: 'love',
    copy: '썼다 지운 문장이 있나요. 대필소의 서랍에는 이미 당신의 마음이 적힌 이야기가 있습니다. 표지를 고르면, 첫 장이 대신 말해 줄 거예요.',
    steps: [
      '마음에 드는 로맨스를 한 편 고릅니다.',
      '작품의 고백 장면을 친구에게 공유합니다.',
      '공유한 분과 받은 분 모두에게 500포인트를 드립니다.',
    ],
    books: { tone: 'love', adult: 0, order: 'pick', mix: 'letter' },
    days: [8, 6],
  },
  {
    name: 'duke-ball',
    title: '북부 대공의 무도회',
    note: '초대장 없이 입장하세요',
    icon: 'key',
    tone: 'court',
    copy: '올해도 대공은 구석에 서 있고, 계약서는 주머니에 있습니다. 춤은 서툴러도 괜찮아요. 로판 명가의 밤이 시작됩니다.',
    steps: ['초대 작품의 첫 화를 읽습니다.', '가장 함께 춤추고 싶은 인물에 투표합니다.', '1위 인물의 특별 일러스트를 모두에게 드립니다.'],
    books: { tone: 'court', genre: 'webnovel,webtoon,comic', adult: 0, order: 'pick', mix: 'ball' },
    days: [1, 13],
  },
  {
    name: 'wait-free',
    title: '기다리면 무료 축제',
    note: '기다리는 시간이 절반으로',
    icon: 'bell',
    tone: 'growth',
    copy: '하루가 반나절이 됩니다. 축제 기간에는 기다리면 무료 작품을 두 배 빨리 만날 수 있어요. 종이 울리면 다음 화가 열립니다.',
    steps: ['기다리면 무료 작품을 고릅니다.', '한 화를 읽고 종이 울리기를 기다립니다.', '알림이 오면 다음 화를 무료로 이어 봅니다.'],
    books: { wait_free: 1, adult: 0, order: 'weekly' },
    days: [2, 5],
  },
  {
    name: 'first-line',
    title: '첫 문장 서점',
    note: '제목을 가리고 고르는 소설',
    icon: 'book',
    tone: 'novel',
    copy: '표지도 제목도 잠시 접어 두었습니다. 첫 문장만 읽고 마음이 움직이는 책을 골라 보세요. 어쩌면 평소에 지나치던 책이 손에 남을지도 모릅니다.',
    steps: ['첫 문장을 읽고 한 권을 고릅니다.', '고른 책을 대여하거나 구매합니다.', '나만의 첫 문장을 남기면 필사 노트를 드립니다.'],
    books: { tone: 'novel', order: 'pick', mix: 'line' },
    days: [9, 21],
  },
  {
    name: 'lunch-book',
    title: '점심시간 15분 책방',
    note: '밥 먹고 한 장, 한 달이면 한 권',
    icon: 'cup',
    tone: 'business',
    copy: '긴 결심보다 짧은 점심이 오래갑니다. 한 장이 15분을 넘지 않는 실용서만 골랐어요. 커피가 식기 전에 끝납니다.',
    steps: [
      '평일 열두 시와 한 시 사이에 책을 펼칩니다.',
      '15분 이상 읽으면 도장이 하나 찍힙니다.',
      '도장 열 개를 모으면 전자책 한 권이 무료입니다.',
    ],
    books: { tone: 'business,growth', set: 0, order: 'pick', mix: 'lunch' },
    hasCard: false,
    days: [12, 18],
  },
  {
    name: 'slow-train',
    title: '느린 기차에서 읽기',
    note: '창가 자리와 에세이 한 권',
    icon: 'leaf',
    tone: 'travel',
    copy: '빠른 기차에서는 풍경이 문장이 되지 못합니다. 통영까지 네 시간, 강릉까지 세 시간. 내릴 역에 맞춰 읽기 좋은 책을 준비했습니다.',
    steps: ['여행지에 어울리는 책을 담습니다.', '창가에서 읽는 책 사진을 올립니다.', '스무 분께 왕복 기차표를 보내 드립니다.'],
    books: { tone: 'travel,essay', order: 'pick', mix: 'train' },
    days: [7, 23],
  },
  {
    name: 'bedtime',
    title: '이불 속 그림책',
    note: '불 끄기 전에 딱 한 권만',
    icon: 'bear',
    tone: 'children',
    copy: '"한 권만 더"는 아이들의 마법 주문입니다. 읽어 주는 어른도 함께 졸린, 포근하고 조용한 그림책을 골랐어요.',
    steps: ['그림책 세 권을 골라 담습니다.', '세 권째 책값이 자동으로 빠집니다.', '읽은 책마다 잠자리 스티커를 드립니다.'],
    books: { tone: 'children', order: 'pick', mix: 'bed' },
    days: [3, 27],
  },
  {
    name: 'finished',
    title: '완결까지 한걸음에',
    note: '전 회차를 담으면 10% 할인',
    icon: 'record',
    tone: 'bond',
    copy: '다음 주를 기다리지 않아도 되는 행복. 마지막 화까지 다 나온 작품만 모았습니다. 주말 하나면 충분해요.',
    steps: ['완결작의 전체 회차를 한꺼번에 담습니다.', '결제 화면에서 10%가 빠진 값을 확인합니다.', '마지막 화까지 읽고 평점을 남깁니다.'],
    books: { complete: 1, genre: 'webtoon,webnovel', adult: 0, order: 'rating' },
    days: [10, 4],
  },
  {
    name: 'cat-office',
    title: '고양이 상사와 퇴근하기',
    note: '웃다 보면 금요일',
    icon: 'cat',
    tone: 'daily',
    copy: '결재판 위에 누운 상사를 본 적 있나요. 지친 날에는 동물 친구들이 출근합니다. 짧고 폭신한 일상 웹툰으로 오늘을 마무리하세요.',
    steps: ['일상 웹툰을 세 편 읽습니다.', '우리 회사의 고양이 상사를 댓글로 소개합니다.', '쉰 분께 털 없는 간식 상자를 보내 드립니다.'],
    books: { tone: 'daily', genre: 'webtoon,comic', adult: 0, order: 'pick', mix: 'cat' },
    days: [0, 14],
  },
];

/**
 * Built once, when the module loads. If two events had the same name, the later one would replace
 * the earlier here, though both would stay in `EVENTS`.
 */
const byName = new Map(EVENTS.map(event => [event.name, event]));

/**
 * The name must match exactly, including case. An unknown name gives `null`, which the caller has
 * to handle.
 */
export const eventByName = (name: string) => byName.get(name) ?? null;

/**
 * The list arrives already filtered to works on sale and sorted, so the cut keeps the 40 that rank
 * highest. Fewer matches give a shorter list, possibly an empty one.
 */
export const booksOfEvent = ({ books }: Event) => listWorks(books).slice(0, 40);

/** First and last day of the event, as "2026.01.05 - 01.19". */
export function periodOf({ days: [since, left] }: Event, now = Date.now()) {
  // `toISOString` writes UTC, so the time is first moved 9 hours ahead to get the calendar day in
  // Korea whatever the server's time zone. 16:00 UTC on 9 January is 01:00 on 10 January there,
  // and gives "2026.01.10".
  const dayText = (at: number) => new Date(at + 9 * 3_600_000).toISOString().slice(0, 10).replaceAll('-', '.');
  // With `days` of [4, 10] and 10 January as today, these are "2026.01.06" and "2026.01.20". [0,
  // 0] gives today twice.
  const [start, end] = [dayText(now - since * DAY), dayText(now + left * DAY)];
  // The end drops its year, the first five characters, when both years agree: "2026.01.06 -
  // 01.20". Across New Year it keeps it: "2025.12.29 - 2026.01.12".
  return `${start} - ${start.slice(0, 4) === end.slice(0, 4) ? end.slice(5) : end}`;
}
