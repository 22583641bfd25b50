import { ListenerList } from '#/base/ListenerList';
import { Logger } from '#/base/Logger';

export interface ActionSheetRequest {
  /** Unique texts, since each identifies its row. */
  items: readonly string[];
  /** Called once the sheet has gone, and only for a row that wasn't selected already. */
  onPressItem: (item: string, index: number) => void;
  screenName: string;
  selectedItem?: string;
  title?: string;
}

type EventHandler = (isVisible: boolean, request?: ActionSheetRequest, callback?: () => void) => void;

/** Opens and closes the app's one action sheet, from anywhere, and notifies the screen that it was opened for. */
export class ActionSheetHandler {
  private static eventHandler: EventHandler | undefined;
  private static screenName: string | undefined;
  private static readonly showListeners = new ListenerList<[screenName: string]>();
  private static readonly hideListeners = new ListenerList<[screenName: string]>();

  static setEvent(eventHandler?: EventHandler): void {
    ActionSheetHandler.eventHandler = eventHandler;
  }

  static showActionSheet(request: ActionSheetRequest): void {
    if (!ActionSheetHandler.eventHandler) {
      Logger.warn('등록된 핸들러가 없습니다.');
      return;
    }
    ActionSheetHandler.screenName = request.screenName;
    ActionSheetHandler.eventHandler(true, request);
    ActionSheetHandler.showListeners.call(request.screenName);
  }

  /** The callback runs once the sheet has closed, or immediately without a sheet. A later show or hide cancels it. */
  static hideActionSheet(callback?: () => void): void {
    if (ActionSheetHandler.eventHandler) ActionSheetHandler.eventHandler(false, undefined, callback);
    else callback?.();
  }

  /** Called by `ActionSheetController` once the sheet has closed. */
  static onHide(): void {
    const { screenName } = ActionSheetHandler;
    ActionSheetHandler.screenName = undefined;
    if (screenName !== undefined) ActionSheetHandler.hideListeners.call(screenName);
  }

  static addShowListener(screenName: string, listener: () => void): () => void {
    return ActionSheetHandler.showListeners.add(shownFor => shownFor === screenName && listener());
  }

  static addHideListener(screenName: string, listener: () => void): () => void {
    return ActionSheetHandler.hideListeners.add(shownFor => shownFor === screenName && listener());
  }
}
