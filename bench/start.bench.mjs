import { execFileSync } from 'node:child_process';
import { mkdtempSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

const RUNS = 7;
const kilobytes = bytes => `${Math.round(bytes / 1000)} kB`;
const median = values => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** One cold start on a phone of its own, until the first tab takes a touch. */
async function start(browser, url) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  const page = await context.newPage();
  await page.goto(url, { waitUntil: 'commit' });
  const tab = page.getByRole('tab').first();
  // A trial press waits until the tab is visible, still, and on top of everything.
  await tab.tap({ trial: true });
  const result = await page.evaluate(() => ({
    time: performance.now(),
    script: performance
      .getEntriesByType('resource')
      .filter(({ name }) => /\.js($|\?)/.test(name))
      .reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0),
  }));
  await context.close();
  return result;
}

async function measure(browser, url) {
  const runs = [];
  for (let run = 0; run < RUNS; run++) runs.push(await start(browser, url));
  return { time: median(runs.map(({ time }) => time)), script: runs[0].script };
}

function androidBundleSize() {
  const out = path.join(mkdtempSync(path.join(tmpdir(), 'bundle-')), 'android.js');
  const options = ['--platform', 'android', '--dev', 'false', '--minify', 'true', '--out', out];
  execFileSync('npx', ['metro', 'build', 'index.js', ...options], { stdio: 'ignore' });
  return statSync(out).size;
}

export default async function ({ browser, app, page }) {
  const empty = await measure(browser, page('empty-app'));
  const full = await measure(browser, app);
  console.log(`from page load to the first tab ready for touch, median of ${RUNS} cold starts`);
  console.log(`  app        ${Math.round(full.time)} ms, ${kilobytes(full.script)} of JavaScript`);
  console.log(`  empty app  ${Math.round(empty.time)} ms, ${kilobytes(empty.script)} of JavaScript`);
  console.log(`  ratio      ${(full.time / empty.time).toFixed(1)}`);
  console.log(`  Android bundle ${kilobytes(androidBundleSize())}`);
}
