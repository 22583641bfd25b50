import { appHeaders, localAddress, outsideAddress } from '../network';
import { device } from '../phone/device';
import { storePath } from '../phone/store';
import { equip, locateParts, type Visit } from './page-window';

/** A browser tab, which loads each page into a new frame and keeps the history. */

export interface PageState {
  url: string;
  title: string;
  loading: boolean;
  canGoBack: boolean;
  canGoForward: boolean;
}

interface PageOptions {
  place: HTMLElement;
  userAgent?: string;
  isDarkForced?(): boolean;
  /** Script that runs before those of the page. */
  scriptBefore(): string | undefined;
  scriptAfter(): string | undefined;
  /** Returns `false` to refuse an address. `mainDocumentURL` is the address of the page around a frame. */
  mayLoad(
    request: PageState & { mainDocumentURL?: string; navigationType: 'click' | 'formsubmit' | 'other' | 'reload' | 'backforward' },
  ): boolean;
  started(state: PageState): void;
  progressed(state: PageState, progress: number): void;
  loaded(state: PageState): void;
  failed(state: PageState, error: { code: number; description: string }): void;
  answered(state: PageState, statusCode: number): void;
  messaged(state: PageState, data: string): void;
}

type Frame = HTMLIFrameElement & { contentWindow: Window & typeof globalThis };
type How = Parameters<PageOptions['mayLoad']>[0]['navigationType'];

/** A frame reports navigations only after it has loaded an address, so each starts with this empty page. */
const EMPTY = storePath('control', '/empty');

const BLANK = 'about:blank';

/** Time until the app hears that a page has changed its address. */
const NEWS_MS = 50;

/** The title of a page without one: on Android its address. */
const titleFor = (url: string) => (device().os === 'android' ? url : '');

const TURNED_ROUND =
  'html { background: #fff; filter: invert(0.9) hue-rotate(180deg) } img, video { filter: invert(1) hue-rotate(180deg) }';

// Pages use the real timer, even when a test fakes the app's.
const after = globalThis.setTimeout;

async function emptyFrame(place: HTMLElement): Promise<Frame> {
  const frame = document.createElement('iframe') as Frame;
  frame.style.cssText = 'position: absolute; inset: 0; width: 100%; height: 100%; border: 0; opacity: 0';
  frame.src = EMPTY;
  await new Promise(resolve => {
    // A frame that is written to during its load event never fires another.
    frame.addEventListener('load', () => after(resolve, 0), { once: true });
    place.append(frame);
  });
  return frame;
}

export class Page {
  private frame: Frame | null = null;
  private history: Visit[] = [];
  private at = -1;
  private title = '';
  private isLoading = false;
  /** The address that is shown or loading. */
  heading = '';
  private running: AbortController | null = null;
  /** The visit that failed and its place in the history, for a reload to try again. */
  private failure: { visit: Visit; at: number } | null = null;

  constructor(private readonly options: PageOptions) {}

  state(url = this.history[this.at]?.url ?? ''): PageState {
    return {
      url,
      title: this.title,
      loading: this.isLoading,
      canGoBack: this.at > 0,
      canGoForward: this.at < this.history.length - 1,
    };
  }

  /**
   * Loads an address. `at` is its place in the history, by default a new one. Android calls `mayLoad` only if the page
   * itself navigates.
   */
  load(visit: Visit, how: How = 'other', at = this.at + 1, isFromPage = false): void {
    const isAsked = isFromPage || device().os === 'ios';
    if (isAsked && !this.options.mayLoad({ ...this.state(visit.url), navigationType: how })) return;
    this.stop();
    void this.show(visit, at, (this.running = new AbortController()));
  }

  private async show(visit: Visit, at: number, running: AbortController): Promise<void> {
    const { url, method, headers, body } = visit;
    const { options } = this;
    this.isLoading = true;
    this.failure = null;
    this.heading = url;
    if (this.at < 0) this.title = titleFor(url);
    // Android reports the start of a load only once the page has arrived.
    const isTold = device().os === 'ios';
    if (isTold) options.started(this.state(url));
    options.progressed(this.state(url), 0.1);
    let answer: Response;
    let html: string;
    try {
      if (!device().isOnline) throw new Error('net::ERR_INTERNET_DISCONNECTED');
      const type = body && device().os === 'android' ? { 'Content-Type': 'application/x-www-form-urlencoded' } : undefined;
      const sent = { ...appHeaders(options.userAgent), ...type, ...headers };
      answer = await fetch(localAddress(url), { method, headers: sent, body: body || undefined, signal: running.signal });
      html = await answer.text();
    } catch (error) {
      if (running.signal.aborted) return;
      this.isLoading = false;
      this.failure = { visit, at };
      // Android first reports a failed load as finished.
      if (device().os === 'android') {
        this.title = titleFor(url);
        options.loaded(this.state(url));
      }
      const code = device().os === 'ios' ? -1009 : -2;
      return options.failed(this.state(url), { code, description: (error as Error).message });
    }
    if (running.signal.aborted) return;
    // The app can also refuse the address of a redirect.
    const landed = answer.redirected ? outsideAddress(answer.url, url) : url;
    if (landed !== url && !options.mayLoad({ ...this.state(landed), navigationType: 'other' })) {
      this.isLoading = false;
      return;
    }
    // Going back repeats a request with its body. After a redirect, the history has only the target's address.
    const entry = answer.redirected ? { url: landed } : visit;
    this.arrive(entry, at);
    this.title = titleFor(landed);
    if (!isTold) options.started(this.state());
    options.progressed(this.state(), 0.5);
    await this.write(html, landed);
    if (answer.status >= 400) options.answered(this.state(), answer.status);
  }

