import { TextInput } from 'react-native-web';

// The navigation calls this phone function to hide the keyboard when a screen closes.
TextInput.State.currentlyFocusedInput = () => TextInput.State.currentlyFocusedField();

export { TextInput };
