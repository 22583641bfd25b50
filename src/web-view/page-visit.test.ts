import { expect, test } from 'vitest';
import { PageVisit } from './page-visit';

const STORE = 'https://quvo.com.localhost';

test('a visit is over at once if its first address opens outside the app', () => {
  expect(new PageVisit('https://somewhere.example/').isOver).toBe(true);
  expect(new PageVisit(`${STORE}/account/verify-adult`).isOver).toBe(true);
  for (const path of ['/cart', '/books/20010001', '/category/1000']) expect(new PageVisit(STORE + path).isOver).toBe(false);
});

test('trusts the first address only if it is an https address of the store', () => {
  const first = [`${STORE}/cart`, 'http://quvo.com.localhost/cart', 'https://video.localhost/event?from=.quvo.com'].map(
    url => new PageVisit(url),
  );
  expect(first.map(({ isOver, isStoreInFront }) => [isOver, isStoreInFront])).toEqual([
    [false, true],
    [false, false],
    [true, false],
  ]);
});

test("after a foreign page, requests count as the store's only once a store page has begun", () => {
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

test('a visit is over if its first page opens elsewhere, but not once a page has loaded', () => {
  const visit = new PageVisit(`${STORE}/books/20010001`);
  expect([visit.openedElsewhere(), visit.isOver, visit.openedElsewhere()]).toEqual([true, true, false]);
  const other = new PageVisit(`${STORE}/event/spring`);
  other.pageLoaded(`${STORE}/event/spring`);
  expect([other.openedElsewhere(), other.isOver]).toEqual([false, false]);
});

test('waits for an adult verification only if no page but a login was shown before', () => {
  const visit = new PageVisit(`${STORE}/account/login?return_url=/event/spring`);
  visit.pageLoaded(`${STORE}/account/login`);
  visit.adultVerificationOpened();
  expect([visit.isLoginPageOnly, visit.isAdultVerificationPending]).toEqual([true, true]);
  visit.pageLoaded(`${STORE}/event/spring`);
  visit.adultVerificationOpened();
  expect([visit.isLoginPageOnly, visit.isAdultVerificationPending]).toEqual([false, false]);
});
