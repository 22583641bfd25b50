import type { MouseEvent } from 'react';
import { Switch as WebSwitch } from 'react-native-web';

interface Props {
  thumbColor?: string;
}

// On a phone a touch that flips a switch presses nothing around it.
const keep = (event: MouseEvent) => event.stopPropagation();

/** A phone's thumb has one colour, whether on or off. */
export const Switch = (props: Props) => <WebSwitch activeThumbColor={props.thumbColor} onClick={keep} {...props} />;
