import { ListenerList } from '#/base/ListenerList';

/** Reloads the store pages that the app shows, after something outside of them changed. */
export class WebViewBridge {
  private static readonly listeners = new ListenerList();

  static addRefreshListener(listener: () => void): void {
    WebViewBridge.listeners.add(listener);
  }

  static removeRefreshListener(listener: () => void): void {
    WebViewBridge.listeners.remove(listener);
  }

  static refresh(): void {
    WebViewBridge.listeners.call();
  }
}
