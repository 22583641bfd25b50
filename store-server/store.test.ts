/*
 * Runs the store server on a local port and checks its behaviour through HTTP requests. All tests
 * share one server, but each gets a new phone, signed in as `newcomer`, whose own base path
 * separates its state from that of the other tests. Control calls set up or inspect that state,
 * while requests to the API, the web pages and GraphQL show what a client would see.
 */
import { connect } from 'node:net';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { EXAMPLE_BOOKS } from './catalogue/example-books.ts';
import { openStore, type Phone } from './testing.ts';

let store: Awaited<ReturnType<typeof openStore>>;
let phone: Phone;

beforeAll(async () => void (store = await openStore()));
afterAll(() => store.close());
// The login comes first because carts, orders and the `me` query depend on an account. Tests that
// need another one log in again on the same phone.
beforeEach(async () => {
  phone = store.phone();
  await phone.control('login', { user: 'newcomer' });
});

/**
 * The operation is named because forced replies can match on that name.
 */
const ME = 'query Me { me { id adultVerification { status } } }';
const post = (json: unknown) => ({ method: 'POST', json });
/**
 * The response body is a list of events, each an array with the event's name first. A successful
 * order logs the purchase before it reports success, so `purchaseSuccess` is at index 1, whereas
 * `purchaseFailure` is at index 0.
 */
const order = (json: object) => phone.web('/inapp/checkout/pay', post(json));

test('responses of the store server name their environment and have keys in the requested case', async () => {
  const flags = await phone.api('/v2/feature-flag', post({ keys: ['app-search-typing-page', 'unknown'] }));
  expect(flags.headers.get('x-quvo-environment')).toBe('local');
  // `toMatchObject` compares array lengths, so this also proves that the unknown key is left out
  // of the list.
  expect(flags.body).toMatchObject({ success: true, data: [{ flag_key: 'app-search-typing-page' }] });
  expect((await phone.api('/v2/feature-flag/unknown')).status).toBe(404);

  const { data } = (await phone.api('/v1/books/20010001?camel_case=true')).body;
  expect(data.book).toMatchObject({
    bookId: '20010001',
    style: { layout: 'webtoon-webnovel' },
    serial: { serialId: '20010001', total: 120, unit: '화' },
  });
  // Without `camel_case=true` the same fields come in snake_case. Episode 20010037 names its
  // serial by the id of the first episode, 20010001.
  expect((await phone.api('/v1/books/20010037')).body.data.book).toMatchObject({
    book_id: '20010037',
    serial: { serial_id: '20010001' },
  });
  expect((await phone.api('/v1/books/1112006?camel_case=true')).body.data.book).toMatchObject({ set: { total: 12 } });
  // An unknown book gives 400, unlike an unknown flag above, which gives 404.
  expect((await phone.api('/v1/books/99999999')).status).toBe(400);
  expect((await phone.api('/v2/navigation/android?camel_case=true')).body.data.navigation.children.length).toBeGreaterThan(3);
});

test('the cart and its order count all books, and the cart refuses a series that exceeds its limit', async () => {
  const count = async () => (await phone.web('/api/cart/count')).body.count;
  // The series has four episodes, 20040001 to 20040004. Leaving out the first puts three into the
  // cart.
  const added = await phone.api(
    '/v2/cart',
    post({ bookIds: [], excludedBookIds: ['20040001'], seriesIds: ['20040001'], type: 'purchase' }),
  );
  expect(added.body.data).toEqual({ success_message: expect.any(String), count: 3 });
  expect([(await phone.api('/v2/cart/20040002')).status, (await phone.api('/v2/cart/20040001')).status]).toEqual([200, 404]);
  // A series beyond the limit is refused as a whole. The later count of 2 (three minus the one
  // deleted) shows that none of its books were added.
  const full = await phone.api('/v2/cart', post({ bookIds: [], seriesIds: ['20030001'], excludedBookIds: [] }));
  expect([full.status, full.body.error.code]).toEqual([400, 'ADD_CART_FAILED_LIMIT_EXCEED']);
  await phone.api('/v2/cart', { method: 'DELETE', json: { bookIds: ['20040002'] } });
  expect(await count()).toBe(2);
  // These are the ids 20010061 to 20010120. With the two books still in the cart, the order has
  // 62.
  const bookIds = Array.from({ length: 60 }, (_, index) => String(20010061 + index));
  await phone.api('/v2/cart', post({ bookIds, type: 'purchase' }));
  await phone.web('/order', post({ pay: 'card' }));
  // The page names one book and counts the others, hence 61 for an order of 62.
  expect((await phone.web('/order/finished_book')).body).toContain(' 외 61건');
});

