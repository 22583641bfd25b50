import { type FocusEvent, type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import type { TextStyle } from 'react-native';
import { StyleSheet, TextInput as WebTextInput } from 'react-native-web';
import { device } from '../phone/device';
import { isAppCovered } from './back-handler';

interface Props {
  editable?: boolean;
  selectionColor?: string;
  style?: unknown;
  onBlur?: (event: FocusEvent) => void;
  ref?: Ref<HTMLElement>;
}

/** Android's theme pads the sides of a text field for which the app sets no padding. */
function themePadding({ padding, paddingHorizontal, paddingVertical, ...style }: TextStyle): TextStyle {
  const { paddingLeft = 4, paddingRight = 4, paddingTop = 10, paddingBottom = 11 } = style;
  return {
    ...(padding === undefined && paddingHorizontal === undefined && { paddingLeft, paddingRight }),
    ...(padding === undefined && paddingVertical === undefined && { paddingTop, paddingBottom }),
  };
}

export function TextInput({ ref, ...props }: Props) {
  const { editable = true, selectionColor, style, onBlur } = props;
  const isAndroid = device().os === 'android';
  const node = useRef<HTMLElement>(null);
  const canFocus = useRef(editable);
  const isBlurredByApp = useRef(false);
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
    field.blur = () => {
      isBlurredByApp.current = true;
      HTMLElement.prototype.blur.call(field);
      isBlurredByApp.current = false;
    };
  }, []);

  // Android paints the selection in the given colour, iOS in a light tint of it.
  const selection = isAndroid ? selectionColor : `color-mix(in srgb, ${selectionColor} 20%, transparent)`;
  return (
    <WebTextInput
      {...props}
      ref={node}
      style={[style, isAndroid && themePadding(StyleSheet.flatten(style) ?? {}), selectionColor && { '--selectionColor': selection }]}
      onBlur={(event: FocusEvent) => {
        // On Android a field keeps the focus of its own window while another covers it.
        if (!isAndroid || !isAppCovered() || isBlurredByApp.current) onBlur?.(event);
      }}
    />
  );
}

// React Navigation calls this to hide the keyboard when a screen closes, but react-native-web lacks it.
TextInput.State = Object.assign(WebTextInput.State, { currentlyFocusedInput: () => WebTextInput.State.currentlyFocusedField() });

if (typeof document !== 'undefined') {
  // Without a colour of the app, Android selects text in a light tint.
  const css = new CSSStyleSheet();
  css.insertRule(':is(input, textarea)::selection { background-color: var(--selectionColor, rgb(0 150 136 / 26%)) }');
  document.adoptedStyleSheets.push(css);
}
