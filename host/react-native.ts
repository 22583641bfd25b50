/** "react-native" for the app: react-native-web, plus the phone features that it lacks. */
import './modules/index';
import './toolkit/buttons';
import './toolkit/mouse';
import './toolkit/view';
import './views/index';

export * from 'react-native-web';
export { Animated } from './toolkit/animated';
export { Image } from './toolkit/image';
export { Modal } from './toolkit/modal';
export { Pressable } from './toolkit/pressable';
export { RefreshControl } from './toolkit/refresh-control';
export { ScrollView } from './toolkit/scroll-view';
export { Switch } from './toolkit/switch';
export { Text } from './toolkit/text';
export { TextInput } from './toolkit/text-input';
export { NativeModules, TurboModuleRegistry } from './native/modules';
export { UIManager, findNodeHandle, requireNativeComponent } from './toolkit/native-components';
export { BackHandler } from './toolkit/back-handler';
export { Alert, Share } from './toolkit/dialogs';
export { Keyboard } from './toolkit/keyboard';
export { Linking } from './toolkit/linking';
export { Appearance, AppState, Platform, useColorScheme } from './toolkit/system';
