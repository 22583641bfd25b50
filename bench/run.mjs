// Runs each *.bench.mjs in this folder, all in one Chromium. `npm run bench grid` runs only those with "grid" in their
// names. A bench exports a function of {browser, serve}: `serve` builds a page and returns its address.
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { chromium } from '@playwright/test';
import { build, preview } from 'vite';
import { findChromium } from '../scripts/chromium.mjs';

const here = import.meta.dirname;
const root = path.dirname(here);
const benches = readdirSync(here).filter(file => file.endsWith('.bench.mjs') && file.includes(process.argv[2] ?? ''));
const servers = [];

/** Builds each page alone: pages that are built together share files, and load more than they need. */
async function serve(page, plugins = []) {
  const output = { outDir: path.join(root, 'dist/bench', String(servers.length)), emptyOutDir: true };
  const shared = { configFile: path.join(root, 'vite.config.mts'), root, logLevel: 'error' };
  const pageAlone = {
    name: 'page-alone',
    config: ({ build: { rolldownOptions } }) => {
      rolldownOptions.input = path.join(root, page);
    },
  };
  await build({ ...shared, plugins: [pageAlone, ...plugins], build: output });
  const server = await preview({ ...shared, build: output, preview: { port: 0 } });
  servers.push(server);
  return server.resolvedUrls.local[0] + page;
}

const browser = await chromium.launch({ executablePath: await findChromium() });
try {
  for (const file of benches) {
    console.log(`\n${file.replace('.bench.mjs', '')}`);
    const { default: run } = await import(path.join(here, file));
    await run({ browser, serve });
  }
} finally {
  await browser.close();
  for (const server of servers) await server.close();
}
