import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { chromium, type Page } from '@playwright/test';
import { afterAll, expect, test } from 'vitest';
import { chromiumPath } from '../../scripts/chromium.mjs';
import { localAddress } from '../network';
import type { Os } from '../phone/device';
import { type Build, buildForPhone } from './build.mjs';
import { draw, type Locate } from './drawing';
import { picturesOf } from './phone';
import { store } from './store';
import { type Device, tour, WINDOWS } from './tour';

/** Draws the screens that `npm run screens` asks for. */

const FOLDER = path.resolve('.cache/screens');

const asked = process.env.SCREENS?.split(' ').filter(Boolean) ?? [];
const pick = <Name extends string>(names: readonly Name[], usual: readonly Name[]): readonly Name[] => {
  const picked = names.filter(name => asked.includes(name));
  return picked.length > 0 ? picked : usual;
};
const windowNames = Object.keys(WINDOWS) as Device['window'][];
const systems = pick<Os>(['android', 'ios'], ['android', 'ios']);
const windows = pick(windowNames, ['phone', 'tablet']);
const [theme] = pick(['light', 'dark'], ['light']);
const wanted = asked.filter(word => ![...windowNames, 'android', 'ios', 'light', 'dark'].includes(word));

afterAll(() => store.close());

/** Pictures of the bundle become part of the page, since a browser doesn't tint files. */
function locateIn(build: Build, os: Os): Locate {
  const files = picturesOf(os, build);
  return uri => {
    const file = files.get(uri);
    if (!file) return /^https?:/.test(uri) ? store.origin + localAddress(uri) : undefined;
    return `data:image/${path.extname(file).slice(1)};base64,${readFileSync(file, 'base64')}`;
  };
}

async function shoot(page: Page, file: string, html: string): Promise<void> {
  const source = file.replace('.png', '.html');
  writeFileSync(source, html);
  await page.goto(`file://${source}`);
  await page.screenshot({ path: file });
  rmSync(source);
}

test.runIf(process.env.SCREENS !== undefined)('draws the screens', { timeout: 3_600_000 }, async () => {
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  let count = 0;
  for (const os of systems) {
    const build = await buildForPhone(os);
    const locate = locateIn(build, os);
    for (const window of windows) {
      const folder = path.join(FOLDER, [os, window, theme === 'dark' && theme].filter(Boolean).join('-'));
      rmSync(folder, { recursive: true, force: true });
      mkdirSync(folder, { recursive: true });
      // The next screens open while the browser draws the last ones.
      const pages = await Promise.all(
        Array.from({ length: 4 }, () => browser.newPage({ viewport: WINDOWS[window], deviceScaleFactor: 2 })),
      );
      const work = pages.map(() => Promise.resolve());
      for await (const { name, look, faults } of tour({ os, window, theme }, build, wanted)) {
        const at = count % pages.length;
        await work[at];
        work[at] = shoot(pages[at]!, path.join(folder, `${name}.png`), draw(look, locate));
        count += 1;
        for (const fault of faults) console.log(`${os} ${window}, ${name}: ${fault}`);
      }
      await Promise.all(work);
      await Promise.all(pages.map(page => page.close()));
    }
  }
  await browser.close();
  console.log(`${count} pictures are in ${FOLDER}`);
  expect(count).toBeGreaterThan(0);
});
