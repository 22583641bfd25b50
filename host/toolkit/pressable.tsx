import type { ReactNode, Ref } from 'react';
import { Pressable as WebPressable, View } from 'react-native-web';
import { type HitSlop, sidesOf } from './hit-slop';
import { InButton } from './view';

interface Props {
  hitSlop?: HitSlop | null;
  children?: ReactNode | ((state: object) => ReactNode);
  ref?: Ref<unknown>;
}

function around(slop: HitSlop) {
  const { top, left, bottom, right } = sidesOf(slop);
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
