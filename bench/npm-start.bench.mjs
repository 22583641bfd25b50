import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { rmSync } from 'node:fs';
import path from 'node:path';

const RUNS = 3;
const CACHE = 'bench';
const root = path.dirname(import.meta.dirname);

/** Runs `npm start` on a free port, with its own cache, and returns the seconds until the store home is on screen. */
async function start(browser) {
  const page = await browser.newPage({ viewport: { width: 1440, height: 900 } });
  const begin = performance.now();
  const env = { ...process.env, BROWSER: 'none', NO_COLOR: '1', VITE_CACHE: CACHE };
  // npm ends before the server that it started, so their whole process group is ended.
  const server = spawn('npm', ['start', '--', '--port', '0'], { cwd: root, env, detached: true, stdio: ['ignore', 'pipe', 'inherit'] });
  const closed = once(server, 'close');
  try {
    let output = '';
    for await (const text of server.stdout.iterator({ destroyOnReturn: false })) {
      output += text;
      if (/http:\S+/.test(output)) break;
    }
    await page.goto(/http:\S+/.exec(output)[0], { waitUntil: 'commit' });
    const phone = page.frameLocator('iframe[title="Phone"]');
    await phone.getByTestId('genreHomeHeader').waitFor({ timeout: 300_000 });
    await phone.locator('#launch').waitFor({ state: 'detached' });
    return (performance.now() - begin) / 1000;
  } finally {
    process.kill(-server.pid);
    server.stdout.resume();
    await closed;
    await page.close();
  }
}

export default async function ({ browser }) {
  console.log(`from "npm start" to the store home on screen, median of ${RUNS}`);
  for (const state of ['clean checkout', 'afterwards']) {
    const times = [];
    for (let run = 0; run < RUNS; run++) {
      if (state === 'clean checkout') rmSync(path.join(root, '.cache', CACHE), { recursive: true, force: true });
      times.push(await start(browser));
    }
    console.log(`  ${state.padEnd(15)} ${times.toSorted((a, b) => a - b)[1].toFixed(1)} s`);
  }
}
