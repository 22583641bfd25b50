// The package's own stand-in for tests, with the one member that gestures miss there.
module.exports = {
  ...require('react-native-worklets/lib/module/mock.js'),
  createShareable: (_runtime, value) => ({ value }),
};
