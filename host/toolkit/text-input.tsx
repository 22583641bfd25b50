import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { TextInput as WebTextInput } from 'react-native-web';
import { device } from '../phone/device';

interface Props {
  editable?: boolean;
  ref?: Ref<HTMLElement>;
}

export function TextInput({ ref, ...props }: Props) {
  const { editable = true } = props;
  const node = useRef<HTMLElement>(null);
  const canFocus = useRef(editable);
  useImperativeHandle(ref, () => node.current!, []);

  // Android runs a frame's commands, such as `focus`, before it applies the props that were rendered for that frame.
  useLayoutEffect(() => {
    const frame = requestAnimationFrame(() => {
      canFocus.current = editable;
    });
    return () => cancelAnimationFrame(frame);
  }, [editable]);

  useLayoutEffect(() => {
    const field = node.current!;
    field.focus = options => {
      if (device().os === 'ios' || canFocus.current) HTMLElement.prototype.focus.call(field, options);
    };
  }, []);

  return <WebTextInput {...props} ref={node} />;
}

// React Navigation calls this to hide the keyboard when a screen closes, but react-native-web lacks it.
TextInput.State = Object.assign(WebTextInput.State, { currentlyFocusedInput: () => WebTextInput.State.currentlyFocusedField() });
