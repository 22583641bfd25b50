import '../host';
import '../../index.js';
import { AppRegistry } from 'react-native-web';
AppRegistry.runApplication('books', { rootTag: document.getElementById('root'), initialProps: {} });
