// Draws the app's screens as phones show them. `npm run screens settings ios tablet dark` draws only those with "settings"
// in their names, on an iPad in dark mode.
import { spawnSync } from 'node:child_process';
import { findChromium } from './chromium.mjs';

const env = { ...process.env, CHROMIUM: await findChromium(), SCREENS: process.argv.slice(2).join(' ') };
const { status } = spawnSync('npx', ['vitest', 'run', '--project', 'node', '--silent=false', 'host/smoke/draw-screens.test.ts'], {
  env,
  stdio: 'inherit',
});
process.exit(status ?? 1);
