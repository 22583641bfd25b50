/*
 * Tests how a book page loads: the replacement of a book that isn't on sale, errors and refreshes,
 * the adult check and the offline dialog. Apart from the first group, which calls the loader
 * directly, the tests mount a page above a home screen and poll what its hook returned last. The
 * host, its store, the user, the modal and the query cache are shared, so they are reset before
 * each test, and a test sets its answers and user before it opens the page.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';
import { beforeEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { getBooks } from '#/api/books';
import { queryClient } from '#/store/query-client';
import { QueryKey } from '#/store/QueryKey';
import { ModalController } from '#/ui/dialog/ModalController';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { host } from '#host';
import { render } from '#host/testing/render';
import { getDelegateBooks } from './delegate-book';
import { useContentsHomeData } from './useContentsHomeData';
import { useLazyLoadBook } from './useLazyLoadBook';

const BOOK = '20050001';
const ADULTS_ONLY = '20080001';
/**
 * Loaded once, before the tests run, as the template for changed records. Tests spread it into new
 * objects and must not modify it, since later ones use it too.
 */
const record = (await getBooks(BOOK))!;

const Stack = createStackNavigator<Record<string, object | undefined>>();
const navigation = createNavigationContainerRef<Record<string, object | undefined>>();

type Page = ReturnType<typeof useContentsHomeData>;

/** Opens the page above another screen. */
async function openPage(id: string) {
  // Filled in after renders, so read `shown.page` anew inside each poll. A copy taken earlier
  // would keep the values of an old render.
  const shown: { page?: Page; reload?: () => unknown } = {};
  function BookPage() {
    const data = useContentsHomeData('contents_page', id);
    // Follows the book that is shown, not the one requested. For a page of '1' that shows '3',
    // `reload` therefore loads '3' into the cache entry of '3'.
    const { refetchBook } = useLazyLoadBook(data.bookData?.book.bookId ?? id);
    // Has no dependency list, so it runs after every render and `shown` keeps up with the hook.
    useEffect(() => {
      Object.assign(shown, { page: data, reload: refetchBook });
    });
    return null;
  }
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="Book" component={BookPage} />
      </Stack.Navigator>
      <ModalController />
    </NavigationContainer>,
  );
  // The home screen stays below the page, which gives `goBack` somewhere to go. Tests recognise a
  // closed page by the route 'Home'.
  navigation.dispatch(StackActions.push('Book'));
  // The first effect sets `page` and `reload` together, so after this wait the cast below holds.
  await expect.poll(() => shown.page).toBeTruthy();
  return shown as Required<typeof shown>;
}

const route = () => navigation.getCurrentRoute()?.name;
/**
 * Builds a login handler for the host. With `null` it signs nobody in and resolves to `false`,
 * like a login that the user gave up.
 */
const signIn = (name: string | null) => async () => {
  if (name) await host.user(name);
  return Boolean(name);
};

beforeEach(async () => {
  host.reset();
  host.online(true);
  ModalHandler.hideModal();
  await host.store.reset();
  await host.user(null);
  // Records are cached under the book's id and several tests use the same ids, so an entry left
  // over could stand in for the answer a test has set.
  queryClient.clear();
});

/** Serves a book's record under the given id, on sale (`open`) or not. */
const serve = (id: string, open: boolean, collections: object[] = []) => {
  const { data } = record;
  const body = { ...record, data: { ...data, book: { ...data.book, bookId: id, open }, collections } };
  return host.store.answer({ path: `/v1/books/${id}` }, { body });
};

// In the third case the collection has an open book, but '1' isn't a set, so it keeps its own
// record. '1111' is a set: it skips the closed '2' and takes '3', or shows itself if the
// collection is empty.
test.each([
  ['1', [], [], '1'],
  [
    '1',
    [
      { bookId: '2', open: false },
      { bookId: '3', open: true },
    ],
    [],
    '3',
  ],
  ['1', [], [{ book: { bookId: '3', open: true } }], '1'],
  ['1111', [], [{ book: { bookId: '2', open: false } }, { book: { bookId: '3', open: true } }], '3'],
  ['1111', [], [], '1111'],
])('book %s is not on sale, its editions are %j and its collected books %j: the page shows %s', async (id, sameBooks, items, shown) => {
  // Every case names collection 7, so only the kind of book decides whether the collection is
  // searched.
  await serve(id, false, [{ collectionId: 7 }]);
  await serve('3', true);
  await host.store.answer({ path: `/v1/same-books/${id}` }, { body: { data: { sameBooks }, success: true } });
  await host.store.answer({ path: '/v2/collections/7' }, { body: { data: { items }, success: true } });
  expect((await getDelegateBooks(id))!.data.book.bookId).toBe(shown);
});

