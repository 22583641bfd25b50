/** "react-native" as the app sees it: react-native-web, and what it lacks of a phone. */
import './modules/index';

export {
  AccessibilityInfo,
  ActivityIndicator,
  Animated,
  AppRegistry,
  AssetRegistry,
  Button,
  Clipboard,
  DeviceEventEmitter,
  Dimensions,
  Easing,
  FlatList,
  I18nManager,
  Image,
  ImageBackground,
  InputAccessoryView,
  InteractionManager,
  Keyboard,
  KeyboardAvoidingView,
  LayoutAnimation,
  LogBox,
  Modal,
  NativeEventEmitter,
  PanResponder,
  PixelRatio,
  Pressable,
  RefreshControl,
  SafeAreaView,
  ScrollView,
  SectionList,
  StatusBar,
  StyleSheet,
  Switch,
  Text,
  TextInput,
  Touchable,
  TouchableHighlight,
  TouchableNativeFeedback,
  TouchableOpacity,
  TouchableWithoutFeedback,
  Vibration,
  View,
  VirtualizedList,
  findNodeHandle,
  processColor,
  unstable_createElement,
  useWindowDimensions,
} from 'react-native-web';
export { NativeModules, TurboModuleRegistry } from './native/modules';
export { UIManager, codegenNativeCommands, codegenNativeComponent, requireNativeComponent } from './toolkit/native-components';
export { BackHandler } from './toolkit/back-handler';
export { Alert, Share } from './toolkit/dialogs';
export { Linking } from './toolkit/linking';
export { Appearance, AppState, Platform, useColorScheme } from './toolkit/system';
export * from './toolkit/rest';
