import { ListenerList } from '#/base/ListenerList';

/** Reloads the store pages that the app shows, after something outside of them changed. */
export class WebViewBridge {
  private static readonly listeners = new ListenerList();

  static addRefreshListener(listener: () => void): () => void {
    return WebViewBridge.listeners.add(listener);
  }

  static refresh(): void {
    WebViewBridge.listeners.call();
  }
}