test('an expired token is refused everywhere until it is renewed, and a renewal can be refused', async () => {
  // Asks GraphQL and the web API in turn, since both have to judge the token alike.
  const asked = async () => [(await phone.api('/graphql', post({ query: ME }))).status, (await phone.web('/api/cart/count')).status];
  await phone.control('expire', {});
  expect(await asked()).toEqual([401, 401]);
  expect((await phone.control('renew', {})).status).toBe(200);
  expect(await asked()).toEqual([200, 200]);
  // With `refuse` the renewal itself fails, so the token stays expired until the next login.
  await phone.control('expire', { refuse: true });
  expect((await phone.control('renew', {})).status).toBe(401);
  expect(await asked()).toEqual([401, 401]);
  await phone.control('login', { user: 'newcomer' });
  expect(await asked()).toEqual([200, 200]);
});

test('forced replies apply only to matching requests and as often as set, and every request is logged', async () => {
  // `path` may also be a GraphQL operation name: `takeForced` compares it with both the path and
  // the operation. `times: 1` uses the reply up, so the second query below gets a real answer.
  await phone.control('answer', {
    match: { service: 'graphql', path: 'Me' },
    reply: { status: 500, body: { message: 'down' }, times: 1 },
  });
  // A dropped request has no response at all, so `fetch` rejects. The log records it with status
  // 0.
  await phone.control('answer', { match: { path: '/v2/cart/1' }, reply: { drop: true } });
  await phone.control('answer', {
    match: { service: 'api', path: '/v2/feature-flag/app-search-typing-page' },
    reply: { delay: 60 },
  });
  const me = () => phone.api('/graphql', post({ query: ME }));
  expect([(await me()).status, (await me()).status]).toEqual([500, 200]);
  await expect(phone.api('/v2/cart/1')).rejects.toThrow();
  const start = performance.now();
  expect((await phone.api('/v2/feature-flag/app-search-typing-page')).status).toBe(200);
  // The limit is slightly below the delay of 60 ms, which leaves room for timer inaccuracy.
  expect(performance.now() - start).toBeGreaterThan(55);
  // A reset removes the forced replies but keeps the log, so the drop no longer applies and the
  // earlier requests are still listed below.
  await phone.control('reset', {});
  expect((await phone.api('/v2/cart/1')).status).toBe(404);
  const log = (await phone.control('requests')).body.map(({ service, path, status }) => [service, path, status]);
  // Control calls such as the login are absent from the log. Entries hold the real path, even
  // where the forced reply matched the operation name.
  expect(log).toEqual([
    ['graphql', '/graphql', 500],
    ['graphql', '/graphql', 200],
    ['api', '/v2/cart/1', 0],
    ['api', '/v2/feature-flag/app-search-typing-page', 200],
    ['api', '/v2/cart/1', 404],
  ]);
  // The phone sent only `query`, so the server took the operation name from the query text.
  expect((await phone.control('requests')).body[0]!.body).toMatchObject({ operationName: 'Me' });
});

test.each(['release', 'reset'] as const)('a held request waits for the %s, and later requests get their response at once', async name => {
  const hold = (await phone.control('hold', { match: { path: '/v2/cart/1' }, reply: { status: 503 } })).body;
  // Not awaited, because the response comes only after the release or reset further down.
  const held = phone.api('/v2/cart/1');
  // The request needs a moment to reach the server. Going on before it is held would make the
  // release or reset come too early.
  await expect.poll(async () => (await phone.control('held')).body, { timeout: 20_000 }).toBe(1);
  // A request enters the log when it is answered, so a held one isn't there yet.
  expect((await phone.control('requests')).body).toEqual([]);
  await (name === 'release' ? phone.control(name, { hold }) : phone.control(name, {}));
  // The held request took its forced reply on arrival and gets 503 either way. After a release the
  // reply remains in force for later requests; after a reset it is gone, and the empty cart gives
  // 404.
  expect([(await held).status, (await phone.api('/v2/cart/1')).status]).toEqual([503, name === 'release' ? 503 : 404]);
});

