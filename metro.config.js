const { readdirSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');
const { withSentryConfig } = require('@sentry/react-native/metro');

const source = path.join(__dirname, 'src');
const settings = path.resolve(__dirname, process.env.APP_SETTINGS ?? 'settings.json');

/** Web parts of the crash reporter that its own settings, below, don't remove. Phones never use them. */
const WEB_PARTS = {
  browser: /^\.\/(profiling\/|tracing\/browserTracing)/,
  react: /^\.\/(react|tanstack)router/,
};

function isWebPart(name, importer) {
  const [, home] = /\/@sentry\/(\w+)\/.*\/index\.js$/.exec(importer) ?? [];
  return Boolean(WEB_PARTS[home]?.test(name));
}

/**
 * Other modules run an import at its first use. These run theirs at once, so that `later.tsx` can run a whole screen ahead.
 * The store home opens first, and runs only what it shows.
 */
const EAGER = [
  ...['CommentsNavigator.tsx', 'ContentsHomeNavigator.tsx', 'book-routes.ts'].map(file => `app/navigation/${file}`),
  ...readdirSync(path.join(source, 'screens'), { recursive: true })
    .filter(file => !file.startsWith('store-home'))
    .map(file => `screens/${file}`),
];
const blockList = Object.fromEntries(EAGER.map(file => [path.join(source, file), true]));

const config = mergeConfig(getDefaultConfig(__dirname), {
  transformer: {
    getTransformOptions: async () => ({ transform: { experimentalImportSupport: false, inlineRequires: { blockList } } }),
  },
  resolver: {
    resolveRequest: (context, name, platform) => {
      if (isWebPart(name, context.originModulePath)) return { type: 'empty' };
      const target = name === 'app-settings' ? settings : name.startsWith('#/') ? path.join(source, name.slice(2)) : name;
      return context.resolveRequest(context, target, platform);
    },
  },
});

module.exports = withSentryConfig(config, { includeWebFeedback: false, includeWebReplay: false });
