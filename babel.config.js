const reactCompiler = require('./scripts/react-compiler.cjs');

module.exports = {
  presets: ['module:@react-native/babel-preset'],
  overrides: [
    {
      test: file => !!file && !file.includes('node_modules'),
      plugins: [reactCompiler],
    },
  ],
  plugins: ['./scripts/inline-names.cjs', 'react-native-worklets/plugin'],
};
