/** "react-native" as libraries see it: the same phone, except that they use their own web builds where they have one. */
export * from './react-native';
export { Platform } from 'react-native-web';
