// The package's own mock for tests, plus `createShareable` for gestures.
module.exports = {
  ...require('react-native-worklets/lib/module/mock.js'),
  createShareable: (_runtime, value) => ({ value }),
};
