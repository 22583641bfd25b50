/*
 * Checks how the server's tree becomes the store home's navigation record, and which entry opens
 * for a remembered position. `node` and `build` make small trees. The shared `navigation` has one
 * genre with two tabs and one genre without any.
 */
import { expect, test } from 'vitest';
import type { NavigationNode } from '#/api/store-home-navigation';
import { buildGenreHomeNavigation, getCurrentGenreHomeNavigation } from './navigation-record';

/**
 * The title is also the id, which makes the expected keys readable. Each node has an address, as
 * pages without one are left out.
 */
const node = (title: string, children: NavigationNode[] = [], sectionLayouts?: string[] | null): NavigationNode => ({
  id: title,
  title,
  children,
  resourceUrl: '/v2/views/1',
  sectionLayouts,
});
const build = (...children: NavigationNode[]) => buildGenreHomeNavigation({ navigation: { children } });

const navigation = build(node('웹툰', [node('로맨스', [node('추천'), node('신작')]), node('액션', [node('추천')])]), node('셀렉트'));

// With `null` the fallback skeletons are used, but the overlay stays 0 because it is read from the
// server's own layouts. An empty list stays empty. A bump is added only after a carousel in first
// place, and not before a quick menu.
test.each([
  [null, ['TopCarouselCover', 'TopCarouselCoverBump', 'TopCarouselCoverBump', 'EventVertical', 'SelectionMultiline'], 0],
  [[], [], 0],
  [['TopCarouselBanner'], ['TopCarouselBanner', 'TopCarouselBannerBump'], 0],
  [['TopCarouselBook', 'QuickMenu'], ['TopCarouselBook', 'QuickMenu'], 0],
  [['TopCarouselCover', 'Selection'], ['TopCarouselCover', 'TopCarouselCoverBump', 'Selection'], 1],
  [['Selection', 'TopCarouselCover'], ['Selection', 'TopCarouselCover'], 0],
])('section layouts %o from the server become %o', (sent, expected, overlay) => {
  const { subTabMap, subTabOverlayTransparencyMap } = build(node('g', [node('t', [node('s', [], sent)])]));
  expect(subTabMap['g-t']?.[0]?.sectionLayouts.map(({ layout }) => layout)).toEqual(expected);
  expect(subTabOverlayTransparencyMap).toEqual({ 't/s': overlay });
});

test('a genre without tabs has one page', () => {
  // The genre stands in for its own missing tab, and that tab for its missing page.
  expect(navigation.tabMap['셀렉트']).toEqual([{ id: '셀렉트', title: '셀렉트' }]);
  expect(navigation.subTabMap['셀렉트-셀렉트']).toMatchObject([{ resourceUrl: null, viewId: null, viewLayout: 'General' }]);
});

test('leaves out pages without an address and genres without pages', () => {
  const lost = { ...node('신작'), resourceUrl: null };
  const { subTabMap, tabBar } = build(
    node('웹툰', [node('로맨스', [node('추천'), lost]), node('액션', [lost])]),
    node('만화'),
    node('도서', [node('일반')]),
  );
  // '만화' has no tabs, and the only tab of '도서' has no pages, so both genres disappear.
  expect(tabBar.map(({ title }) => title)).toEqual(['웹툰']);
  expect(Object.entries(subTabMap).map(([key, tabs]) => [key, ...tabs.map(({ title }) => title)])).toEqual([['웹툰-로맨스', '추천']]);
});

// `undefined` means that the position hasn't loaded, while `{}` is a loaded position without
// choices. 'constructor' exists on every plain object, so the row proves that only own keys count
// as offered genres.
test.each([
  [undefined, ['웹툰', '로맨스', '추천', false]],
  [{}, ['웹툰', '로맨스', '추천', true]],
  [{ tabBar: '셀렉트' }, ['셀렉트', '셀렉트', '셀렉트', true]],
  [{ tabBar: '웹툰', tabMap: { 웹툰: '로맨스' }, subTabMap: { '웹툰-로맨스': '신작' } }, ['웹툰', '로맨스', '신작', true]],
  [{ tabBar: 'constructor', tabMap: { 웹툰: '없음' } }, ['웹툰', '로맨스', '추천', true]],
])('with the last position %o the store home opens at %o', (last, expected) => {
  const { currentGenre, currentTab, currentSubTab, isLoaded } = getCurrentGenreHomeNavigation(navigation, last);
  expect([currentGenre, currentTab.title, currentSubTab.title, isLoaded]).toEqual(expected);
});
