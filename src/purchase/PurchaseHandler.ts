import { ListenerList } from '#/base/ListenerList';
import { Logger } from '#/base/Logger';
import type { PurchaseRequestData } from '#/models/book/purchase-request';

export interface PurchaseResult {
  /** Something was bought. */
  isComplete: boolean;
  /** Why the checkout failed, in its own words. */
  errorCode?: string;
  /** Absent when the checkout was left. */
  requestData?: PurchaseRequestData;
}

type EventHandler = (result: PurchaseResult) => void;

/** Carries the one purchase in progress from whoever asks for it to the checkout, and its outcome to everyone concerned. */
export class PurchaseHandler {
  private static eventHandlers = new ListenerList<[PurchaseResult]>();
  private static requestData: PurchaseRequestData | undefined;

  static addEventHandler(handler: EventHandler): void {
    PurchaseHandler.eventHandlers.add(handler);
  }

  static resetEventHandlers(): void {
    PurchaseHandler.eventHandlers.clear();
  }

  static setRequestData(requestData: PurchaseRequestData): void {
    PurchaseHandler.requestData = requestData;
  }

  /** False once another request took its place. */
  static isInProgress(requestData: PurchaseRequestData): boolean {
    return PurchaseHandler.requestData === requestData;
  }

  /** Tells how the checkout ended, once for each request. */
  static complete(isComplete: boolean, errorCode?: string): void {
    const { requestData } = PurchaseHandler;
    if (!requestData) {
      Logger.warn('결제 요청 데이터가 없습니다.');
      return;
    }
    PurchaseHandler.settle({ isComplete, errorCode, requestData });
  }

  /** Tells that the checkout was left. */
  static close(): void {
    PurchaseHandler.settle({ isComplete: false });
  }

  /** A handler may already ask for the next purchase: what it stores and adds belongs to that one. */
  private static settle(result: PurchaseResult): void {
    PurchaseHandler.requestData = undefined;
    PurchaseHandler.eventHandlers.call(result);
  }
}