test('two phones share neither carts nor forced replies', async () => {
  const other = store.phone();
  await other.control('login', { user: 'newcomer' });
  // An empty `match` fits any request, because `takeForced` treats each absent field as equal.
  await other.control('answer', { match: {}, reply: { status: 503 } });
  await phone.api('/v2/cart', post({ bookIds: ['20050001'] }));
  expect((await phone.web('/api/cart/count')).body.count).toBe(1);
  expect((await other.web('/api/cart/count')).status).toBe(503);
  await other.control('reset', {});
  // Both phones use the same account, yet the book added on the first one is missing here: readers
  // belong to a phone's world, not to the account alone.
  expect((await other.web('/api/cart/count')).body.count).toBe(0);
});

test('an order fails without enough cash, and a rental starts when the book is first opened', async () => {
  const book = { book_ids: '20050001', book_open_on_purchase: 'true', kind: 'rental' };
  // The failure is the only event: nothing is logged as a purchase when the cash doesn't suffice.
  expect((await order({ ...book, method: 'cash' })).body).toEqual([['purchaseFailure', expect.any(String), { code: 'payment-failed' }]]);
  expect((await phone.control('charge', { won: 5000 })).body).toEqual({ cash: 5000 });
  const [[logged, receipt], [done, success]] = (await order({ ...book, method: 'cash' })).body;
  expect([logged, receipt.value, done]).toEqual(['logPurchase', 4200, 'purchaseSuccess']);
  expect(receipt.items[0]).toMatchObject({ itemCategory: '1601', itemParentCategory: '소설' });
  expect(success).toMatchObject({ needsOpenBook: true, isFreeBook: false, isWaitFree: false, requestBookId: '20050001' });
  // 5000 won charged minus 4200 for the rental.
  expect((await phone.web('/inapp/checkout/balance')).body.cash).toBe(800);
  const owned = async () => (await phone.control('library')).body.find(({ id }) => id === '20050001')!.ownership!;
  // Until the book is opened, the rental has an expiry date in the far future.
  expect(await owned()).toEqual({ type: 'rental', expirationDate: expect.stringMatching(/^2999/) });
  await phone.control('read', { id: '20050001', page: 1, pages: 10 });
  // Opening the book replaces that date with one less than 91 days from now; 86,400,000 is the
  // number of milliseconds in a day.
  expect(new Date((await owned()).expirationDate!).getTime() - Date.now()).toBeLessThan(91 * 86_400_000);
});

test('every recently read book was bought, rented or borrowed through the subscription', async () => {
  const kinds = new Set<string>();
  // Series and single books are different types in the result, so the fragment is applied to each.
  // It asks for the inner ownership type only where the ownership is valid.
  const document = `{ recentRead(categoryIncludes: [], pagination: { limit: 99, offset: 0 }) { items {
    ... on ReadRecordSeries { latestOwnership { ...Kind } } ... on ReadRecordSingleBook { latestOwnership { ...Kind } }
  } } } fragment Kind on LatestOwnership { type ... on ValidOwnership { ownership { type } } }`;
  for (const user of ['reader', 'newcomer', 'unverified']) {
    await phone.control('login', { user });
    // Gives each of the accounts at least one read record, whatever its data contained before.
    await phone.control('read', { id: '20020001', page: 2, pages: 60 });
    const { items } = (await phone.ask(document)).data.recentRead;
    // A valid ownership counts by its inner type, others by the outer one. `never owned` would
    // enter the set only for a record with neither, and the exact comparison below would then
    // fail.
    for (const { latestOwnership } of items) kinds.add(latestOwnership?.ownership?.type ?? latestOwnership?.type ?? 'never owned');
  }
  expect([...kinds].toSorted()).toEqual(['DAVAVEZIZI', 'PURCHASE', 'RENTAL', 'RENT_EXPIRED']);
});

