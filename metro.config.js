const path = require('node:path');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');
const { withSentryConfig } = require('@sentry/react-native/metro');

const source = path.join(__dirname, 'src');
const settings = path.resolve(__dirname, process.env.APP_SETTINGS ?? 'settings.json');

const config = mergeConfig(getDefaultConfig(__dirname), {
  resolver: {
    resolveRequest: (context, name, platform) => {
      const target = name === 'app-settings' ? settings : name.startsWith('#/') ? path.join(source, name.slice(2)) : name;
      return context.resolveRequest(context, target, platform);
    },
  },
});

/** The crash reporter without its parts for web sites, which no phone runs. */
module.exports = withSentryConfig(config, { includeWebFeedback: false, includeWebReplay: false });
