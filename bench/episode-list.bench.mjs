/*
 * Compares scrolling in the app's episode list and the toolkit's, first plainly and then with a
 * finger held on the check marks, and prints a table for each.
 */
import { measureScroll } from './scroll.mjs';

const LISTS = { "the toolkit's list": 'plain', "the app's list": 'app' };
const ROW = 103;

/** Holds a slightly trembling finger on the check marks while the list scrolls. */
async function holdChecks(page) {
  const y = 400;
  await page.mouse.move(27, y);
  await page.mouse.down();
  let isHeld = true;
  const held = (async () => {
    // Alternates between heights 400 and 401, so move events keep coming until the returned
    // function stops the loop and lifts the finger.
    for (let step = 0; isHeld; step += 1) await page.mouse.move(27, y + (step % 2));
  })();
  return async () => {
    isHeld = false;
    await held;
    await page.mouse.up();
  };
}

export default async function episodeList({ browser, serve }) {
  const address = await serve('bench/lists.html');
  const scrolls = {};
  const drags = {};
  for (const [name, list] of Object.entries(LISTS)) {
    const query = `${address}?page=episode-list&list=${list}`;
    scrolls[name] = await measureScroll(browser, query);
    // 200 rows of 103 points make 20,600 points.
    drags[name] = await measureScroll(browser, `${query}&selects`, { hold: holdChecks, points: 200 * ROW });
  }
  console.log('3,000 episodes, scrolled from end to end');
  console.table(scrolls);
  console.log('200 episodes selected by one drag');
  console.table(drags);
}
