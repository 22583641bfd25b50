/**
 * Times how long a book page takes to appear after a press on a card in the store home. Each round
 * opens a new browser context and presses the card twice, cold and then warm, and the medians are
 * printed. A last round with added latency lists the requests that follow the press. `openBook` is
 * sent to the page as source, so it can use only its own variables and the browser's globals, not
 * the constants here.
 */
const RUNS = 7;
/** Delays each response, as over a network, which reveals requests that wait for others. */
const LATENCY_MS = 150;
/**
 * Takes the middle value, which for 7 runs is index 3 after sorting; an even number would give the
 * upper of the two in the middle.
 */
const median = values => Math.round(values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]);

/** Runs in the page: presses the first card of a list and measures when the book page is visible. */
async function openBook() {
  // An element counts as in front if a hit test at its centre finds it or something inside it. The
  // height is capped because `elementFromPoint` returns null below the window.
  const isInFront = element => {
    const { x, y, width, height } = element.getBoundingClientRect();
    return element.contains(document.elementFromPoint(x + width / 2, Math.min(y + height / 2, innerHeight - 1)));
  };
  // Checks once a frame, so times are no finer than a frame. It reads `start`, which is declared
  // further down and must be set before the first call.
  const seen = async test => {
    while (!test()) await new Promise(requestAnimationFrame);
    return performance.now() - start;
  };
  // Recognises a card by a count in brackets at the end of its text, such as "(1,234)", and skips
  // those that begin left of the window.
  const card = [...document.querySelectorAll('[role="button"]')].find(
    button => /\(\d[\d,]*\)$/.test(button.textContent) && button.getBoundingClientRect().x >= 0,
  );
  card.scrollIntoView({ block: 'center' });
  await new Promise(resolve => setTimeout(resolve, 300));
  // Forgets the requests of the home page and of an earlier press, which would otherwise be listed
  // below.
  performance.clearResourceTimings();
  const start = performance.now();
  card.click();
  const header = await seen(() => {
    const button = document.querySelector('[data-testid="bookPageList"] [aria-label="표지 크게 보기"]');
    return button && isInFront(button);
  });
  const loaded = await seen(() => document.querySelector('[data-testid="bookPageList"] [data-testid="product"]'));
  await new Promise(resolve => setTimeout(resolve, 2000));
  const requests = performance.getEntriesByType('resource').flatMap(({ name, startTime, duration }) => {
    // Keeps what follows the segment after `/~store/`, except paths that start with `img` or
    // `control`. Other addresses don't match and drop out through the empty array.
    const [, path] = /\/~store\/[^/]+\/(?!img|control)(.*)/.exec(name) ?? [];
    return path ? [{ request: decodeURIComponent(path).slice(0, 90), start: Math.round(startTime - start), ms: Math.round(duration) }] : [];
  });
  return { header, loaded, requests };
}

/** Opens the store home on a new phone. */
async function openHome(browser, url) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  const page = await context.newPage();
  await page.goto(`${url}?app=bare&user=reader`);
  await page
    .getByText(/\(\d[\d,]*\)$/)
    .first()
    .waitFor();
  await page.waitForTimeout(2000);
  return page;
}

export default async function bookPage({ browser, serve }) {
  const url = await serve('host/index.html');
  const results = { cold: [], warm: [] };
  for (let run = 0; run < RUNS; run++) {
    const page = await openHome(browser, url);
    // The order of the keys matters: the warm press comes second in the same page and can reuse
    // what the cold one loaded.
    for (const name of Object.keys(results)) {
      results[name].push(await page.evaluate(openBook));
      await page.evaluate(() => window.host.back());
      // If the old book page were still there, the next `openBook` would find its header at once
      // and report far too short a time.
      await page.getByTestId('bookPageList').waitFor({ state: 'detached' });
      await page.waitForTimeout(500);
    }
    await page.context().close();
  }
  console.log(`from the press on a card in the store home, median of ${RUNS}, in ms`);
  const times = runs => ({ header: median(runs.map(run => run.header)), loaded: median(runs.map(run => run.loaded)) });
  console.table(Object.fromEntries(Object.entries(results).map(([name, runs]) => [name, times(runs)])));

  const page = await openHome(browser, url);
  const network = await page.context().newCDPSession(page);
  await network.send('Network.enable');
  // Set after the home page has loaded, so the delay falls on the requests of the press. A
  // throughput of -1 means no limit.
  await network.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: LATENCY_MS,
    downloadThroughput: -1,
    uploadThroughput: -1,
  });
  const { header, requests } = await page.evaluate(openBook);
  console.log(`requests with ${LATENCY_MS} ms of added latency; the header appears after ${Math.round(header)} ms`);
  console.table(requests);
  await page.context().close();
}
