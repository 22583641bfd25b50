/*
 * Puts a round button with a fixed label under a gap of 16. `style` goes to the button and not to
 * the wrapper, so a width given by the caller applies to the button.
 */
import { memo } from 'react';
import { View, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { RoundButton } from '#/ui/primitives/RoundButton';

interface Props {
  style?: StyleProp<ViewStyle>;
  onPress?: PressableProps['onPress'];
}

export const RefreshButton = memo(function RefreshButton({ style, onPress }: Props) {
  return (
    <View style={{ marginTop: 16 }}>
      <RoundButton text="새로고침" buttonStyle={style} onPress={onPress} />
    </View>
  );
});
