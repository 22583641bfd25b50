/*
 * Compares complete generated addresses as text, so the order of query parameters and their
 * encoding count too. `STORE` and the other hosts are those of the test build's settings.
 */
import { expect, test } from 'vitest';
import { generateReviewUrl, generateTuxeloUrl, generateVerifyAdultUrl, generateViewHomeResourceUrl } from './store-page-urls';

const STORE = 'https://quvo.com.localhost';

test("builds the addresses of store pages and of the partner's video pages", () => {
  // The two view rows differ in the leading slash and must give the same address. The review row
  // leaves out the review id, so its parameter stays empty.
  const rows: [actual: string, expected: string][] = [
    [
      generateTuxeloUrl(7, '만화'),
      `https://tuxelo.localhost/item/7?utm_campaign=${encodeURIComponent('만화')}&utm_medium=referral&utm_source=quvo_app`,
    ],
    [generateVerifyAdultUrl('quvo://'), `${STORE}/account/verify-adult?return_url=quvo://&return_url_at_cancel=quvoplaystore://`],
    [generateReviewUrl(3), `${STORE}/review/view?book_id=3&order=like&limit=20&focus_review_id=`],
    [generateViewHomeResourceUrl('/views/1', true), 'https://api.quvo.com.localhost/v2/views/1?platform=android'],
    [generateViewHomeResourceUrl('views/1', true), 'https://api.quvo.com.localhost/v2/views/1?platform=android'],
  ];
  expect(rows.map(([actual]) => actual)).toEqual(rows.map(([, expected]) => expected));
});
