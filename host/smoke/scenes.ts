import type { RootStackName, RouteName } from '#/base/route-names';
import { EXAMPLE_BOOKS } from '../../store-server/catalogue/example-books';
import { GENRES } from '../../store-server/home/pages/index';
import type { Phone } from './phone';

/** How users open each screen and what lies over it, from the account page. */

/** A text presses the button that shows it. */
export type Step = string | ((phone: Phone) => unknown);
export type Steps = readonly Step[];

export const link =
  (...parts: string[]) =>
  (phone: Phone) =>
    phone.openLink(`quvo://${parts.map(encodeURIComponent).join('/')}`);
const book = (id: string) => link('ContentsHome', id);
const webPage = (screen: string, path: string) => link(screen, `https://quvo.com.localhost${path}`);

const write = (text: string) => (phone: Phone) => phone.write(text);
const expectText = (text: string) => (phone: Phone) => {
  if (!phone.texts().includes(text)) throw new Error(`"${text}" is missing`);
};
/** Native views of the host and of packages stay empty here, but get their properties and commands. */
const expectView =
  (name: string, isRight: (props: Record<string, any>) => boolean = () => true) =>
  (phone: Phone) => {
    if (!phone.shown().some(view => view.name === name && isRight(view.props))) throw new Error(`${name} is missing`);
  };

/** Pages of the store home that together have every kind of section. */
function homePages(): Record<string, Steps> {
  const seen = new Set<string>();
  const pages: Record<string, Steps> = {};
  for (const genre of GENRES) {
    for (const tab of genre.tabs) {
      for (const page of tab.pages) {
        const layouts = page.sections.map(({ layout }) => layout);
        if (layouts.every(layout => seen.has(layout))) continue;
        layouts.forEach(layout => seen.add(layout));
        pages[page.name] = [link('GenreHome', genre.title, tab.title, page.title)];
      }
    }
  }
  return pages;
}

type Screen = Exclude<RouteName, keyof typeof RootStackName | 'Root'>;