test('a page that shows another edition is updated when that edition reloads', async () => {
  await serve('1', false);
  await serve('3', true);
  await host.store.answer({ path: '/v1/same-books/1' }, { body: { data: { sameBooks: [{ bookId: '3', open: true }] }, success: true } });
  const shown = await openPage('1');
  await expect.poll(() => shown.page.bookData?.book.bookId).toBe('3');
  await expect.poll(() => shown.page.contentsAvailable).toBe(true);

  const { data } = record;
  // The count of 77 marks the reloaded record, which otherwise has the same id as the one already
  // shown.
  const body = { ...record, data: { ...data, book: { ...data.book, bookId: '3' }, commentCount: 77 } };
  await host.store.answer({ path: '/v1/books/3' }, { body });
  // Writes only to the entry of '3', while the page reads the entry of '1'. The new count reaches
  // the page only if the observer copies it across.
  await shown.reload();
  await expect.poll(() => shown.page.bookData?.commentCount).toBe(77);
  expect(queryClient.getQueryData(QueryKey.ContentsHomeDelegateBook('1'))).toMatchObject({ data: { commentCount: 77 } });
});

// Status 400 sets both error flags. The other two set only `isServiceError`: 500 because the
// request fails, 204 because the data is `null`.
test.each([
  [400, true],
  [500, false],
  // A response with status 204 contains no book.
  [204, false],
])('a response with status %i shows an error, and a refresh loads the book again', async (status, isBadRequestError) => {
  await host.store.answer({ path: `/v1/books/${BOOK}` }, { status });
  const shown = await openPage(BOOK);
  await expect.poll(() => shown.page.isServiceError).toBe(true);
  expect(shown.page.isBadRequestError).toBe(isBadRequestError);
  await host.store.reset();
  // Waits for the short pause in `onRefresh`, not for the load it starts, so the result has to be
  // polled.
  await shown.page.onRefresh();
  await expect.poll(() => shown.page.bookData?.book.bookId).toBe(BOOK);
  expect(shown.page.isServiceError).toBe(false);
});

test('shows an adults-only book to a verified adult, and closes its page without a login', async () => {
  host.answer('RNAccountManager', 'tryLogin', signIn(null));
  const refused = await openPage(ADULTS_ONLY);
  await expect.poll(route).toBe('Home');
  expect(refused.page.contentsAvailable).toBe(false);

  host.answer('RNAccountManager', 'tryLogin', signIn('reader'));
  // This new page is rendered by the same `BookPage` function and so writes to the same object,
  // which is why `refused.page` now describes the second visit.
  navigation.dispatch(StackActions.push('Book'));
  await expect.poll(() => refused.page.contentsAvailable).toBe(true);
  expect(route()).toBe('Book');
});

test('an unverified user is offered the verification or the way back', async () => {
  await host.user('unverified');
  const shown = await openPage(ADULTS_ONLY);
  await expect.element(page.getByText('성인 인증', { exact: true })).toBeVisible();
  expect(shown.page.contentsAvailable).toBe(false);
  await page.getByText('취소', { exact: true }).click();
  await expect.poll(route).toBe('Home');
});

test('the next user of the phone has to be verified too', async () => {
  const signInAs = async (name: string) => {
    await host.user(name);
    // The gate notices a new user by the change of `idx`. The length of the name is enough to tell
    // the two apart: 6 for 'reader', 10 for 'unverified'.
    queryClient.setQueryData(['Account'], { user: { id: name, idx: name.length } });
  };
  await signInAs('reader');
  const shown = await openPage(ADULTS_ONLY);
  await expect.poll(() => shown.page.contentsAvailable).toBe(true);
  await signInAs('unverified');
  await expect.element(page.getByText('성인 인증', { exact: true })).toBeVisible();
  expect(shown.page.contentsAvailable).toBe(false);
});

test('the verification modal closes when another screen opens, and is shown again on return', async () => {
  await host.user('unverified');
  await openPage(ADULTS_ONLY);
  const question = page.getByText('성인 인증', { exact: true });
  await expect.element(question).toBeVisible();
  // The page stays mounted below the new screen. Its blur closes the modal and forgets that the
  // question was asked, so the focus on return asks again.
  navigation.dispatch(StackActions.push('Home'));
  await expect.poll(() => ModalHandler.getType()).toBeUndefined();
  navigation.goBack();
  await expect.element(question).toBeVisible();
});

test('if the account fails to load, a modal offers only the way back', async () => {
  await host.user('reader');
  // Without the account it's unknown whether the signed-in user is an adult, so the page can't be
  // shown.
  await host.store.answer({ path: 'Me' }, { status: 500 });
  await openPage(ADULTS_ONLY);
  await expect.element(page.getByText('네트워크 연결 안내')).toBeVisible();
  // Going back must not dismiss the modal, or its button would be missing for the click that
  // follows.
  host.back();
  await page.getByText('확인', { exact: true }).click();
  await expect.poll(route).toBe('Home');
});

test('without a network a dialog leads back', async () => {
  host.online(false);
  await openPage(BOOK);
  await expect.element(page.getByText('네트워크 연결 안내')).toBeVisible();
  host.back();
  await expect.element(page.getByText('네트워크 연결 안내')).toBeVisible();
  await page.getByText('확인', { exact: true }).click();
  await expect.poll(route).toBe('Home');
});
