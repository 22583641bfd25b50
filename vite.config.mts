import { existsSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import react from '@vitejs/plugin-react';
import { defineConfig, type Connect, type Plugin } from 'vite';
import { compiledModules } from './scripts/compiled-modules.mts';
import { createStore } from './store-server/index.ts';

const root = path.dirname(fileURLToPath(import.meta.url));
const extensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.jsx', '.js', '.mjs', '.json'];
const at = (...parts: string[]) => path.join(root, ...parts);
const cacheDir = at('.cache', process.env.VITE_CACHE ?? 'vite');

/** Vendors' packages that only run on a phone; the browser build records their calls instead. */
const VENDORS: Record<string, string> = {
  '@sentry/react-native': 'sentry',
  'airbridge-react-native-sdk': 'airbridge',
  '@amplitude/analytics-react-native': 'amplitude',
  'react-native-appsflyer': 'appsflyer',
  '@braze/react-native-sdk': 'braze',
  'react-native-fbsdk-next': 'facebook',
  'reactotron-react-native': 'reactotron',
  '@react-native-firebase/app': 'firebase-app',
  '@react-native-firebase/analytics': 'firebase-analytics',
  '@react-native-firebase/crashlytics': 'firebase-crashlytics',
  '@react-native-firebase/messaging': 'firebase-messaging',
  '@react-native-firebase/installations': 'firebase-installations',
};

/** The stand-in store answers on the same port as the app, in development, in previews and in tests. */
function storeServer(): Plugin {
  const mount = (server: { middlewares: Connect.Server }) => void server.middlewares.use(createStore());
  return { name: 'store-server', configureServer: mount, configurePreviewServer: mount };
}

/** Bundles the app in development too, since hundreds of requests took seconds. Pages wait for the first build. */
function bundledPages(): Plugin {
  return {
    name: 'bundled-pages',
    configureServer({ environments: { client }, middlewares }) {
      const { bundledDev } = client;
      if (bundledDev) {
        const prepare = bundledDev['prepareOutputForPageLoad'].bind(bundledDev);
        // A page requested during a restart would end the process, so the browser gets one that waits for the next build.
        bundledDev['prepareOutputForPageLoad'] = () => prepare().catch(() => true);
      }
      middlewares.use((_request, _response, next) => {
        void (bundledDev?.['waitForInitialBuildFinish']() ?? Promise.resolve()).then(() => next(), next);
      });
    },
  };
}

/**
 * Uses the phone files of some packages. React Navigation's web files control the address bar and lack gestures and the
 * back key; those of the network state ask the browser instead of the stand-in phone.
 */
function phoneFiles(): Plugin {
  return {
    name: 'phone-files',
    enforce: 'pre',
    resolveId: {
      filter: { id: /^\./ },
      handler(source, importer = '') {
        const endings = /@react-navigation\/(native|stack)\//.test(importer)
          ? ['.native.js', '.ios.js']
          : importer.includes('@react-native-community/netinfo/')
            ? ['.js']
            : [];
        const file = path.resolve(path.dirname(importer), source.replace(/\.js$/, ''));
        return endings.map(ending => file + ending).find(found => existsSync(found)) ?? null;
      },
    },
  };
}

/** Gives the app a phone's toolkit. Libraries with a web build of their own see that they run on the web. */
function toolkit(): Plugin {
  return {
    name: 'toolkit',
    enforce: 'pre',
    resolveId: {
      filter: { id: /^react-native$/ },
      handler(_source, importer = '') {
        const isOurs = [at('src/'), at('host/'), at('bench/'), at('index.js')].some(place => importer.startsWith(place));
        return at('host', isOurs ? 'react-native.ts' : 'react-native-for-libraries.ts');
      },
    },
  };
}

/** Replaces `require` of a picture, which Metro needs, by the picture's address. */
function requiredPictures(): Plugin {
  return {
    name: 'required-pictures',
    enforce: 'pre',
    transform: {
      filter: { id: /\/src\//, code: /\brequire\('[^']+\.png'\)/ },
      handler: code => ({ code: code.replace(/\brequire\(('[^']+\.png')\)/g, 'new URL($1, import.meta.url).href'), map: null }),
    },
  };
}

/**
 * Bundles the app into one file, and later screens into another. The gallery's pages import parts of both, so the
 * bundler alone would make some 200 files, and pages would open more slowly.
 */
const fewFiles = {
  codeSplitting: {
    groups: [
      { name: 'app', test: at('index.js') },
      { name: 'screens', test: at('src/app/navigation/screens.ts') },
    ],
  },
  // A page runs only the modules that it imports, not all that are in the same file.
  strictExecutionOrder: true,
};

export default defineConfig(({ mode }) => ({
  root: at('host'),
  publicDir: false as const,
  cacheDir,
  resolve: {
    alias: [
      { find: /^react-native-webview$/, replacement: at('host/views/web-view.tsx') },
      { find: /^lottie-react-native$/, replacement: at('host/views/lottie-view.tsx') },
      ...Object.entries(VENDORS).map(([name, file]) => ({
        find: new RegExp(`^${name}$`),
        replacement: at('host/vendors', `${file}.ts`),
      })),
      { find: /^app-settings$/, replacement: path.resolve(root, process.env.APP_SETTINGS ?? 'settings.json') },
      { find: /^#host$/, replacement: at('host/host.ts') },
      { find: /^#host\//, replacement: `${at('host')}/` },
      { find: /^#\//, replacement: `${at('src')}/` },
    ],
    extensions,
    dedupe: ['react', 'react-dom'],
  },
  define: {
    __DEV__: JSON.stringify(mode !== 'production'),
    global: 'globalThis',
    'process.env.NODE_ENV': JSON.stringify(mode === 'production' ? 'production' : 'development'),
  },
  plugins: [bundledPages(), storeServer(), phoneFiles(), toolkit(), requiredPictures(), react(), compiledModules(cacheDir)],
  optimizeDeps: {
    rolldownOptions: { plugins: [phoneFiles()], resolve: { extensions } },
    // A library's bundle would contain a second copy of the stand-in phone.
    exclude: ['react-native'],
    include: [
      'react',
      'react-dom',
      'react-dom/client',
      'react/jsx-runtime',
      'react/jsx-dev-runtime',
      'react/compiler-runtime',
      // Vite would find these packages late, and reload the page in the middle of a test.
      '@react-native-async-storage/async-storage',
      '@react-native-community/netinfo',
      '@react-navigation/bottom-tabs',
      '@react-navigation/native',
      '@react-navigation/stack',
      '@tanstack/react-query',
      'axios',
      'entities/lib/decode.js',
      'lottie-web/build/player/lottie_light',
      'react-error-boundary',
      'react-native-gesture-handler',
      'react-native-get-random-values',
      'react-native-reanimated',
      'react-native-svg',
      'react-native-url-polyfill',
      'react-native-url-polyfill/auto',
      'react-native-web',
      'react-native-web/dist/modules/AccessibilityUtil',
      'react-native-worklets',
    ],
  },
  build: {
    outDir: at('dist/web'),
    assetsInlineLimit: 0,
    emptyOutDir: true,
    chunkSizeWarningLimit: 5000,
    rolldownOptions: {
      input: [at('host/index.html'), at('host/gallery/gallery.html')],
      output: mode === 'production' ? fewFiles : {},
    },
  },
  server: { port: 5173, strictPort: false },
  // Tests serve their own pages.
  experimental: { bundledDev: mode !== 'test' },
}));
