import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Logger } from '#/base/Logger';

export interface ToastPosition {
  /** Points above the window's bottom edge. */
  bottom?: number;
}

export const INITIAL_TOAST_POSITION: ToastPosition = { bottom: 0 };

export interface ToastOption {
  /** Drawn at the right of the text. */
  icon?: ReactNode;
  /** How long the toast rests on screen, in milliseconds. */
  hideTime?: number;
  style?: StyleProp<ViewStyle>;
  onPressToast?: () => unknown;
}

export interface Toast extends ToastOption {
  text: ReactNode;
  /** Where the focused screen wants it. */
  position: ToastPosition;
}

/** Called without a toast it hides the one on screen. */
type EventHandler = (toast?: Toast) => void;

/** Shows the app's one toast, from anywhere, where the focused screen wants it. */
export class ToastHandler {
  private static position = INITIAL_TOAST_POSITION;
  private static eventHandler: EventHandler | undefined;

  static setEvent(eventHandler?: EventHandler): void {
    ToastHandler.eventHandler = eventHandler;
  }

  static setPosition(position: ToastPosition): void {
    ToastHandler.position = position;
  }

  static showToast(text: ReactNode, option?: ToastOption): void {
    if (!ToastHandler.eventHandler) Logger.warn('등록된 핸들러가 없습니다.');
    ToastHandler.eventHandler?.({ ...option, text, position: ToastHandler.position });
  }

  static hideToast(): void {
    ToastHandler.eventHandler?.();
  }
}