/** Every screen has an entry, or the compiler complains. */
export const SCENES: Record<Screen, Steps | Record<string, Steps>> = {
  GenreHome: {
    ...homePages(),
    order: [link('GenreHome', '웹툰', '웹툰', '랭킹'), '주간'],
    subscription: [link('GenreHome', '셀렉트')],
  },
  Library: {
    'recently-read': [link('Library', 'RecentHome')],
    'followed-titles': [link('Library', 'InterestContents')],
    shelf: [link('Library', 'Shelf'), expectView('RNLibraryView')],
    'purchased-books': [
      link('Library', 'Shelf'),
      link('Library', 'PurchasedBooks'),
      phone => {
        if (!phone.commands.has('attach') && !phone.commands.has('viewAppear')) throw new Error('The list of books is not attached');
      },
    ],
  },
  ContentsSearch: { landing: ['검색'], typing: ['검색', write('겨울')] },
  NotificationCenter: [link('NotificationCenter')],
  ZeDare: [],

  LibraryFilterSheet: [link('Library', 'RecentHome'), '전체'],
  RecentReadEditList: [link('Library', 'RecentHome'), '편집'],
  InterestContentsEditList: [link('Library', 'InterestContents'), '편집'],
  InterestContentsSheet: [link('Library', 'InterestContents'), '업데이트순'],
  ContentsSearchSheet: ['검색', '도서', '분류 전체'],

  GenreHomeVerticalBookList: {
    keyword: [link('GenreHomeVerticalBookList', 'Keyword', '성장물', '성장물')],
    order: [link('GenreHomeVerticalBookList', 'Keyword', '성장물', '성장물'), '인기순'],
  },
  GenreHomeRankingList: [link('GenreHome', '웹툰', '웹툰', '로맨스'), '고백 성공률 높은 로맨스'],
  GenreHomeGroupVerticalSlotList: [link('GenreHome', '웹툰', '웹툰', '추천'), '오늘은 무슨 요일 웹툰?'],
  GenreHomeVerticalOnePickList: [link('GenreHome', '웹툰', '웹툰', '추천'), '에디터가 하나만 고른다면'],
  ViewHome: [link('ViewHome', '/views/webtoon', '기획전')],
  CategoryList: [link('GenreHome', '웹소설'), '카테고리', '로판'],
  CategoryDetail: [link('GenreHome', '웹소설'), '카테고리', '로판', '로판 전체'],
  QuvoOnly: {
    titles: [link('QuvoOnly', 'all')],
    order: [link('QuvoOnly', 'all'), '추천순'],
    filter: [link('QuvoOnly', 'all'), '필터'],
  },

  ContentsHome: {
    webtoon: [book(EXAMPLE_BOOKS.webtoon), expectText('함께 구매한 작품')],
    'web-novel': [book(EXAMPLE_BOOKS.webNovel)],
    'e-book': [book(EXAMPLE_BOOKS.eBook)],
    set: [book(EXAMPLE_BOOKS.set)],
    volumes: [book(EXAMPLE_BOOKS.romanceSeries)],
    'adults-only': [book(EXAMPLE_BOOKS.adultsOnly)],
    closed: [book(EXAMPLE_BOOKS.closed)],
    'many-kinds-of-episodes': [book(EXAMPLE_BOOKS.mixedEpisodes)],
    toast: [book(EXAMPLE_BOOKS.eBook), '카트'],
    'wait-for-free': [book(EXAMPLE_BOOKS.webtoon), '지금 1편 무료'],
  },
  ContentsHomeDetail: {
    picture: [book(EXAMPLE_BOOKS.withTrailer), '얼음 항구의 마지막 열쇠공'],
    introduction: [book(EXAMPLE_BOOKS.withTrailer), '얼음 항구의 마지막 열쇠공', '작품 소개'],
    information: [book(EXAMPLE_BOOKS.withTrailer), '얼음 항구의 마지막 열쇠공', '작품 정보'],
  },
  ContentsHomeProductList: [book(EXAMPLE_BOOKS.webtoon), '총 120화', expectText('등대지기 40화')],
  ContentsHomeSelectableProductList: [book(EXAMPLE_BOOKS.romanceSeries), '선택 구매'],
  ContentsHomeVerticalBookList: [book(EXAMPLE_BOOKS.eBook), '여운이 긴 소설'],
  ContentsHomeAuthorBookList: [book(EXAMPLE_BOOKS.eBook), '작가의 다른 작품'],
  ContentsHomeSetBookList: [book(EXAMPLE_BOOKS.set), '총 12권'],
  CouponSheet: [book(EXAMPLE_BOOKS.webtoon), '받을 수 있는 쿠폰 2장'],
  ContentsHomeShareSheet: [book(EXAMPLE_BOOKS.webtoon), '공유'],
  Preview: [book(EXAMPLE_BOOKS.eBook), '미리보기'],
  PurchaseWebView: [
    book(EXAMPLE_BOOKS.eBook),
    '소장',
    expectView('RNCWebView', ({ newSource }) => newSource?.uri.includes('/inapp/checkout')),
  ],
  ReviewWebView: [book(EXAMPLE_BOOKS.eBook), '2,791명 평가'],

  SerialBookComments: [link('SerialBookComments', EXAMPLE_BOOKS.webtoon)],
  SerialEpisodeComments: {
    list: [link('SerialEpisodeComments', '20010005')],
    writing: [link('SerialEpisodeComments', '20010005'), write('등대 불빛이 보고 싶어요')],
    report: [link('SerialEpisodeComments', '20010005'), '신고'],
    block: [link('SerialEpisodeComments', '20010005'), '차단'],
  },
  CommentReplies: {
    list: [link('CommentReplies', '20010001', '20010100')],
    writing: [link('CommentReplies', '20010001', '20010100'), write('저도요')],
  },

  Settings: [link('Settings'), expectText('83MB')],
  PasscodeLockSettings: [link('Settings'), '잠금 설정'],
  NotificationSettings: [link('NotificationSettings')],
  QualitySettings: [link('Settings'), '만화 다운로드 화질'],
  AccountSettings: [link('AccountSettings')],
  EventNotificationSettings: [link('EventNotificationSettings')],
  CustomerCenter: [link('CustomerCenter')],
  SecedeWebView: [link('AccountSettings'), phone => (phone.os === 'android' ? phone.press('회원탈퇴') : phone.open('SecedeWebView'))],
  // No link or button leads there.
  NotFound: [phone => phone.open('NotFound')],

  WebView: [webPage('WebView', '/order/history_point')],
  CartWebView: [webPage('CartWebView', '/cart')],
  EventWebView: [link('EventWebView', 'first-snow')],
  KeywordFinder: [webPage('KeywordFinder', '/keyword-finder/webtoon')],
};

/** Screens that look different to signed-out users. */
export const SIGNED_OUT: Partial<Record<Screen, Steps>> = {
  GenreHome: [link('GenreHome', '웹툰', '웹툰', '추천')],
  Library: [link('Library', 'RecentHome')],
  NotificationCenter: [link('NotificationCenter')],
  ZeDare: [],
  ContentsHome: [book(EXAMPLE_BOOKS.webtoon)],
  SerialBookComments: [link('SerialBookComments', EXAMPLE_BOOKS.webtoon)],
  Settings: [link('Settings')],
  EventNotificationSettings: [link('EventNotificationSettings')],
};
