import { execFileSync, spawnSync } from 'node:child_process';

// The headless shell comes first, since it starts twice as fast.
const NAMES = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const pathOf = name =>
  spawnSync('sh', ['-c', `command -v ${name}`])
    .stdout.toString()
    .trim();

/** Returns the browser for tests: $CHROMIUM, or else the first one on the PATH. */
export const chromiumPath = () => process.env.CHROMIUM || NAMES.map(pathOf).find(Boolean);

/** Installs Chromium if there is none. */
export async function findChromium() {
  const found = chromiumPath();
  if (found) return found;
  console.log('No Chromium found: installing one for the tests.');
  if (process.getuid?.() === 0 && pathOf('apt-get')) {
    execFileSync('sh', ['-c', 'apt-get update -qq && apt-get install -y -qq chromium-headless-shell'], { stdio: 'inherit' });
    return chromiumPath();
  }
  execFileSync('npx', ['playwright', 'install', 'chromium'], { stdio: 'inherit' });
  const { chromium } = await import('@playwright/test');
  return chromium.executablePath();
}
