// Sets up Babel for React Native, with one plugin kept away from `node_modules`.
module.exports = {
  presets: ['module:@react-native/babel-preset'],
  overrides: [
    {
      // Code compiled without a file name is left out too.
      test: file => !!file && !file.includes('node_modules'),
      plugins: ['./scripts/react-compiler.cjs'],
    },
  ],
  plugins: ['./scripts/inline-names.cjs', 'react-native-worklets/plugin'],
};
