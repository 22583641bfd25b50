import type { MouseEvent } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Switch as WebSwitch } from 'react-native-web';
import { device } from '../phone/device';

interface Props {
  style?: StyleProp<ViewStyle>;
  thumbColor?: string;
}

// On a phone, toggling a switch doesn't press the elements around it.
const keep = (event: MouseEvent) => event.stopPropagation();

/** A phone's switch has one thumb colour, whether on or off. On iOS the toolkit aligns it to the start of its parent. */
export const Switch = ({ style, ...props }: Props) => (
  <WebSwitch
    activeThumbColor={props.thumbColor}
    onClick={keep}
    {...props}
    style={[device().os === 'ios' && { alignSelf: 'flex-start' }, style]}
  />
);
