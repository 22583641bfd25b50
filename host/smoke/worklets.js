// The package's own mock for tests, plus the one function that gestures need.
module.exports = {
  ...require('react-native-worklets/lib/module/mock.js'),
  createShareable: (_runtime, value) => ({ value }),
};
