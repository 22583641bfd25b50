/** Genre titles that the app knows, compared with the server's titles as plain text. */
export const Genre = {
  Book: '도서',
  Select: '셀렉트',
  Webnovel: '웹소설',
  WebtoonComics: '웹툰/만화',
  Webtoon: '웹툰',
  Comics: '만화',
} as const;

export const TabBarName = {
  Library: '내 서재',
  ContentsSearch: '검색',
  GenreHome: '홈',
  NotificationCenter: '알림',
  ZeDare: 'MY',
} as const;

export const ViewLayout = {
  Recommendation: 'Recommendation',
  Original: 'Original',
  Daily: 'Daily',
  General: 'General',
} as const;
