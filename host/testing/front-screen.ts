import type { NavigationContext } from '@react-navigation/native';
import type { ContextType } from 'react';

export const FRONT_SCREEN = { addListener: () => () => {}, isFocused: () => true } as unknown as ContextType<typeof NavigationContext>;
