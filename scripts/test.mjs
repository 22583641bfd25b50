// Runs every test: functions in Node, components in a real browser, then the journeys through the built app.
// `npm test <file>` runs that file alone.
import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import { findChromium } from './chromium.mjs';

const env = { ...process.env, CHROMIUM: await findChromium() };
const total = { passed: 0, failed: [], retried: [], broken: [] };

const asked = process.argv.slice(2);
const journeys = asked.filter(argument => /journey|^e2e/.test(argument));
const others = asked.filter(argument => !journeys.includes(argument));

function run(command, args, resultFile, count) {
  // Deletes the previous results, so that they aren't counted if this run writes none.
  rmSync(resultFile.path, { force: true });
  const { status } = spawnSync('npx', [command, ...args], { stdio: 'inherit', env: { ...env, ...resultFile.env } });
  if (!existsSync(resultFile.path)) return void total.broken.push(command);
  const { passed, failed, retried } = count(JSON.parse(readFileSync(resultFile.path, 'utf8')));
  // A run can fail without a failed test: a server didn't start, or an error was thrown outside the tests.
  if (status !== 0 && failed.length === 0) total.broken.push(command);
  total.passed += passed;
  total.failed.push(...failed);
  total.retried.push(...retried);
}

/** A file that breaks before its first test also counts as failed. */
function failedInFile({ name, status, message, assertionResults }) {
  const file = path.relative('.', name);
  const failed = assertionResults.filter(result => result.status === 'failed');
  if (status === 'failed' && failed.length === 0) return [`${file}\n${message}`];
  return failed.map(({ fullName, failureMessages }) => `${file} › ${fullName}\n${failureMessages.join('\n')}`);
}

/** A test that passed on its second try still has the errors of the first. */
const retriedInFile = ({ name, assertionResults }) =>
  assertionResults
    .filter(({ status, failureMessages }) => status === 'passed' && failureMessages.length > 0)
    .map(({ fullName }) => `${path.relative('.', name)} › ${fullName}`);

const failedInSuite = ({ suites = [], specs }) => [
  ...specs
    .filter(({ ok }) => !ok)
    .map(({ file, line, title, tests }) => {
      const errors = tests.flatMap(({ results }) => results.flatMap(result => result.errors));
      return `${file}:${line} › ${title}\n${errors.map(({ message }) => message).join('\n')}`;
    }),
  ...suites.flatMap(failedInSuite),
];

const retriedInSuite = ({ suites = [], specs }) => [
  ...specs
    .filter(({ tests }) => tests.some(({ status }) => status === 'flaky'))
    .map(({ file, line, title }) => `${file}:${line} › ${title}`),
  ...suites.flatMap(retriedInSuite),
];

mkdirSync('.cache', { recursive: true });
if (others.length > 0 || asked.length === 0) {
  run(
    'vitest',
    ['run', '--reporter=default', '--reporter=json', '--outputFile.json=.cache/vitest.json', ...others],
    { path: '.cache/vitest.json' },
    ({ numPassedTests, testResults }) => ({
      passed: numPassedTests,
      failed: testResults.flatMap(failedInFile),
      retried: testResults.flatMap(retriedInFile),
    }),
  );
}
if (journeys.length > 0 || asked.length === 0) {
  run(
    'playwright',
    ['test', '--reporter=list,json', ...journeys],
    { path: '.cache/journeys.json', env: { PLAYWRIGHT_JSON_OUTPUT_NAME: '.cache/journeys.json' } },
    ({ stats, suites }) => ({
      passed: stats.expected + stats.flaky,
      failed: suites.flatMap(failedInSuite),
      retried: suites.flatMap(retriedInSuite),
    }),
  );
}

if (total.retried.length > 0) console.log(`\nPassed only on a second try:\n${total.retried.join('\n')}`);
// Failures are printed last, where they are easy to find.
for (const failure of total.failed) console.log(`\n✗ ${failure}`);
const broken = total.broken.length > 0 ? `${total.broken.join(' and ')} failed outside of its tests, see above. Apart from that: ` : '';
console.log(`\n${broken}${total.passed} passed, ${total.failed.length} failed`);
process.exit(broken || total.failed.length > 0 ? 1 : 0);
