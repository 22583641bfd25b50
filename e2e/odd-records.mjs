// Changes the store's responses one field at a time, and reports the screens that break. For a built app that
// `npx vite preview --port 5190` serves, `node e2e/odd-records.mjs search null,other` tries two kinds of change on the
// screens with "search" in their names. Some reports are no fault: a response without its list leaves an empty screen.
import { chromium } from '@playwright/test';
import { chromiumPath } from '../scripts/chromium.mjs';

const [, , wanted = '', kinds = 'null,missing,other,empty'] = process.argv;
const address = `http://localhost:${process.env.JOURNEY_PORT ?? 5190}`;
const PAGES = 4;

const link = (...parts) => `window.host.link(${JSON.stringify(`quvo://${parts.map(encodeURIComponent).join('/')}`)});`;
const press = (...names) => names.map(name => `await press(${JSON.stringify(name)});`).join(' ');
const home = (...names) => ['ZeDare', link('GenreHome', ...names)];
const from = (tab, ...steps) => [tab, steps.join(' await settle(); ')];
const book = (id, ...steps) => from('ZeDare', link('ContentsHome', id), ...steps);
const page = (...steps) => from('ZeDare', ...steps);
const list = (...steps) => from('GenreHome', ...steps);

/** For each screen, the app's first tab and the steps from there. */
const SCREENS = {
  'home navigation': [...home('웹툰', '웹툰', '추천'), /navigation/],
  'home webtoon': home('웹툰', '웹툰', '추천'),
  'home daily': home('웹툰', '웹툰', '요일별'),
  'home ranking': home('웹툰', '웹툰', '랭킹'),
  'home original': home('웹툰', '웹툰', '오리지널'),
  'home romance': home('웹툰', '웹툰', '로맨스'),
  'library followed': from('Library', link('Library', 'InterestContents')),
  'library recent': from('Library'),
  'search landing': from('ContentsSearch'),
  'search typing': from('ContentsSearch', `await type('겨울');`),
  notifications: from('NotificationCenter'),
  my: from('ZeDare'),
  'settings main': page(link('Settings')),
  'settings account': [...page(`window.host.answer('RNScreenManager', 'tryConfirmPassword', true); ${link('AccountSettings')}`), /^Me$/],
  'settings notifications': page(link('NotificationSettings')),
  'settings events': page(link('EventNotificationSettings')),
  'book webtoon': book('20010001'),
  'book ebook': book('20050001'),
  'book set': book('1112006'),
  'book volume': book('20060003'),
  'episodes all': [...book('20010001', press('첫화부터')), /products/],
  'episodes selectable': [...book('20010001', press('선택구매')), /products/],
  'list books': [...list(press('밤잠 훔쳐 가는 웹툰, 범인은 이들입니다')), /book-list/],
  'list ranking': list(press('이번 주 많이 본 웹툰')),
  'list group': [...list(press('오늘은 무슨 요일 웹툰?')), /slots/],
  'list one-pick': list(press('에디터가 하나만 고른다면')),
  'list view': list(press('놓치면 아까운 이번 주 혜택')),
  'list keyword': page(link('GenreHomeVerticalBookList', 'Keyword', '성장물', '성장물')),
  'list exclusive': page(link('QuvoOnly', 'all')),
  'list categories': list(press('카테고리')),
  'list category': list(press('카테고리'), press('로판'), press('로판 전체')),
  'comments book': page(link('SerialBookComments', '20010001')),
  'comments episode': page(link('SerialEpisodeComments', '20010001')),
};

