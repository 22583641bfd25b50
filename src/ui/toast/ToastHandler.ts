import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Logger } from '#/base/Logger';
import { type FixedToastType, ToastContent, type ToastType } from './contents';

export interface ToastPosition {
  /** Points above the window's bottom edge. */
  bottom?: number;
}

export const INITIAL_TOAST_POSITION: ToastPosition = { bottom: 0 };

export interface ToastOption {
  text?: ReactNode;
  /** Shown to the right of the text. */
  icon?: ReactNode;
  /** How long the toast stays, in milliseconds. */
  hideTime?: number;
  style?: StyleProp<ViewStyle>;
  onPressToast?: () => unknown;
}

export interface ShownToast extends ToastOption {
  position: ToastPosition;
}

type Arguments =
  | [type: FixedToastType, option?: ToastOption & { text?: never }]
  | [type: Exclude<ToastType, FixedToastType>, option: ToastOption & { text: ReactNode }];

type EventHandler = (toast?: ShownToast) => void;

/** Shows the app's one toast, from anywhere, at the position that the focused screen has set. */
export class ToastHandler {
  private static position = INITIAL_TOAST_POSITION;
  private static eventHandler: EventHandler | undefined;

  static setEvent(eventHandler?: EventHandler): void {
    ToastHandler.eventHandler = eventHandler;
  }

  static setPosition(position: ToastPosition): void {
    ToastHandler.position = position;
  }

  static showToast(...[type, option]: Arguments): void {
    if (!ToastHandler.eventHandler) Logger.warn('등록된 핸들러가 없습니다.');
    const text = type in ToastContent ? ToastContent[type as FixedToastType] : option?.text;
    ToastHandler.eventHandler?.({ ...option, text, position: ToastHandler.position });
  }

  static hideToast(): void {
    ToastHandler.eventHandler?.();
  }
}