test('each book of a series keeps the page on which it was closed', async () => {
  const pageOf = async (id: string) => (await phone.control('book', { id })).body!.page;
  await phone.control('read', { id: '20020002', page: 41, pages: 60 });
  await phone.control('read', { id: '20020003', page: 7, pages: 60 });
  // This read has no page, and it must not overwrite the saved page 41.
  await phone.send('https://control/read', post({ id: '20020002' }));
  // The last book was not read, so it starts at page 1.
  expect([await pageOf('20020002'), await pageOf('20020003'), await pageOf('20020004')]).toEqual([41, 7, 1]);
});

test('the most searched books are ranked by genre and category, with adults-only ones on request', async () => {
  const ranking = async (isVerified: boolean) =>
    (await phone.api(`/v2/search/frequently-searched-books?is_verified_adult=${isVerified}&platform=android`)).body.data;
  const genres = await ranking(true);
  expect(genres.map(({ genre }: { genre: string }) => genre)).toEqual(['webtoon', 'webnovel', 'comic', 'book']);
  const [webtoon] = genres;
  // The first item covers the whole genre; the categories follow it.
  const [all, romance] = webtoon.category_items;
  expect([all.title, all.book_items.length, romance.title]).toEqual(['전체', 10, '로맨스']);
  type Items = { book: { adults_only: boolean; categories: { name: string }[] } }[];
  expect((romance.book_items as Items).every(({ book }) => book.categories.some(({ name }) => name === '로맨스'))).toBe(true);
  // Searching the serialized list finds the flag at any depth, whichever genre or category holds
  // the book.
  const hasAdults = (list: typeof genres) => JSON.stringify(list).includes('"adults_only":true');
  expect([hasAdults(genres), hasAdults(await ranking(false))]).toEqual([true, false]);
});

test('search finds unfinished syllables and highlights the match in the title', async () => {
  const search = async (keyword: string, more: Record<string, string> = {}) => {
    // `more` is spread last, so a caller can replace a default such as `size`.
    const query = new URLSearchParams({ keyword, size: '3', highlight_pre: '<b>', highlight_post: '</b>', ...more });
    return (await phone.send(`https://search.quvo.com.localhost/search?${query}`)).body.books;
  };
  const marked = async (keyword: string) => (await search(keyword)).map((book: { highlight_title: string }) => book.highlight_title);
  // While typing Korean, a consonant may first attach to the syllable before it: 경 is 겨 plus the ㅇ
  // that will begin 울, so it has to find 겨울. A lone ㅇ likewise stands for the start of 의, and 드
  // for the start of 등. Spaces may be missing. The highlight covers whole syllables of the title,
  // even if only part of the last one was typed.
  const typed = {
    경: '<b>겨울</b> 대공의 등대지기',
    '겨울 대공ㅇ': '<b>겨울 대공의</b> 등대지기',
    '겨울 대공의 드': '<b>겨울 대공의 등</b>대지기',
    겨울대공의등대지: '<b>겨울 대공의 등대지</b>기',
  };
  for (const [keyword, title] of Object.entries(typed)) expect((await marked(keyword))[0]).toBe(title);
  // Takes an author and the publisher from the first hit, so the searches below use names that are
  // sure to exist.
  const [{ authors_info: authors, publisher }] = await search('겨울 대공의');
  const [{ name }] = authors;
  for (const book of await search(name)) expect(book.authors_info).toContainEqual(expect.objectContaining({ name }));
  // Three is the default `size` above, so the publisher has at least that many books.
  expect(await search(publisher)).toHaveLength(3);
  // A keyword without letters finds nothing rather than everything.
  expect([await search(' '), await search('&%#')]).toEqual([[], []]);

  // A single consonant matches many titles, and the large `size` keeps adults-only books from
  // being cut off by the default of three.
  const adults = async (more?: Record<string, string>) =>
    (await search('ㅅ', { size: '900', ...more })).filter((book: { is_adult_only: boolean }) => book.is_adult_only).length;
  // Without this, the zeros below could simply mean that the keyword finds no adults-only books.
  // Two different parameters exclude them.
  expect(await adults()).toBeGreaterThan(0);
  expect([await adults({ adult_exclude: 'y' }), await adults({ adult_option: 'exclude_adult' })]).toEqual([0, 0]);
});

