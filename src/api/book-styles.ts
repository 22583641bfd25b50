/** How the store presents a book: the `layout` of its `style`. */
export const ContentsLayoutStyle = {
  WebtoonWebnovel: 'webtoon-webnovel',
  EBook: 'default-ebook',
  EBookGenre: 'genre-ebook',
} as const;
export type ContentsLayoutStyle = (typeof ContentsLayoutStyle)[keyof typeof ContentsLayoutStyle];

export const BookBannerStyle = {
  Schedule: 'schedule',
  Event: 'event',
  Benefit: 'benefit',
  Announcement: 'announcement',
} as const;
export type BookBannerStyle = (typeof BookBannerStyle)[keyof typeof BookBannerStyle];
