import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Logger } from '#/base/Logger';
import type { ThemeColorPair } from '#/ui/theme/colours';
import type { DialogButton, ModalType } from './contents';

interface ModalOption {
  title?: string;
  content?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  /** A falsy result keeps the dialog open. */
  onBackdrop?: () => unknown;
  /** A falsy result keeps the dialog open when the back key is pressed. */
  onBackKey?: () => unknown;
  backdropColor?: ThemeColorPair;
  /** Replaces the whole card. */
  customView?: ReactNode;
  /** Set by the handler from the queued buttons. */
  actionButtons?: DialogButton[];
}

export interface Dialog {
  type: ModalType;
  option: ModalOption;
}

type EventHandler = (event: ({ isShow: true } & Dialog) | { isShow: false }) => void;

/** Opens and closes the app's one dialog, from anywhere. */
export class ModalHandler {
  private static queue: DialogButton[] | undefined;
  private static dialog: Dialog | undefined;
  private static eventHandler: EventHandler | undefined;

  static setEvent(eventHandler?: EventHandler): void {
    ModalHandler.eventHandler = eventHandler;
  }

  /** Queues a button for the dialog that is shown next. */
  static addActionButton(button: DialogButton): typeof ModalHandler {
    if (ModalHandler.dialog) Logger.warn('이미 모달이 열려있어 버튼을 추가할 수 없습니다.');
    else ModalHandler.queue = [...(ModalHandler.queue ?? []), button];
    return ModalHandler;
  }

  static showModal(type: ModalType, option?: ModalOption): void {
    if (ModalHandler.dialog) {
      Logger.warn('이미 모달이 열려있습니다.');
      return;
    }
    if (!ModalHandler.eventHandler) Logger.warn('등록된 핸들러가 없습니다.');
    const dialog = { type, option: { ...option, actionButtons: ModalHandler.queue } };
    ModalHandler.queue = undefined;
    ModalHandler.dialog = dialog;
    ModalHandler.eventHandler?.({ isShow: true, ...dialog });
  }

  /** Closes the open dialog, or only a dialog of the given types. */
  static hideModal(types: ModalType[] = []): void {
    if (!ModalHandler.dialog) return;
    if (types.length > 0 && !types.includes(ModalHandler.dialog.type)) {
      Logger.warn('해당 타입의 열려있는 모달이 없습니다.');
      return;
    }
    ModalHandler.dialog = undefined;
    ModalHandler.eventHandler?.({ isShow: false });
  }

  static getType(): ModalType | undefined {
    return ModalHandler.dialog?.type;
  }
}
