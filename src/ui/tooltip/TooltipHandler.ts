import type { StyleProp, ViewStyle } from 'react-native';
import { Logger } from '#/base/Logger';
import type { TooltipType } from './contents';

export interface TooltipOption {
  text?: string;
  /** Position of the arrow along the bubble. */
  arrowStyle?: StyleProp<ViewStyle>;
  /** Position of the tooltip in the window, as absolute offsets. */
  containerStyle?: StyleProp<ViewStyle>;
}

type EventHandler = (type?: TooltipType, option?: TooltipOption) => void;

/** Shows the app's one tooltip, from anywhere. */
export class TooltipHandler {
  private static eventHandler: EventHandler | undefined;

  static setEvent(eventHandler?: EventHandler): void {
    TooltipHandler.eventHandler = eventHandler;
  }

  static showTooltip(type: TooltipType, option?: TooltipOption): void {
    TooltipHandler.send(type, option);
  }

  static hideTooltip(): void {
    TooltipHandler.send();
  }

  private static send(type?: TooltipType, option?: TooltipOption): void {
    if (!TooltipHandler.eventHandler) Logger.warn('등록된 핸들러가 없습니다.');
    TooltipHandler.eventHandler?.(type, option);
  }
}
