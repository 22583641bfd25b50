/*
 * Registers a plain text element as the root component named `books`.
 */
import { AppRegistry, Text } from 'react-native';

AppRegistry.registerComponent('books', () => () => <Text>books</Text>);
