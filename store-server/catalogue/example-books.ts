/** Ids of example books, one for each thing that a book page can show. */
export const EXAMPLE_BOOKS = {
  /** A webtoon with header artwork, wait-for-free episodes, a preview on its page, other editions and goods. */
  webtoon: '20010001',
  webNovel: '20030001',
  comic: '20100001',
  /** A series sold by volume, with a discount for all volumes. */
  romanceSeries: '20040001',
  fantasySeries: '20120001',
  /** A single book, for sale and for rent. */
  eBook: '20050001',
  set: '1112006',
  /** A volume with its own page, which names the set and the other volumes. */
  volumeOfSet: '20060003',
  adultsOnly: '20080001',
  free: '20110001',
  waitForFree: '20030001',
  subscription: '20090001',
  /** A book introduced by a long picture. */
  withTrailer: '20120001',
  withWideTrailer: '20100001',
  /** A set by seven people. */
  manyAuthors: '1112006',
  /** A book whose publisher's review has bold lines and a picture. */
  withMarkup: '20050001',
  withoutIntroduction: '20090001',
  previewOnPage: '20010001',
  /** Episodes 3 (free) and 5 are for adults only; episode 4 is no longer sold. */
  mixedEpisodes: '26460001',
  /** 3,000 episodes of every kind. The user "reader" stopped at the 1,500th and has owned or rented those before it. */
  longSeries: '26490001',
  /** A serial whose new episodes appear only in this store. */
  exclusive: '26460001',
  /** The user "reader" rented the episode read last, and the rental has run out. */
  expiredRental: '24050001',
  /** A new book without ratings or reviews. */
  unrated: '26480001',
  /** A book that is no longer sold, but has another edition that is. */
  closed: '20070001',
  /** A set that is no longer sold, but shares a collection with one that is. */
  closedSet: '1112643',
  /** A book that the store no longer knows. */
  notForSale: '90010001',
} as const;
