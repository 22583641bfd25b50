import { TextInput } from 'react-native-web';

// React Navigation calls this to hide the keyboard when a screen closes, but react-native-web lacks it.
TextInput.State.currentlyFocusedInput = () => TextInput.State.currentlyFocusedField();

export { TextInput };
