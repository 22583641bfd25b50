import { defineConfig } from '@playwright/test';
import { chromiumPath } from './scripts/chromium.mjs';

const port = Number(process.env.JOURNEY_PORT ?? 5190);

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.journey.ts',
  outputDir: '.cache/journeys',
  fullyParallel: true,
  workers: 4,
  // Once in some hundred pages Chromium locks up: its main thread sleeps in `WaitForCommitCompletion` for good, with no
  // script under way. `npm test` names each journey that needed its second try.
  retries: 1,
  timeout: 120_000,
  expect: { timeout: 20_000 },
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: chromiumPath() },
  },
  webServer: {
    command: `npx vite build --logLevel warn && npx vite preview --port ${port} --strictPort`,
    port,
    // The command builds the app first, which takes minutes on a busy machine.
    timeout: 600_000,
    reuseExistingServer: !process.env.CI,
  },
});
