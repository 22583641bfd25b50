import { type MouseEvent, useLayoutEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import type { StyleProp, ViewStyle } from 'react-native';
import { Switch as WebSwitch } from 'react-native-web';
import { nativeCalls } from '../native/modules';
import { device } from '../phone/device';

interface Props {
  style?: StyleProp<ViewStyle>;
  thumbColor?: string;
  value?: boolean;
  onValueChange?: (isOn: boolean) => void;
}

// On a phone, toggling a switch doesn't press the elements around it.
const keep = (event: MouseEvent) => event.stopPropagation();

/**
 * A phone's switch has one thumb colour, whether on or off. On iOS the toolkit aligns it to the start of its parent. A
 * touched switch moves by itself, and the toolkit moves it back if the next render still has the old value: the log then
 * shows `setValue`.
 */
export function Switch({ onValueChange, style, value = false, ...props }: Props) {
  const [touched, setTouched] = useState<{ isOn: boolean }>();
  useLayoutEffect(() => {
    if (touched && touched.isOn !== value) nativeCalls.add({ module: 'Switch', method: 'setValue', args: [value] });
  }, [touched, value]);

  const change = (isOn: boolean) => {
    onValueChange?.(isOn);
    // Browsers render at the end of the event, phones in the microtasks after it.
    queueMicrotask(() => flushSync(() => setTouched({ isOn })));
  };
  return (
    <WebSwitch
      activeThumbColor={props.thumbColor}
      onClick={keep}
      {...props}
      style={[device().os === 'ios' && { alignSelf: 'flex-start' }, style]}
      value={value}
      onValueChange={change}
    />
  );
}
