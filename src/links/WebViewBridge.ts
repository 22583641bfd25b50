type Listener = () => void;

/** Reloads the store pages that the app shows, after something outside of them changed. */
export class WebViewBridge {
  private static listeners: Listener[] = [];

  static addRefreshListener(listener: Listener): void {
    WebViewBridge.listeners = [...WebViewBridge.listeners, listener];
  }

  static removeRefreshListener(listener: Listener): void {
    const at = WebViewBridge.listeners.indexOf(listener);
    WebViewBridge.listeners = WebViewBridge.listeners.filter((_, index) => index !== at);
  }

  static refresh(): void {
    for (const listener of WebViewBridge.listeners) listener();
  }
}