test('waiting gives one free episode, then the next only after the interval', async () => {
  // Having bought the previous episode (`order_type`) doesn't rule out waiting for the next.
  const wait = (id: string) => order({ book_ids: id, order_type: 'purchase', kind: 'wait', method: 'cash' });
  expect((await wait('20010020')).body[1]).toMatchObject(['purchaseSuccess', { isWaitFree: true, isFreeBook: true }]);
  // The first free episode started the interval, so the next one is refused right away.
  expect((await wait('20010021')).body[0][0]).toBe('purchaseFailure');
  const { serial } = (await phone.api('/v1/books/20010001?camel_case=true')).body.data.book;
  expect(new Date(serial.waitForFree.nextAvailableDate).getTime()).toBeGreaterThan(Date.now());
});

test('one order buys all episodes of a serial except the excluded ones', async () => {
  // No episodes are listed, so `serial_id` stands for all four of the serial, less the excluded
  // one.
  const { body } = await order({
    serial_id: '20040001',
    excluded_episode_ids: '20040002',
    order_type: 'purchase',
    kind: 'purchase',
    method: 'card',
  });
  expect(body[0][1].items.map(({ itemId }: { itemId: string }) => itemId)).toEqual(['20040001', '20040003', '20040004']);
});

test('pages show the ordered episode, require age verification, escape input and redirect only within the store', async () => {
  const { body, headers } = await phone.web('/inapp/checkout', {
    method: 'POST',
    form: { episode_ids: '20080030', features: 'adult_verify' },
  });
  expect(headers.get('content-type')).toContain('text/html');
  // The form contains only an episode id, so the server has to look up the title and number, here
  // 30 for 20080030.
  expect(body).toContain('712호의 목격자 30화');
  // The same form is sent again, so the different page is due to the account alone.
  await phone.control('login', { user: 'unverified' });
  const refused = await phone.web('/inapp/checkout', {
    method: 'POST',
    form: { episode_ids: '20080030', features: 'adult_verify' },
  });
  expect(refused.body).toContain('should-verify-adult');
  // The return address is a script and must not reach the page, but the verification itself still
  // succeeds, as the status below shows.
  const verified = await phone.web('/account/verify-adult', { method: 'POST', form: { return_url: 'javascript:alert(1)' } });
  expect(verified.body).not.toContain('javascript:alert');
  expect((await phone.ask(ME)).data.me.adultVerification.status).toBe('VERIFIED');

  // `send` doesn't follow redirects, so the target can be read from the header.
  const target = async (query: string) => (await phone.web(`/auth/authorize?${query}`)).headers.get('location');
  expect(await target(`redirect_uri=${encodeURIComponent('https://quvo.com.localhost/cart?type=rental')}&`)).toMatch(
    /quvo\.com\.localhost\/cart\?type=rental$/,
  );
  // An address on a foreign host is replaced by the store's home page.
  expect(await target('redirect_uri=https%3A%2F%2Fevil.example%2F')).toMatch(/quvo\.com\.localhost\/$/);
  // The server decodes the query before it shows the search word, so the markup has to be escaped
  // on output.
  expect((await phone.web('/inapp/search?q=%3Cscript%3Ealert(1)%3C/script%3E')).body).not.toContain('<script>alert(1)');
});

test('a changed user id and e-mail address show in every response, but only on the same phone', async () => {
  await phone.web('/inapp/account/id/modify', post({ value: 'latesnow' }));
  await phone.web('/inapp/account/email/modify', post({ value: 'late@mail.example' }));
  const query = '{ me { id email modifyRecord { changeId } } }';
  const { me } = (await phone.api('/graphql', post({ query }))).body.data;
  expect(me).toEqual({ id: 'latesnow', email: 'late@mail.example', modifyRecord: { changeId: true } });
  // The login names the account, not the user id, so `newcomer` still works after the change and
  // the response has the new id.
  expect(await phone.control('login', { user: 'newcomer' })).toMatchObject({ body: { id: 'latesnow' } });
  expect(await store.phone().control('login', { user: 'newcomer' })).toMatchObject({ body: { id: 'firstsnow' } });
});

