import type { NavigationContext } from '@react-navigation/native';
import type { ContextType } from 'react';

/** The navigation of a focused screen, for tests. */
export const FRONT_SCREEN = { addListener: () => () => {}, isFocused: () => true } as unknown as ContextType<typeof NavigationContext>;
