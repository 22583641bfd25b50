import { execFileSync } from 'node:child_process';
import { mkdtempSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

const RUNS = 15;
const kilobytes = bytes => `${Math.round(bytes / 1000)} kB`;
const median = values => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** Runs in the page: checks in every frame whether the first tab can be touched. */
function watchFirstTab() {
  const look = () => {
    // The tab counts as ready only if a hit test at its centre lands on it or inside it, so a tab
    // still covered by something else keeps the loop going.
    const tab = document.querySelector('[role="tab"]');
    const { x = 0, y = 0, width = 0, height = 0 } = tab?.getBoundingClientRect() ?? {};
    if (tab && tab.contains(document.elementFromPoint(x + width / 2, y + height / 2))) window.readyAt = performance.now();
    else requestAnimationFrame(look);
  };
  look();
}

/** Measures one cold start on a new phone. */
async function start(browser, url) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  const page = await context.newPage();
  await page.addInitScript(watchFirstTab);
  await page.goto(url, { waitUntil: 'commit' });
  await page.waitForFunction(() => window.readyAt);
  // Sums the unpacked size of scripts that finished loading before the tab was ready; chunks that
  // arrive later are left out.
  const result = await page.evaluate(() => ({
    time: window.readyAt,
    script: performance
      .getEntriesByType('resource')
      .filter(({ name, responseEnd }) => /\.js($|\?)/.test(name) && responseEnd < window.readyAt)
      .reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0),
  }));
  await context.close();
  return result;
}

function androidBundleSize() {
  const out = path.join(mkdtempSync(path.join(tmpdir(), 'bundle-')), 'android.js');
  const options = ['--platform', 'android', '--dev', 'false', '--minify', 'true', '--out', out];
  execFileSync('npx', ['metro', 'build', 'index.js', ...options], { stdio: 'ignore' });
  return statSync(out).size;
}

/** Replaces the app on the stand-in phone by the bare one. */
const bareApp = {
  name: 'bare-app',
  enforce: 'pre',
  // Matches '../index.js' or '../../index.js'; null leaves other imports to the normal resolution.
  resolveId: source => (/^(\.\.\/)+index\.js$/.test(source) ? path.join(import.meta.dirname, 'bare-app.tsx') : null),
};

export default async function ({ browser, serve }) {
  const apps = { app: await serve('host/index.html'), 'bare app': await serve('host/index.html', [bareApp]) };
  const runs = { app: [], 'bare app': [] };
  // The apps take turns, so that other load on the machine affects both.
  for (let run = 0; run < RUNS; run++) {
    for (const [name, url] of Object.entries(apps)) runs[name].push(await start(browser, `${url}?app=bare`));
  }
  const time = name => median(runs[name].map(result => result.time));
  console.log(`from page load to the first tab ready for touch, median of ${RUNS} cold starts`);
  for (const name of Object.keys(apps)) {
    console.log(`  ${name.padEnd(9)} ${Math.round(time(name))} ms, ${kilobytes(runs[name][0].script)} of JavaScript`);
  }
  console.log(`  ratio     ${(time('app') / time('bare app')).toFixed(2)}`);
  console.log(`  Android bundle ${kilobytes(androidBundleSize())}`);
}
