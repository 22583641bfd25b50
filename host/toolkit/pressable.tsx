import type { ReactNode, Ref } from 'react';
import { Pressable as WebPressable, View } from 'react-native-web';
import { InButton } from './view';

type Slop = number | { top?: number; left?: number; bottom?: number; right?: number };

interface Props {
  hitSlop?: Slop | null;
  children?: ReactNode | ((state: object) => ReactNode);
  ref?: Ref<unknown>;
}

function around(slop: Slop) {
  const {
    top = 0,
    left = 0,
    bottom = 0,
    right = 0,
  } = typeof slop === 'number' ? { top: slop, left: slop, bottom: slop, right: slop } : slop;
  return { position: 'absolute', top: -top, left: -left, bottom: -bottom, right: -right };
}

/**
 * Renders the hit slop as an empty child that extends beyond the element. As on a phone, it covers earlier elements, is
 * covered by later ones, and is clipped by parents.
 */
export function Pressable({ hitSlop, children, ...props }: Props) {
  return (
    <WebPressable {...props}>
      {(state: object) => (
        <InButton value>
          {hitSlop ? <View style={around(hitSlop)} /> : null}
          {typeof children === 'function' ? children(state) : children}
        </InButton>
      )}
    </WebPressable>
  );
}
