import 'react-native-gesture-handler';
import { AppRegistry } from 'react-native';
import { AppComponent } from './src/app/App';
import { ROOT_COMPONENT } from './src/bridges/host-contract';

AppRegistry.registerComponent(ROOT_COMPONENT, AppComponent);
