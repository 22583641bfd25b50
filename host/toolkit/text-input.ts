import { TextInput } from 'react-native-web';

// Screens that leave put the keyboard away: a phone names the field that has the focus so.
TextInput.State.currentlyFocusedInput = () => TextInput.State.currentlyFocusedField();

export { TextInput };
