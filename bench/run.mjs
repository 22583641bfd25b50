// Builds the browser build once, with this folder's pages beside the app, and runs each *.bench.mjs in one Chromium.
// A bench exports a function of {browser, app, page}: the app's address, and that of a page here by its name.
// `npm run bench grid` runs those alone whose names hold "grid".
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { chromium } from 'playwright-core';
import { build, preview } from 'vite';
import { findChromium } from '../scripts/chromium.mjs';

const here = import.meta.dirname;
const root = path.dirname(here);
const files = readdirSync(here);
const pages = files.filter(file => file.endsWith('.html')).map(file => path.join(here, file));
const benches = files.filter(file => file.endsWith('.bench.mjs') && file.includes(process.argv[2] ?? ''));

const output = { outDir: path.join(root, 'dist/bench'), emptyOutDir: true };
const shared = { configFile: path.join(root, 'vite.config.mts'), root, logLevel: 'error' };
const input = [path.join(root, 'host/index.html'), ...pages];
await build({ ...shared, build: { ...output, rolldownOptions: { input } } });

const server = await preview({ ...shared, build: output, preview: { port: 0 } });
const address = server.resolvedUrls.local[0];
const browser = await chromium.launch({ executablePath: await findChromium() });
try {
  for (const file of benches) {
    console.log(`\n${file.replace('.bench.mjs', '')}`);
    const { default: run } = await import(path.join(here, file));
    await run({ browser, app: `${address}host/index.html?app=bare`, page: name => `${address}bench/${name}.html` });
  }
} finally {
  await browser.close();
  await server.close();
}
