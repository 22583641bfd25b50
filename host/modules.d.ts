/**
 * Declares modules to the type checker; those without a body import as `any`.
 */
declare module 'react-native-web';
declare module 'react-native-web/dist/modules/AccessibilityUtil';
declare module 'app-settings' {
  const settings: import('#/base/settings').BuildSettings;
  export default settings;
}
declare module '*/index.js';
