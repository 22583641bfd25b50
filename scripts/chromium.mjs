import { execFileSync, spawnSync } from 'node:child_process';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

function onPath() {
  for (const name of NAMES) {
    const found = spawnSync('sh', ['-c', `command -v ${name}`]).stdout.toString().trim();
    if (found) return found;
  }
  return null;
}

/** The browser that the tests drive: CHROMIUM, else the one on PATH, else one that is installed now. */
export async function findChromium() {
  const found = process.env.CHROMIUM || onPath();
  if (found) return found;
  console.log('No Chromium found: installing one for the tests.');
  const isDebianRoot = process.getuid?.() === 0 && spawnSync('sh', ['-c', 'command -v apt-get']).status === 0;
  if (isDebianRoot) {
    execFileSync('sh', ['-c', 'apt-get update -qq && apt-get install -y -qq chromium'], { stdio: 'inherit' });
    return onPath();
  }
  execFileSync('npx', ['playwright', 'install', 'chromium'], { stdio: 'inherit' });
  const { chromium } = await import('playwright-core');
  return chromium.executablePath();
}
