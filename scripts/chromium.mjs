import { execFileSync, spawnSync } from 'node:child_process';

// The shell without a window starts twice as fast.
const NAMES = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const pathOf = name =>
  spawnSync('sh', ['-c', `command -v ${name}`])
    .stdout.toString()
    .trim();

/** The browser that the tests drive: CHROMIUM, else the one on PATH. */
export const chromiumPath = () => process.env.CHROMIUM || NAMES.map(pathOf).find(Boolean);

/** Installs one where there is none. */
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
