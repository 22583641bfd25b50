// Runs every test: functions in Node, components in a real browser, then the journeys through the built app.
import { spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync } from 'node:fs';
import { findChromium } from './chromium.mjs';

const env = { ...process.env, CHROMIUM: await findChromium() };
const total = { passed: 0, failed: 0 };
let isBroken = false;

function run(command, args, resultFile, count) {
  const { status } = spawnSync('npx', [command, ...args], { stdio: 'inherit', env: { ...env, ...resultFile.env } });
  if (status !== 0) isBroken = true;
  const { passed, failed } = count(JSON.parse(readFileSync(resultFile.path, 'utf8')));
  total.passed += passed;
  total.failed += failed;
}

mkdirSync('.cache', { recursive: true });
run(
  'vitest',
  ['run', '--reporter=default', '--reporter=json', '--outputFile.json=.cache/vitest.json', ...process.argv.slice(2)],
  { path: '.cache/vitest.json' },
  ({ numPassedTests, numFailedTests }) => ({ passed: numPassedTests, failed: numFailedTests }),
);
run(
  'playwright',
  ['test', '--reporter=list,json'],
  { path: '.cache/journeys.json', env: { PLAYWRIGHT_JSON_OUTPUT_NAME: '.cache/journeys.json' } },
  ({ stats }) => ({ passed: stats.expected + stats.flaky, failed: stats.unexpected }),
);

console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exit(isBroken || total.failed > 0 ? 1 : 0);
