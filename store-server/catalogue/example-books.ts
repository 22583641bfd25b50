/** One book for each thing that the page of a book can show, by id. */
export const EXAMPLE_BOOKS = {
  /** With artwork over its page, a free episode for those who wait, a preview on the page, editions and goods. */
  webtoon: '20010001',
  webNovel: '20030001',
  comic: '20100001',
  /** Sold by volume, with a discount for all of them. */
  romanceSeries: '20040001',
  fantasySeries: '20120001',
  /** A single book, for sale and for rent. */
  eBook: '20050001',
  set: '1112006',
  /** Has a page of its own, which names its set and the other volumes. */
  volumeOfSet: '20060003',
  adultsOnly: '20080001',
  free: '20110001',
  waitForFree: '20030001',
  /** Part of the subscription service. */
  subscription: '20090001',
  /** Introduced by a long picture. */
  withTrailer: '20120001',
  withWideTrailer: '20100001',
  /** Seven people made it. */
  manyAuthors: '1112006',
  /** A review by the publisher with bold lines and a picture. */
  withMarkup: '20050001',
  withoutIntroduction: '20090001',
  previewOnPage: '20010001',
  /** The third episode, which is free, and the fifth are for adults only; the fourth is no longer sold. */
  mixedEpisodes: '26460001',
  /** 3,000 episodes of every kind. The user "reader" stopped at the 1,500th and has owned or rented those before it. */
  longSeries: '26490001',
  /** Its new episodes come out here alone. */
  exclusive: '26460001',
  /** The user "reader" rented the episode read last, and the rental has run out. */
  expiredRental: '24050001',
  /** Just out: nobody has rated or reviewed it. */
  unrated: '26480001',
  /** No longer sold; the same book is, in another edition. */
  closed: '20070001',
  /** No longer sold; one of its collections holds a set that is. */
  closedSet: '1112643',
  /** The store doesn't know it any more. */
  notForSale: '90010001',
} as const;
