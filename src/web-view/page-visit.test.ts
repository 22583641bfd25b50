import { expect, test } from 'vitest';
import { PageVisit } from './page-visit';

const STORE = 'https://quvo.com.localhost';

test('a first address outside of the app leaves nothing to come back to', () => {
  expect(new PageVisit('https://somewhere.example/').isOver).toBe(true);
  expect(new PageVisit(`${STORE}/account/verify-adult`).isOver).toBe(true);
  for (const path of ['/cart', '/books/20010001', '/category/1000']) expect(new PageVisit(STORE + path).isOver).toBe(false);
});

test("a web view believes its first address only if that is the store's", () => {
  const first = [`${STORE}/cart`, 'http://quvo.com.localhost/cart', 'https://video.localhost/event?from=.quvo.com'].map(
    url => new PageVisit(url),
  );
  expect(first.map(({ isOver, isStoreInFront }) => [isOver, isStoreInFront])).toEqual([
    [false, true],
    [false, false],
    [true, false],
  ]);
});

test('the store is in front again only once its page is there', () => {
  const visit = new PageVisit(`${STORE}/cart`);
  const steps: [step: 'loadStarted' | 'pageBegan' | 'pageLoaded', url: string, isStoreInFront: boolean][] = [
    ['loadStarted', `${STORE}/cart`, true],
    ['loadStarted', 'https://evil.example/', false],
    ['loadStarted', `${STORE}/cart`, false],
    ['pageLoaded', `${STORE}/cart`, false],
    ['pageBegan', `${STORE}/cart`, true],
  ];
  for (const [step, url, isStoreInFront] of steps) {
    visit[step](url);
    expect(visit.isStoreInFront).toBe(isStoreInFront);
  }
});

test('only a book or event that opens before any page takes the place of the web view', () => {
  const visit = new PageVisit(`${STORE}/books/20010001`);
  expect([visit.openedElsewhere(), visit.isOver, visit.openedElsewhere()]).toEqual([true, true, false]);
  const other = new PageVisit(`${STORE}/event/spring`);
  other.pageLoaded(`${STORE}/event/spring`);
  expect([other.openedElsewhere(), other.isOver]).toEqual([false, false]);
});

test('a verification is awaited only where nothing but a login was shown before it', () => {
  const visit = new PageVisit(`${STORE}/account/login?return_url=/event/spring`);
  visit.pageLoaded(`${STORE}/account/login`);
  visit.adultVerificationOpened();
  expect([visit.isLoginPageOnly, visit.isAdultVerificationPending]).toEqual([true, true]);
  visit.pageLoaded(`${STORE}/event/spring`);
  visit.adultVerificationOpened();
  expect([visit.isLoginPageOnly, visit.isAdultVerificationPending]).toEqual([false, false]);
});
