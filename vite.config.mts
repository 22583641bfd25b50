import { existsSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import babel from '@rolldown/plugin-babel';
import react from '@vitejs/plugin-react';
import { defineConfig, type Connect, type Plugin } from 'vite';
import { createStore } from './store-server/index.ts';

const root = path.dirname(fileURLToPath(import.meta.url));
const at = (...parts: string[]) => path.join(root, ...parts);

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

/** React Navigation's phone files: its web ones drive the address bar and leave out gestures and the back key. */
function phoneNavigation(): Plugin {
  return {
    name: 'phone-navigation',
    enforce: 'pre',
    resolveId(source, importer) {
      if (!importer || !source.startsWith('.') || !/@react-navigation\/(native|stack)\//.test(importer)) return null;
      const file = path.resolve(path.dirname(importer), source.replace(/\.js$/, ''));
      return [`${file}.native.js`, `${file}.ios.js`].find(found => existsSync(found)) ?? null;
    },
  };
}

/** Pictures are required, as Metro wants it; a browser gets their address. */
function requiredPictures(): Plugin {
  return {
    name: 'required-pictures',
    enforce: 'pre',
    transform: (code, id) =>
      id.startsWith(at('src')) && code.includes(".png')")
        ? { code: code.replace(/\brequire\(('[^']+\.png')\)/g, 'new URL($1, import.meta.url).href'), map: null }
        : null,
  };
}

export default defineConfig(({ mode }) => ({
  root: at('host'),
  publicDir: false as const,
  cacheDir: at('.cache/vite'),
  resolve: {
    alias: [
      { find: /^react-native$/, replacement: at('host/react-native.ts') },
      { find: /^react-native-webview$/, replacement: at('host/views/web-view.tsx') },
      ...Object.entries(VENDORS).map(([name, file]) => ({
        find: new RegExp(`^${name}$`),
        replacement: at('host/vendors', `${file}.ts`),
      })),
      { find: /^app-settings$/, replacement: path.resolve(root, process.env.APP_SETTINGS ?? 'settings.json') },
      { find: /^#host$/, replacement: at('host/host.ts') },
      { find: /^#\//, replacement: `${at('src')}/` },
    ],
    extensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.jsx', '.js', '.mjs', '.json'],
    dedupe: ['react', 'react-dom'],
  },
  define: {
    __DEV__: JSON.stringify(mode !== 'production'),
    global: 'globalThis',
    'process.env.NODE_ENV': JSON.stringify(mode === 'production' ? 'production' : 'development'),
  },
  plugins: [
    storeServer(),
    phoneNavigation(),
    requiredPictures(),
    react(),
    babel({
      include: /\/(src|host)\/.*\.tsx?$/,
      plugins: ['babel-plugin-react-compiler', 'react-native-worklets/plugin'],
    }),
  ],
  optimizeDeps: {
    rolldownOptions: { plugins: [phoneNavigation()] },
    include: [
      'react',
      'react-dom',
      'react-dom/client',
      'react/jsx-runtime',
      'react/jsx-dev-runtime',
      'react/compiler-runtime',
    ],
  },
  build: { outDir: at('dist/web'), emptyOutDir: true, chunkSizeWarningLimit: 5000 },
  server: { port: 5173, strictPort: false },
}));
