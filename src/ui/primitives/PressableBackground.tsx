import type { ComponentProps } from 'react';
import { Pressable } from './Pressable';

/** What lies behind buttons, for a press beside them. As a button it would hide them from screen readers. */
export const PressableBackground = (props: ComponentProps<typeof Pressable>) => (
  <Pressable accessible={false} accessibilityRole="none" tabIndex={-1} {...props} />
);
