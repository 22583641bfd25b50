import type { ComponentProps } from 'react';
import { Pressable } from '#/ui/primitives/Pressable';

/** What lies behind a page's own buttons, for a press beside them. As one element it would hide them from screen readers. */
export const PressableBackground = (props: ComponentProps<typeof Pressable>) => (
  <Pressable accessible={false} accessibilityRole="none" focusable={false} pressEventThrottle={0} {...props} />
);
