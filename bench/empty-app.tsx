import { AppRegistry, Pressable, Text } from 'react-native-web';

/** The least that the toolkit can show: one thing to press. */
const EmptyApp = () => (
  <Pressable role="tab">
    <Text>홈</Text>
  </Pressable>
);

AppRegistry.registerComponent('empty', () => EmptyApp);
AppRegistry.runApplication('empty', { rootTag: document.getElementById('root') });
