import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView as ToolkitKeyboardAvoidingView } from 'react-native';
import { isAndroidAPIOlderThan29 } from '#/bridges/platform';

export const KeyboardAvoidingView = ({ children }: PropsWithChildren) => (
  <ToolkitKeyboardAvoidingView behavior={isAndroidAPIOlderThan29() ? 'height' : 'padding'} style={{ flex: 1 }}>
    {children}
  </ToolkitKeyboardAvoidingView>
);
