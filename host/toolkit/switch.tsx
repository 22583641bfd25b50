import { Switch as WebSwitch } from 'react-native-web';

interface Props {
  thumbColor?: string;
}

/** A phone's thumb has one colour, whether on or off. */
export const Switch = (props: Props) => <WebSwitch activeThumbColor={props.thumbColor} {...props} />;
