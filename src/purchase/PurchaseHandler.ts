import { ListenerList } from '#/base/ListenerList';
import { Logger } from '#/base/Logger';
import type { PurchaseRequestData } from '#/models/book/purchase-request';

export interface PurchaseResult {
  /** Whether something was bought. */
  isComplete: boolean;
  errorCode?: string;
  /** Missing if the user left the checkout. */
  requestData?: PurchaseRequestData;
}

type EventHandler = (result: PurchaseResult) => void;

/** Passes the purchase in progress to the checkout, and its outcome to all handlers. */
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

  /** Returns false once another request has replaced this one. */
  static isInProgress(requestData: PurchaseRequestData): boolean {
    return PurchaseHandler.requestData === requestData;
  }

  /** Reports how the checkout ended, once for each request. */
  static complete(isComplete: boolean, errorCode?: string): void {
    const { requestData } = PurchaseHandler;
    if (!requestData) {
      Logger.warn('결제 요청 데이터가 없습니다.');
      return;
    }
    PurchaseHandler.settle({ isComplete, errorCode, requestData });
  }

  /** Reports that the user left the checkout. */
  static close(): void {
    PurchaseHandler.settle({ isComplete: false });
  }

  /** A handler may start the next purchase: the request and handlers that it adds belong to that one. */
  private static settle(result: PurchaseResult): void {
    PurchaseHandler.requestData = undefined;
    PurchaseHandler.eventHandlers.call(result);
  }
}
