import type { NavigationContext } from '@react-navigation/native';
import type { ContextType } from 'react';

/** For tests: the navigation of a screen that the user is on. */
export const FRONT_SCREEN = { addListener: () => () => {}, isFocused: () => true } as unknown as ContextType<typeof NavigationContext>;