/** Records and changes the store's responses. Runs in the page before the app. */
function prepare() {
  const trial = JSON.parse(sessionStorage.getItem('trial') ?? '{}');
  if (trial.storage) {
    localStorage.clear();
    Object.assign(localStorage, trial.storage);
  }
  window.answers = {};
  window.waiting = 0;
  window.changed = false;
  window.lastChange = performance.now();
  const { open, send } = XMLHttpRequest.prototype;
  const names = new WeakMap();
  XMLHttpRequest.prototype.open = function (method, url, ...rest) {
    const { pathname } = new URL(url, location.href);
    names.set(this, `${method.toUpperCase()} ${pathname.replace(/^\/~store\/[^/]+/, '')}`);
    return open.call(this, method, url, ...rest);
  };
  XMLHttpRequest.prototype.send = function (body) {
    const operation = /(?:query|mutation) (\w+)/.exec(typeof body === 'string' ? body : '')?.[1];
    if (operation) names.set(this, operation);
    window.waiting += 1;
    this.addEventListener('loadend', () => (window.waiting -= 1));
    return send.call(this, body);
  };
  const ownText = Object.getOwnPropertyDescriptor(XMLHttpRequest.prototype, 'responseText').get;
  const done = new WeakMap();
  Object.defineProperty(XMLHttpRequest.prototype, 'responseText', {
    get() {
      const text = ownText.call(this);
      const name = names.get(this);
      if (this.readyState !== 4 || !/^\s*[[{]/.test(text)) return text;
      if (done.has(this)) return done.get(this);
      window.answers[name] ??= text;
      const own = (trial.changes ?? []).filter(change => change.name === name);
      const answer = own.length ? JSON.parse(text) : null;
      for (const { path, value, isMissing } of own) {
        const last = path.at(-1);
        const place = path.slice(0, -1).reduce((part, step) => part?.[step], answer);
        if (typeof place !== 'object' || place === null || !(last in place)) continue;
        if (isMissing) delete place[last];
        else place[last] = value;
        window.changed = true;
      }
      const result = answer ? JSON.stringify(answer) : text;
      done.set(this, result);
      return result;
    },
  });
  new MutationObserver(() => (window.lastChange = performance.now())).observe(document, {
    characterData: true,
    childList: true,
    subtree: true,
  });
}

/** Runs the steps in the page. */
async function perform(steps, length = 0) {
  const pause = ms => new Promise(resolve => setTimeout(resolve, ms));
  const until = async (isSo, most = 6000) => {
    const end = performance.now() + most;
    while (!isSo() && performance.now() < end) await pause(20);
    return isSo();
  };
  const settle = () => {
    window.lastChange = performance.now();
    return until(() => window.waiting === 0 && performance.now() - window.lastChange > 250);
  };
  const press = async name => {
    const find = () =>
      [...document.querySelectorAll('#root *')].findLast(
        place => [place.textContent, place.ariaLabel].includes(name) && place.checkVisibility(),
      );
    await until(find, 3000);
    find()?.click();
    await settle();
  };
  await until(() => window.host?.calls?.('RNScreenManager').some(({ method }) => method === 'hideLaunchScreen'), 15000);
  const type = async text => {
    const field = document.querySelector('input');
    field.focus();
    await until(() => document.activeElement === field);
    document.execCommand('insertText', false, text);
    await pause(600);
  };
  const run = new (async () => {}).constructor('press', 'settle', 'type', steps);
  await settle();
  await run(press, settle, type);
  await settle();
  await until(() => document.body.innerText.length > 0.8 * length);
  const texts = document.body.innerText.split('\n').map(text => text.trim());
  const labels = [...document.querySelectorAll('[aria-label]')].map(place => place.ariaLabel);
  return {
    answers: window.answers,
    changed: window.changed,
    isQuiet: window.waiting === 0,
    length: document.body.innerText.length,
    reports: window.host
      .vendors('sentry')
      .filter(({ method }) => method === 'send')
      .map(({ args }) => `${args[0]?.exception?.message}: ${args[0]?.extra?.error?.message}`),
    texts: [...texts, ...labels].filter(Boolean),
  };
}

/** Yields the fields of a response, but of each kind of record only the first. */
function* fieldsOf(value, path = [], kinds = new Set()) {
  if (typeof value !== 'object' || value === null) return;
  const seen = new Set();
  for (const [key, child] of Object.entries(value)) {
    const step = Array.isArray(value) ? Number(key) : key;
    const kind = Array.isArray(value) ? String(child?.layout ?? child?.type ?? child?.__typename ?? '') : key;
    if (seen.has(kind)) continue;
    seen.add(kind);
    const childPath = [...path, step];
    yield [childPath, child];
    // All books have the same fields, so one is enough.
    const name = ['book', 'bookShell'].includes(key) ? key : null;
    if (name && kinds.has(name)) continue;
    if (name) kinds.add(name);
    yield* fieldsOf(child, childPath, kinds);
  }
}

function valuesFor(value) {
  const empty = Array.isArray(value) ? [] : { string: '', object: {}, number: 0 }[typeof value];
  return [
    ['null', null],
    ['missing', undefined],
    ['other', typeof value === 'object' ? 'odd' : { odd: 1 }],
    ...(empty === undefined || value === null ? [] : [['empty', empty]]),
  ].filter(([kind, changed]) => changed !== value && kinds.includes(kind));
}

const AT_ONCE = 8;
const BAD = /\bnull\b|undefined|NaN|1970|\[object|오류가 발생|Invalid/;

async function trySteps(page, steps, length = 0) {
  await page.reload({ waitUntil: 'commit' });
  return page.evaluate(`(${perform})(${JSON.stringify(steps)}, ${length})`);
}

async function tryScreen(browser, name, [tab, steps, only]) {
  const context = await browser.newContext({ viewport: { width: 390, height: 6000 }, hasTouch: true });
  const open = async () => {
    const page = await context.newPage();
    await page.addInitScript(prepare);
    return page;
  };
  const first = await open();
  await first.goto(`${address}/?app=bare&tab=${tab}&user=reader`);
  const start = await first.evaluate(`(${perform})('')`);
  const isOwn = answer => (only ? only.test(answer) : !steps || !(answer in start.answers));
  const storage = await first.evaluate(() => ({ ...localStorage }));
  const setUp = (page, changes = []) =>
    page.evaluate(trial => sessionStorage.setItem('trial', JSON.stringify(trial)), { storage, changes });
  await setUp(first);
  const before = await trySteps(first, steps);
  const changes = Object.entries(before.answers)
    .filter(([answer]) => isOwn(answer))
    .flatMap(([name, text]) =>
      [...fieldsOf(JSON.parse(text))].flatMap(([path, value]) =>
        valuesFor(value).map(([kind, changed]) => ({ name, path, kind, value: changed, isMissing: kind === 'missing' })),
      ),
    );
  console.log(`\n== ${name}: ${before.texts.length} texts, ${changes.length} changes in ${Object.keys(before.answers).length} answers`);
  const findFault = async page => {
    const result = await trySteps(page, steps, before.length).catch(() => null);
    if (!result) return 'the page does not respond';
    if (!result.changed) return '';
    // A change may remove some rows, so losing a few texts is no fault.
    const lost = Math.round((1 - result.texts.length / before.texts.length) * 100);
    const odd = result.texts.filter(text => BAD.test(text) && !before.texts.includes(text));
    return [
      lost > 25 && `${lost}% of the texts missing`,
      !result.isQuiet && 'keeps sending requests',
      odd.length > 0 && `shows ${[...new Set(odd)].join(' | ').slice(0, 100)}`,
      // Reports about incomplete responses are expected.
      ...new Set(result.reports.filter(report => !/^\[(API|GraphQL)\]/.test(report))),
    ]
      .filter(Boolean)
      .join(', ');
  };
  // Most changes break nothing, so many are tried at once, and groups that fail are halved.
  const find = async (page, some) => {
    await setUp(page, some);
    // A busy machine may render slowly, so a fault must occur twice.
    const fault = (await findFault(page)) && (await findFault(page));
    if (!fault) return;
    const [first, ...others] = some;
    if (!others.length) return console.log(`${fault} ← ${first.name} ${first.path.join('.')} ${first.kind}`);
    const half = Math.ceil(some.length / 2);
    await find(page, some.slice(0, half));
    await find(page, some.slice(half));
  };
  // Changes to one record would hide each other, so they go to different groups.
  const groupCount = Math.ceil(changes.length / AT_ONCE);
  const groups = Array.from({ length: groupCount }, (_, group) => changes.filter((_, index) => index % groupCount === group));
  const work = async page => {
    await page.goto(`${address}/?app=bare`, { waitUntil: 'commit' });
    for (let group = groups.shift(); group; group = groups.shift()) await find(page, group);
  };
  const others = await Promise.all(Array.from({ length: PAGES - 1 }, open));
  await Promise.all([first, ...others].map(work));
  await context.close();
}

const browser = await chromium.launch({ executablePath: chromiumPath() });
for (const [name, screen] of Object.entries(SCREENS)) if (name.includes(wanted)) await tryScreen(browser, name, screen);
await browser.close();