test('a coupon is given once, and the callback parameter then disappears from the address', async () => {
  // The return address is left unencoded, which works because it contains no `&`: its `?` and `=`
  // stay part of the value.
  const issue = async () =>
    (await phone.web('/coupon/issue?category=work-2001&return_url=https://quvo.com.localhost/?benefitcallback=return')).body;
  expect(await issue()).toContain('alert("쿠폰 지급이 완료되었습니다.")');
  expect(await issue()).toContain('alert("이미 발급 가능한 쿠폰을 모두 발급받으셨습니다.")');
  // The parameter is removed by redirecting to the bare home page.
  expect((await phone.web('/?benefitcallback=return')).headers.get('location')).toMatch(/localhost\/$/);
  // The comparison is exact, so two attempts leave a single coupon on the book.
  expect((await phone.api('/v1/books/20010001')).body.data.coupons).toEqual([{ coupon_category: 'work-2001' }]);
});

test('a cover picture has the proportions that its book states', async () => {
  const { originalCoverSize, cover } = (await phone.api('/v1/books/20050001?camel_case=true')).body.data.book;
  const { headers, body } = await phone.send(`${cover.xxlarge}?format=webp`);
  expect(headers.get('content-type')).toBe('image/svg+xml');
  // The first element is the whole match, which `Number` turns into NaN, so it is skipped.
  const [, width, height] = /viewBox="0 0 (\d+) (\d+)"/.exec(body)!.map(Number);
  // Two digits allow a difference of less than 0.005, enough for sizes rounded to whole pixels.
  expect(height! / width!).toBeCloseTo(originalCoverSize.height / originalCoverSize.width, 2);
  expect((await phone.send('https://img.quvo.com.localhost/cover/1/large')).status).toBe(404);
});

test('malformed requests get a response, and the server keeps running', async () => {
  // The cases are a string instead of an object, a query cut short, an array with null, a bare
  // null, values of the wrong type, a null id, a control name that exists on `Object.prototype`,
  // and a path with invalid percent-encoding, on which `decodeURIComponent` throws.
  const bad = [
    phone.api('/graphql', post('text')),
    phone.api('/graphql', post({ query: 'query {' })),
    phone.api('/v2/cart', post([1, null])),
    phone.api('/v2/feature-flag', post(null)),
    phone.web('/inapp/checkout/pay', post({ book_ids: 7, kind: {} })),
    phone.send('https://control/read', post({ id: null })),
    phone.send('https://control/constructor', post({})),
    phone.web('/event/%E0%A4%A'),
  ];
  // `Promise.all` also rejects if a connection breaks, so each request must really get a response.
  for (const { status } of await Promise.all(bad)) expect(status).toBeLessThan(500);
  // `fetch` can't stop in the middle of a body, so the next request is written to a raw socket.
  const { port } = new URL(store.origin);
  await new Promise<void>(resolve => {
    const socket = connect(Number(port), '127.0.0.1', () => {
      // The header announces 99 bytes but only four follow, and the connection is cut 20 ms later
      // while the server still waits for the rest.
      socket.write('POST /~store/x/api.quvo.com.localhost/v2/cart HTTP/1.1\r\nHost: x\r\nContent-Length: 99\r\n\r\nhalf');
      setTimeout(() => socket.destroy(), 20);
    });
    socket.on('close', () => resolve());
  });
  // A crash caused by the broken request would show here.
  expect((await phone.ask(ME)).data.me.id).toBe('firstsnow');
});

