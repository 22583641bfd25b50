import type { MouseEvent } from 'react';
import { Switch as WebSwitch } from 'react-native-web';

interface Props {
  thumbColor?: string;
}

// On a phone, toggling a switch doesn't press the elements around it.
const keep = (event: MouseEvent) => event.stopPropagation();

/** A phone's switch has one thumb colour, whether on or off. */
export const Switch = (props: Props) => <WebSwitch activeThumbColor={props.thumbColor} onClick={keep} {...props} />;
