/*
 * Shows a web page inside a React view and reports its loading, errors and messages through props.
 * One Page is made at mount and lives until unmount or until its process is ended. Its callbacks
 * read the newest props from a ref, and a second effect loads the address or text in `source`. The
 * callbacks also choose what covers the page: a loading view, an error view or nothing. The ref
 * methods act on the same Page and do nothing once it is gone.
 */
import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState, type ReactElement, type Ref } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native-web';
import { device } from '../phone/device';
import { useDevice } from '../phone/use-value';
import { Linking } from '../toolkit/linking';
import { Page, type PageState } from '../web/page';
import { processes } from '../web/processes';

/** "react-native-webview" in the browser: the same props, ref methods and events, with pages in frames. */

type Event<Fields = object> = { nativeEvent: PageState & Fields };
type Source = { uri?: string; method?: string; headers?: Record<string, string>; body?: string; html?: string };

interface Props {
  source?: Source;
  style?: unknown;
  containerStyle?: unknown;
  userAgent?: string;
  originWhitelist?: readonly string[];
  injectedJavaScript?: string;
  injectedJavaScriptBeforeContentLoaded?: string;
  startInLoadingState?: boolean;
  /** Whether Android darkens light pages. */
  forceDarkOn?: boolean;
  renderLoading?: () => ReactElement;
  renderError?: (domain: string | undefined, code: number, description: string) => ReactElement;
  onShouldStartLoadWithRequest?: (request: object) => boolean;
  onNavigationStateChange?: (state: PageState) => void;
  onLoadStart?: (event: Event) => void;
  onLoadProgress?: (event: Event<{ progress: number }>) => void;
  onLoad?: (event: Event) => void;
  onLoadEnd?: (event: Event) => void;
  onError?: (event: Event<{ code: number; description: string }>) => void;
  onHttpError?: (event: Event<{ statusCode: number; description: string }>) => void;
  onMessage?: (event: Event<{ data: string }>) => void;
  onContentProcessDidTerminate?: (event: Event) => void;
  onRenderProcessGone?: (event: Event<{ didCrash: boolean }>) => void;
  testID?: string;
  ref?: Ref<WebViewHandle>;
}

interface WebViewHandle {
  goBack(): void;
  goForward(): void;
  reload(): void;
  stopLoading(): void;
  injectJavaScript(script: string): void;
  postMessage(data: string): void;
  requestFocus(): void;
  clearCache(): void;
  clearHistory(): void;
}

/**
 * Puts a backslash before each character with a meaning in patterns, so "a.b" becomes "a\.b" and
 * its dot matches only a dot.
 */
const literally = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Whether the address may load in the web view. Other origins never do. */
function isListed(list: readonly string[], url: string): boolean {
  // Keeps the scheme and host and drops the path, so entries are compared with the origin alone.
  // An address without a scheme gives empty text.
  const origin = /^[a-z][a-z0-9+\-.]+:(\/\/)?[^/]*/i.exec(url)?.[0] ?? '';
  // Each star in an entry stands for any run of characters, and the text between stars is matched
  // literally.
  return ['about:blank', ...list].some(entry => new RegExp(`^${entry.split('*').map(literally).join('.*')}`).test(origin));
}

/**
 * Failures end as a warning, so callers can ignore the promise.
 */
async function handOver(url: string): Promise<void> {
  try {
    if (await Linking.canOpenURL(url)) await Linking.openURL(url);
  } catch (error) {
    console.warn('Error opening URL:', error);
  }
}

/**
 * One value holds the state, so the loading and error views can't show together.
 */
type Shown = { view: 'loading' | 'page' } | { view: 'error'; code: number; description: string };

