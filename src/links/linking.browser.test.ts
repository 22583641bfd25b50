import { findFocusedRoute } from '@react-navigation/native';
import { expect, test } from 'vitest';
import { linking } from './linking';

const STORE = 'https://quvo.com.localhost';
const encode = encodeURIComponent;

function routeOf(path: string) {
  const state = linking.getStateFromPath!(path, linking.config as never);
  const route = state && findFocusedRoute(state);
  return route && [route.name, route.params];
}

test("screens get their parameters from a link's path only", () => {
  const target = `${STORE}/account/login?return_url=${encode(`${STORE}/event/1`)}`;
  expect(routeOf('ContentsHome/123')).toEqual(['ContentsHome', { id: '123' }]);
  expect(routeOf('ContentsHome/123/push/episode?activeKey=x&id=9')).toEqual([
    'ContentsHome',
    { id: '123', from: 'push', target: 'episode' },
  ]);
  expect(routeOf(`WebView/${encode(target)}`)).toEqual(['WebView', { url: target }]);
  expect(routeOf('GenreHome/a%20b')).toEqual(['GenreHome', { genre: 'a b' }]);
  expect([routeOf('GenreHome'), routeOf('Library')]).toEqual([
    ['GenreHome', undefined],
    ['Library', undefined],
  ]);
  expect(routeOf('Library/Shelf')).toEqual(['Library', { tab: expect.stringMatching(/^Shelf\?t=\d{13}$/) }]);
  expect([routeOf('WebView/%E0%A4%A'), routeOf(''), routeOf('ContentsHome'), routeOf('Preview/1')]).toEqual(Array(4).fill(undefined));
});

test('links open only lists from the store server, whatever layout they name', () => {
  const opens = (screen: string, layout: string, list: string) => Boolean(routeOf(`${screen}/${layout}/title/${encode(list)}`));
  const own = 'https://api.quvo.com.localhost/v2/book-list?order=popular';
  const foreign = 'https://evil.example/list';
  expect([
    opens('GenreHomeVerticalBookList', 'Selection', own),
    opens('GenreHomeVerticalBookList', 'Keyword', '성장물'),
    opens('GenreHomeRankingList', 'Bestseller', own),
  ]).toEqual([true, true, true]);
  expect([
    opens('GenreHomeVerticalBookList', 'Selection', foreign),
    opens('GenreHomeVerticalBookList', 'Selection', encode(own)),
    opens('GenreHomeRankingList', 'Bestseller', foreign),
    opens('GenreHomeRankingList', 'Keyword', foreign),
  ]).toEqual([false, false, false, false]);
});
