import type { ComponentProps } from 'react';
import { Pressable } from './Pressable';

/** Area behind buttons, for presses beside them. With a button role, it would hide the buttons from screen readers. */
export const PressableBackground = (props: ComponentProps<typeof Pressable>) => (
  <Pressable accessible={false} accessibilityRole="none" tabIndex={-1} {...props} />
);
