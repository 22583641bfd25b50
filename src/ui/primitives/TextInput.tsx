import { TextInput as ToolkitTextInput, type TextInputProps } from 'react-native';
import { withMemoRef } from './withMemoRef';

export const TextInput = withMemoRef<ToolkitTextInput, TextInputProps>(function TextInput(props, ref) {
  return <ToolkitTextInput allowFontScaling={false} {...props} ref={ref} />;
});
TextInput.displayName = 'TextInput';