export function WebView({ ref, ...props }: Props) {
  const { source, style, containerStyle, testID, startInLoadingState = false } = props;
  const place = useRef<HTMLElement>(null);
  const page = useRef<Page | null>(null);
  // The Page outlives many renders, and its callbacks would otherwise keep the props of the first
  // one.
  const latest = useRef(props);
  const [shown, setShown] = useState<Shown>({ view: startInLoadingState ? 'loading' : 'page' });
  useLayoutEffect(() => {
    latest.current = props;
  });

  // Runs once per mount. `userAgent` is read only here, so a later change has no effect, while the
  // other options are functions that read the current props when called.
  useLayoutEffect(() => {
    const event = <Fields extends object>(state: PageState, fields: Fields) => ({
      nativeEvent: { ...state, ...fields },
      persist: () => {},
    });
    const opened = new Page({
      place: place.current!,
      userAgent: latest.current.userAgent,
      isDarkForced: () => Boolean(latest.current.forceDarkOn) && device().os === 'android',
      scriptBefore: () => latest.current.injectedJavaScriptBeforeContentLoaded,
      scriptAfter: () => latest.current.injectedJavaScript,
      mayLoad(request) {
        const { originWhitelist = ['http://*', 'https://*'], onShouldStartLoadWithRequest } = latest.current;
        // The list comes first: an address outside it goes to the system and never loads here, and
        // the app's callback isn't asked about it.
        if (isListed(originWhitelist, request.url)) {
          const { url, mainDocumentURL = url } = request;
          // A request without `mainDocumentURL` counts as one of the top frame.
          const facts = { mainDocumentURL, isTopFrame: url === mainDocumentURL, lockIdentifier: 0 };
          // Without a callback, or if it returns undefined, the page loads. Only a returned false
          // stops it.
          return onShouldStartLoadWithRequest?.({ ...request, ...facts }) ?? true;
        }
        void handOver(request.url);
        return false;
      },
      started(state) {
        latest.current.onLoadStart?.(event(state, {}));
        latest.current.onNavigationStateChange?.(state);
      },
      progressed: (state, progress) => latest.current.onLoadProgress?.(event(state, { progress })),
      loaded(state) {
        // Also removes an error view left by an earlier failure.
        setShown({ view: 'page' });
        latest.current.onLoad?.(event(state, {}));
        latest.current.onLoadEnd?.(event(state, {}));
        latest.current.onNavigationStateChange?.(state);
      },
      failed(state, error) {
        // Handlers run synchronously, so `preventDefault` in onError or onLoadEnd keeps the error
        // view away. A call after both have returned comes too late.
        let isHandled = false;
        const failure = { ...event(state, error), preventDefault: () => (isHandled = true) };
        latest.current.onError?.(failure);
        latest.current.onLoadEnd?.(failure);
        if (!isHandled) setShown({ view: 'error', ...error });
      },
      answered: (state, statusCode) => latest.current.onHttpError?.(event(state, { statusCode, description: '' })),
      messaged: (state, data) => latest.current.onMessage?.(event(state, { data })),
    });
    page.current = opened;
    const end = () => {
      const { onContentProcessDidTerminate, onRenderProcessGone } = latest.current;
      // Taken before the Page closes, so the event describes the page that was lost.
      const state = opened.state();
      opened.close();
      // On iOS the closed Page stays in the ref, so an app's `reload` still reaches it. Otherwise
      // the ref is cleared, and its methods do nothing until a new mount.
      if (device().os === 'ios') return onContentProcessDidTerminate?.(event(state, {}));
      page.current = null;
      onRenderProcessGone?.(event(state, { didCrash: false }));
    };
    // After `end` has run, unmounting closes the same Page again, so `close` must allow a second
    // call.
    processes.add(end);
    return () => {
      processes.delete(end);
      opened.close();
    };
  }, []);

  // The layout effect above has already stored the new props, so `isDarkForced` gives the new
  // answer here.
  useEffect(() => page.current?.chooseLook(), [props.forceDarkOn]);

  const { uri, html, method, body } = source ?? {};
  // Depends on the values inside `source`, so a new object with equal values loads nothing. `html`
  // wins over `uri`. New headers alone don't cause a load, but the next one uses them.
  useEffect(() => {
    const { headers } = latest.current.source ?? {};
    if (html !== undefined) page.current?.showText(html);
    // An app may copy the page's own address into `source`, which must not load it again.
    else if (uri && (method === 'POST' || uri !== page.current?.heading)) page.current?.load({ url: uri, method, headers, body });
  }, [uri, html, method, body]);

  useImperativeHandle(ref, () => {
    const again = (act: (opened: Page) => void) => () => {
      // Without `startInLoadingState`, an error view stays up during a reload until the page has
      // loaded.
      if (latest.current.startInLoadingState) setShown({ view: 'loading' });
      if (page.current) act(page.current);
    };
    return {
      goBack: () => page.current?.move(-1),
      goForward: () => page.current?.move(1),
      reload: again(opened => opened.reload()),
      stopLoading: () => page.current?.stop(),
      injectJavaScript: script => page.current?.run(script),
      postMessage: data => page.current?.post(data),
      requestFocus: () => place.current?.querySelector('iframe')?.focus(),
      // This and `clearHistory` exist so that apps can call them, but they have no effect.
      clearCache: () => {},
      clearHistory: () => {},
    };
  }, []);

  const isDark = useDevice().theme === 'dark';
  // The page's element stays mounted under both covers, because the Page received it at mount. The
  // default backgrounds apply only when the app doesn't draw the cover itself.
  return (
    <View style={[styles.container, containerStyle]}>
      <View ref={place} testID={testID} style={[styles.page, style]} />
      {shown.view === 'loading' && (
        <View pointerEvents="box-none" style={[styles.cover, !props.renderLoading && styles.ownCover]}>
          {props.renderLoading?.() ?? <ActivityIndicator />}
        </View>
      )}
      {shown.view === 'error' && (
        <View style={[styles.cover, !props.renderError && (isDark ? styles.ownDarkCover : styles.ownCover)]}>
          {props.renderError?.(undefined, shown.code, shown.description) ?? (
            <Text style={[styles.error, isDark && styles.darkError]}>{`페이지를 열 수 없습니다.\n${shown.description}`}</Text>
          )}
        </View>
      )}
    </View>
  );
}

export default WebView;

const styles = StyleSheet.create({
  container: { flex: 1, overflow: 'hidden' },
  page: { flex: 1, backgroundColor: '#fff' },
  cover: { ...StyleSheet.absoluteFillObject, alignItems: 'center', justifyContent: 'center' },
  ownCover: { backgroundColor: '#fff' },
  ownDarkCover: { backgroundColor: '#1a1a1a' },
  error: { color: '#525a61', fontSize: 15, lineHeight: 22, textAlign: 'center' },
  darkError: { color: '#a7aeb4' },
});