test('the checkout counts the episodes on offer, and an order leaves out only the excluded ones', async () => {
  type Row = { book: { bookId: string; open: boolean; trial: boolean; purchase?: object; rental?: object } };
  const series = EXAMPLE_BOOKS.mixedEpisodes;
  const total = async (orderType: string) => {
    const path = `/v1/checkout/serials/${series}/episodes`;
    return (await phone.api(path, post({ exclude_owned_episodes: true, order_type: orderType }))).body.data;
  };
  const { sellingBooks } = (await phone.api(`/v1/products?book_id=${series}&order=sequential&limit=500&camel_case=true`)).body.data;
  // Episodes that aren't open yet and trial episodes can't be ordered, so the checkout must not
  // count them.
  const offered = (sellingBooks as Row[]).filter(({ book }) => book.open && !book.trial);
  const before = await total('purchase');
  expect(before.episodes).toHaveLength(offered.length);
  expect(before.total_sale_price).toBeGreaterThan(0);

  // Any two episodes on offer would do for `first` and `second`; these are the last two.
  const [first, second] = offered.slice(-2).map(({ book }) => book.bookId);
  await order({ serial_id: series, episode_ids: first, order_type: 'rental', kind: 'rental', method: 'card' });
  // A rented episode can still be bought.
  expect((await total('purchase')).episodes).toHaveLength(offered.length);
  // This buys the remaining episodes, including the rented one. Owned episodes are left out of the
  // next total, so only the excluded one remains.
  await order({ serial_id: series, excluded_episode_ids: second, order_type: 'purchase', kind: 'purchase', method: 'card' });
  expect((await total('purchase')).episodes).toEqual([{ book_id: second }]);
});

test('a series is discounted only if no episode is left out, and every page shows the same price', async () => {
  const series = EXAMPLE_BOOKS.webtoon;
  const ask = async (orderType: string, excludeOwned = true) => {
    const path = `/v1/checkout/serials/${series}/episodes?camel_case=true`;
    return (await phone.api(path, post({ exclude_owned_episodes: excludeOwned, order_type: orderType }))).body.data;
  };
  /** Reads the struck-through price and the price to pay from the checkout page. */
  const prices = async (orderType: string, form: Record<string, string>) => {
    // `form` comes last, so a test can override a default, as `exclude_owned_episodes` further
    // down.
    const all = { exclude_owned_episodes: 'true', order_type: orderType, serial_id: series, ...form };
    const { body } = await phone.web('/inapp/checkout', { method: 'POST', form: all });
    // The struck-through price is optional in the pattern, since a page without a reduction shows
    // only the price to pay.
    const [, full, sale] = /(?:<del>([\d,]+)원<\/del> )?<strong>([\d,]+)원<\/strong>/.exec(body)!;
    // A missing full price falls back to the price to pay. Thousands separators are removed first,
    // because `Number('8,960')` is NaN.
    return [full, sale].map(text => Number((text ?? sale!).replaceAll(',', '')));
  };
  for (const orderType of ['rental', 'purchase']) {
    const { isEntireEpisode, totalFullPrice, totalPrice, totalSalePrice } = await ask(orderType);
    // `totalSalePrice` adds up the episodes' own prices; `totalPrice` is lower by the discount for
    // the whole series.
    expect([isEntireEpisode, totalPrice < totalSalePrice]).toEqual([true, true]);
    expect(await prices(orderType, {})).toEqual([totalFullPrice, totalPrice]);
    // The first episode is free, so excluding it only ends the discount for the whole series.
    expect(await prices(orderType, { excluded_episode_ids: series })).toEqual([totalFullPrice, totalSalePrice]);
  }

  // Owning one of the 120 episodes leaves 119 to order, which no longer counts as the entire
  // series. If owned episodes are included, it is entire again and the discount returns.
  await order({ book_ids: '20010010', kind: 'purchase', method: 'card' });
  expect(await ask('rental')).toMatchObject({ episodes: { length: 119 }, isEntireEpisode: false });
  expect(await ask('rental', false)).toMatchObject({ episodes: { length: 120 }, isEntireEpisode: true });
  const { totalFullPrice, totalPrice } = await ask('rental', false);
  expect(await prices('rental', { exclude_owned_episodes: 'false' })).toEqual([totalFullPrice, totalPrice]);
  await order({ exclude_owned_episodes: 'false', kind: 'rental', method: 'card', order_type: 'rental', serial_id: series });
  // Renting the whole series covers the bought episode too, but must not turn its purchase into a
  // rental.
  expect((await phone.control('library')).body.find(({ id }) => id === '20010010')!.ownership).toMatchObject({ type: 'purchase' });

  // The cart gives no discount for a whole series, since it sells volumes one by one.
  await phone.api('/v2/cart', post({ seriesIds: [EXAMPLE_BOOKS.romanceSeries], type: 'purchase' }));
  expect((await phone.web('/cart')).body).toContain('8,960원</strong>');
});
