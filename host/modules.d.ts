declare module 'react-native-web';
declare module 'app-settings' {
  const settings: import('#/base/settings').BuildSettings;
  export default settings;
}
