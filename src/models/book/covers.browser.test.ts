/*
 * Checks where a cover address comes from, which image format it asks for and which size a window
 * shows, with the platform set through the fake host.
 */
import { Dimensions } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '#host';
import { getCoverInfo, getCoverUrlsByBookId, getDisplayCoverUrl } from './covers';

// Without the reset, the iOS version set in one test would carry over to the next.
beforeEach(() => host.reset());

const urls = (base: string) => ({ large: `${base}/large`, small: `${base}/small`, xxlarge: `${base}/xxlarge` });

test('takes the cover from the series, the book itself or the book id', () => {
  const size = { height: 3, width: 2 };
  // The series address ends in an open size parameter, so the added path lands in its value and is
  // encoded. Its own PNG format is kept and moves to the front.
  const book = {
    bookId: '1/2',
    cover: urls('https://a'),
    serial: { cover: urls('https://s?x=1&format=png&size='), originalCoverSize: size },
  };
  expect(getCoverInfo(book)).toMatchObject({ coverUrls: { large: 'https://s?format=png&x=1&size=%2Flarge' }, originalCoverSize: size });
  expect(getCoverInfo(book, true)).toEqual({
    coverUrls: { large: 'https://a/large?format=webp', small: 'https://a/small?format=webp', xxlarge: 'https://a/xxlarge?format=webp' },
  });
  expect(getCoverInfo({ bookId: '1/2' }).coverUrls.small).toMatch(/^https:.*\/1%2F2\/small\?format=webp$/);
});

test('old iOS systems get PNG covers', () => {
  // Version 13 still gets WebP here, since the version counts only on iOS.
  expect(getCoverUrlsByBookId('1', 13).large).toContain('format=webp');
  host.device({ os: 'ios', systemVersion: '13.7' });
  // A version passed in replaces the device's 13.7.
  expect([getCoverUrlsByBookId('1').large, getCoverUrlsByBookId('1', 14).large].map(url => url.split('=')[1])).toEqual(['png', 'webp']);
});

// Each pair sits just below and exactly at the platform's limit, which itself belongs to the
// larger size.
test.each([
  ['android', 599, 'large'],
  ['android', 600, 'xxlarge'],
  ['ios', 374, 'large'],
  ['ios', 375, 'xxlarge'],
] as const)('on %s, a window %i points wide shows the %s cover', (os, width, size) => {
  host.device({ os });
  const get = vi.spyOn(Dimensions, 'get').mockReturnValue({ fontScale: 1, height: 800, scale: 1, width });
  expect(getDisplayCoverUrl({ large: 'large', small: 'small', xxlarge: 'xxlarge' })).toBe(size);
  get.mockRestore();
});
