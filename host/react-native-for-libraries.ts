/** "react-native" for libraries: like the app's, but with the web `Platform`, for their web builds. */
export * from './react-native';
export { Platform } from 'react-native-web';
