import type { PropsWithChildren } from 'react';
import { isAndroid } from '#/bridges/platform';
import { KeyboardAvoidingView } from '#/ui/primitives/KeyboardAvoidingView';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';

interface Props {
  hasTextFields?: boolean;
}

/**
 * The frame of screens that show a web page. On Android it keeps the page above the system's bar and the keyboard. On iOS
 * the page reaches down to the edge, and the system's web view itself scrolls text fields above the keyboard.
 */
export const WebPageFrame = ({ children, hasTextFields }: PropsWithChildren<Props>) => (
  <ScreenFrame hasBottomBar={isAndroid()}>
    {hasTextFields && isAndroid() ? <KeyboardAvoidingView>{children}</KeyboardAvoidingView> : children}
  </ScreenFrame>
);
