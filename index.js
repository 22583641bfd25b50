import 'react-native-gesture-handler';
import { AppRegistry } from 'react-native';
import { AppComponent } from './src/app/App';

AppRegistry.registerComponent('books', AppComponent);