  private async write(html: string, url: string): Promise<void> {
    const { options } = this;
    const running = this.running;
    const frame = await emptyFrame(options.place);
    if (running !== this.running) return frame.remove();
    const old = this.frame;
    this.frame = frame;
    const page = frame.contentWindow;
    const isCurrent = () => this.frame === frame;
    page.document.open();
    // The page gets its own address before it runs, so that scripts can read the query. HTML from the app has none.
    if (url !== BLANK) page.history.replaceState(null, '', localAddress(url));
    equip(page, url, {
      leave: (visit, how, isReplaced) => isCurrent() && this.load(visit, how, isReplaced ? this.at : undefined, true),
      rename: (address, isReplaced) => isCurrent() && this.rename(address, isReplaced),
      // The next page may be loading already, so the sender's address is set here.
      message: data => isCurrent() && options.messaged({ ...this.state(), url }, data),
    });
    frame.style.opacity = '';
    this.run(options.scriptBefore());
    page.addEventListener('DOMContentLoaded', () => isCurrent() && this.chooseLook());
    const loaded = () => {
      if (!isCurrent()) return;
      old?.remove();
      this.title = page.document.title || titleFor(url);
      this.run(options.scriptAfter());
      this.isLoading = false;
      options.progressed(this.state(), 1);
      options.loaded(this.state());
    };
    page.addEventListener('load', loaded, { once: true });
    page.document.write(locateParts(this.withoutRefusedFrames(html, url), url));
    page.document.close();
  }

  /** Sets the address in front and its place in the history. A new place ends the way forward. */
  private arrive(visit: Visit, at: number): void {
    this.history = at > this.at ? [...this.history.slice(0, at), visit] : this.history.with(at, visit);
    this.at = at;
    this.heading = visit.url;
  }

  /** Android reports the new address as the start of a load, iOS as its end. */
  private rename(url: string, isReplaced: boolean): void {
    this.arrive({ url }, isReplaced ? this.at : this.at + 1);
    const state = this.state();
    after(() => (device().os === 'ios' ? this.options.loaded(state) : this.options.started(state)), NEWS_MS);
  }

  /** iOS asks the app about the frames inside a page too. */
  private withoutRefusedFrames(html: string, mainDocumentURL: string): string {
    if (device().os !== 'ios') return html;
    return html.replace(/(<iframe[^>]*?\s)(src=(["'])(.*?)\3|srcdoc=)/gi, (frame, start, source, _, address = 'about:srcdoc') => {
      const state = this.state(outsideAddress(address, mainDocumentURL));
      const isAdmitted = this.options.mayLoad({ ...state, mainDocumentURL, navigationType: 'other' });
      return isAdmitted ? frame : `${start}data-${source}`;
    });
  }

  /** Applies Android's forced dark rendering: a page's own dark look, or else inverted colours. */
  chooseLook(): void {
    const page = this.frame?.contentWindow;
    // `head` may be missing until the page is parsed. DOMContentLoaded then calls this again.
    if (!page || page.document.readyState === 'loading') return;
    const { document } = page;
    document.getElementById('forced-dark')?.remove();
    if (this.options.isDarkForced?.()) {
      const hasDarkLook = document.querySelector<HTMLMetaElement>('meta[name="color-scheme"]')?.content.includes('dark');
      const style = document.createElement('style');
      style.id = 'forced-dark';
      style.textContent = hasDarkLook ? 'html { color-scheme: dark !important }' : TURNED_ROUND;
      document.head.append(style);
    }
    // Browsers put an opaque background behind a transparent page whose colour scheme isn't that of its frame.
    this.frame!.style.colorScheme = page.getComputedStyle(document.documentElement).colorScheme;
  }

  showText(html: string): void {
    this.history = [{ url: BLANK }];
    this.at = 0;
    void this.write(html, BLANK);
  }

  run(script: string | undefined): void {
    if (!script || !this.frame) return;
    try {
      this.frame.contentWindow.eval(script);
    } catch (error) {
      console.error('A script for the page failed', error);
    }
  }

  /** Sends a message to the page, which may listen on its document or on its window. */
  post(data: string): void {
    const page = this.frame?.contentWindow;
    page?.document.dispatchEvent(new page.MessageEvent('message', { data, bubbles: true }));
  }

  move(steps: number): void {
    const at = this.at + steps;
    const visit = this.history[at];
    if (visit) this.load(visit, 'backforward', at);
  }

  reload(): void {
    const { visit, at } = this.failure ?? { visit: this.history[this.at], at: this.at };
    if (visit) this.load(visit, 'reload', at);
  }

  stop(): void {
    this.running?.abort();
    this.running = null;
    this.isLoading = false;
  }

  close(): void {
    this.stop();
    this.frame?.remove();
    this.frame = null;
  }
}
