const path = require('node:path');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');

const source = path.join(__dirname, 'src');
const settings = path.resolve(__dirname, process.env.APP_SETTINGS ?? 'settings.json');

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  resolver: {
    resolveRequest: (context, name, platform) => {
      const target = name === 'app-settings' ? settings : name.startsWith('#/') ? path.join(source, name.slice(2)) : name;
      return context.resolveRequest(context, target, platform);
    },
  },
});
