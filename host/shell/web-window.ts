import { state } from '../phone/memory';

/** A web page that the phone itself shows: in its browser, or in a window of the host app. */
export interface WebWindow {
  look: 'browser' | 'window' | 'sheet';
  title: string;
  url: string;
  close(result?: unknown): void;
}

export const webWindow = state<WebWindow | null>(null);

/** Resolves when the window has closed, with the result that its page reported. */
export function openPage(page: Omit<WebWindow, 'close'>): Promise<unknown> {
  webWindow.get()?.close();
  return new Promise(resolve => {
    const opened: WebWindow = {
      ...page,
      close(result = null) {
        if (webWindow.get() === opened) webWindow.set(null);
        resolve(result);
      },
    };
    webWindow.set(opened);
  });
}
