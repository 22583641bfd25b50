import { appHeaders, localAddress, outsideAddress } from '../network';
import { pressBack } from '../toolkit/back-handler';
import { Alert } from '../toolkit/dialogs';

/** Makes a page's window behave as if it came from its outside address. */

export interface Visit {
  url: string;
  method?: string;
  headers?: Record<string, string>;
  body?: string;
}

interface Handlers {
  /** Called when a link, form or script of the page navigates. `isReplaced` overwrites the history entry. */
  leave(visit: Visit, how: 'click' | 'formsubmit' | 'other', isReplaced?: boolean): void;
  /** Called when a script of the page gives it another address without a load. */
  rename(url: string, isReplaced: boolean): void;
  message(data: string): void;
}

declare global {
  interface Window {
    ReactNativeWebView?: { postMessage(data: string): void };
    /** Lets scripts of pages open an address, including custom schemes. */
    __navigate?: (url: string) => void;
  }
}

/** Pictures, styles and scripts of a page have outside addresses too. */
export const locateParts = (html: string, pageUrl: string): string =>
  html.replace(
    /(\s(?:src|poster)|<link[^>]*?\shref)=(["'])((?:https?:)?\/[^"']*)\2/gi,
    (all, name: string, quote: string, address: string) =>
      // Addresses of the local server stay as they are.
      address.startsWith('/~') ? all : `${name}=${quote}${localAddress(new URL(address, pageUrl).href)}${quote}`,
  );

function formVisit(form: HTMLFormElement, submitter: HTMLElement | null, pageUrl: string): Visit {
  const url = new URL(outsideAddress(form.action, pageUrl));
  const fields = new URLSearchParams(new FormData(form, submitter) as unknown as Record<string, string>);
  if (form.method.toLowerCase() === 'post') {
    return { url: url.href, method: 'POST', headers: { 'Content-Type': 'application/x-www-form-urlencoded' }, body: String(fields) };
  }
  url.search = String(fields);
  return { url: url.href };
}

const POINTER_EVENTS = ['pointerdown', 'pointermove', 'pointerup', 'pointercancel'] as const;

/** Passes a page's pointer events on to the gestures around it, as a phone does. */
function passPointers(page: Window & typeof globalThis): void {
  const frame = page.frameElement as HTMLElement;
  // Elements outside the frame can't capture a pointer inside it.
  Object.assign(frame, { hasPointerCapture: () => true, setPointerCapture() {}, releasePointerCapture() {} });
  page.addEventListener('DOMContentLoaded', () => {
    page.document.documentElement.style.touchAction = 'pan-y pinch-zoom';
  });
  // Keeps the mouse from dragging links and pictures away.
  page.addEventListener('dragstart', event => event.preventDefault());
  for (const type of POINTER_EVENTS) {
    page.addEventListener(type, ({ pointerId, pointerType, isPrimary, button, buttons, clientX, clientY }) => {
      const { x, y } = frame.getBoundingClientRect();
      const place = { clientX: clientX + x, clientY: clientY + y };
      frame.dispatchEvent(new PointerEvent(type, { bubbles: true, pointerId, pointerType, isPrimary, button, buttons, ...place }));
    });
  }
}

/** Prepares the window of an empty frame, before any of the page is in it. */
export function equip(page: Window & typeof globalThis, pageUrl: string, { leave, rename, message }: Handlers): void {
  const go = (address: string, how: 'click' | 'other', isReplaced = false) =>
    leave({ url: outsideAddress(address, pageUrl) }, how, isReplaced);
  page.ReactNativeWebView = { postMessage: data => message(String(data)) };
  page.__navigate = url => go(url, 'other');
  // The browser's own `alert` would block the whole phone.
  page.alert = text => Alert.alert(String(text));
  page.open = url => {
    if (url) go(String(url), 'other');
    return null;
  };
  const own = page.fetch.bind(page);
  page.fetch = (input, init) => {
    if (input instanceof page.Request) return own(input, init);
    return own(localAddress(outsideAddress(String(input), pageUrl)), {
      ...init,
      headers: { ...appHeaders(), ...(init?.headers as object) },
    });
  };

  page.addEventListener('click', event => {
    const link = (event.target as Element | null)?.closest?.('a[href]') as HTMLAnchorElement | null;
    if (!link || event.defaultPrevented || link.getAttribute('href')?.startsWith('#')) return;
    event.preventDefault();
    go(link.getAttribute('href')!, 'click');
  });
  page.addEventListener('submit', event => {
    if (event.defaultPrevented) return;
    event.preventDefault();
    leave(formVisit(event.target as HTMLFormElement, event.submitter, pageUrl), 'formsubmit');
  });
  page.navigation.addEventListener('navigate', event => {
    const { destination, hashChange, downloadRequest, navigationType } = event;
    const isReplaced = navigationType === 'replace';
    if (destination.sameDocument && navigationType !== 'traverse') rename(outsideAddress(destination.url, pageUrl), isReplaced);
    if (destination.sameDocument || hashChange || downloadRequest !== null || !event.cancelable) return;
    event.preventDefault();
    go(destination.url, 'other', isReplaced);
  });
  passPointers(page);
  page.addEventListener('keydown', event => event.key === 'Escape' && !event.isComposing && pressBack());
}
