/*
 * Compares three ways to draw the store home by scrolling through it and by switching between its
 * four pages. Both measurements open the same built page in a new tab, and the list parameter
 * selects the variant. The results are collected per variant and printed as two tables.
 */
import { measureScroll } from './scroll.mjs';

const RUNS = {
  "the store home's page, 30 shelves": 'home',
  "the store home's page, their books in one grid": 'grid',
  "the toolkit's lists, 30 shelves": 'plain',
};
const ROUNDS = 3;

/** Runs in the page: measures late frames while switching between pages. */
async function turnPages({ rounds, frameMs }) {
  const frame = () => new Promise(requestAnimationFrame);
  const seen = { late: 0, longest: 0 };
  let before = await frame();
  // With 3 rounds, turn runs from 1 to 12 and the keys are 2, 3, 4, 1 and so on. Page 1 is in
  // front at first, so each press really changes the page.
  for (let turn = 1; turn <= rounds * 4; turn += 1) {
    window.dispatchEvent(new KeyboardEvent('keydown', { key: String((turn % 4) + 1) }));
    const end = performance.now() + 600;
    while (performance.now() < end) {
      const now = await frame();
      const refreshes = Math.round((now - before) / frameMs);
      before = now;
      // A frame that took 3 refreshes adds 2 lost ones.
      if (refreshes > 1) seen.late += refreshes - 1;
      seen.longest = Math.max(seen.longest, refreshes * frameMs);
    }
  }
  return { 'frames lost per switch': Number((seen.late / (rounds * 4)).toFixed(1)), 'longest, ms': Math.round(seen.longest) };
}

async function measureTurns(browser, address) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(address);
  await page.getByRole('button').first().waitFor();
  await page.waitForLoadState('networkidle');
  const result = await page.evaluate(turnPages, { rounds: ROUNDS, frameMs: 1000 / 60 });
  await page.close();
  return result;
}

export default async function storeHome({ browser, serve }) {
  const address = await serve('bench/lists.html');
  const scrolls = {};
  const turns = {};
  for (const [name, list] of Object.entries(RUNS)) {
    scrolls[name] = await measureScroll(browser, `${address}?page=store-home&list=${list}`);
    turns[name] = await measureTurns(browser, `${address}?page=store-home&list=${list}`);
  }
  console.log('scrolled from end to end');
  console.table(scrolls);
  console.log('switching between four pages');
  console.table(turns);
}
