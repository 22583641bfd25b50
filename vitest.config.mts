import path from 'node:path';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig, mergeConfig } from 'vitest/config';
import { chromiumPath } from './scripts/chromium.mjs';
import viteConfig from './vite.config.mts';

/** `x.test.ts` runs in Node; `x.browser.test.tsx` needs a browser: layout, gestures, the stand-in phone or store. */
export default defineConfig(env => {
  const base = { ...(typeof viteConfig === 'function' ? viteConfig({ ...env, mode: 'test' }) : viteConfig), root: import.meta.dirname };
  return {
    test: {
      silent: 'passed-only',
      projects: [
        mergeConfig(base, {
          test: {
            name: 'node',
            environment: 'node',
            include: ['{src,host,store-server,scripts}/**/*.test.ts'],
            exclude: ['**/*.browser.test.*'],
            // Tests may take long on a busy machine.
            testTimeout: 120_000,
          },
        }),
        mergeConfig(base, {
          test: {
            name: 'browser',
            setupFiles: [path.join(import.meta.dirname, 'host/globals.ts')],
            include: ['{src,host}/**/*.browser.test.{ts,tsx}'],
            expect: { poll: { timeout: 20_000 } },
            testTimeout: 120_000,
            // `npm test` names each test that needed its second try.
            retry: 1,
            browser: {
              enabled: true,
              headless: true,
              screenshotFailures: false,
              provider: playwright({ launchOptions: { executablePath: chromiumPath() } }),
              instances: [{ browser: 'chromium', viewport: { width: 390, height: 844 } }],
            },
          },
        }),
      ],
    },
  };
});
