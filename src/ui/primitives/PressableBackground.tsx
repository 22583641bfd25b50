import type { ComponentProps } from 'react';
import { Pressable } from './Pressable';

/**
 * The area behind buttons, which reacts to a press beside them. It has no button role, since that would hide the
 * buttons from screen readers.
 */
export const PressableBackground = (props: ComponentProps<typeof Pressable>) => (
  <Pressable accessible={false} accessibilityRole="none" tabIndex={-1} {...props} />
);
