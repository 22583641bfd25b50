import type { Ref } from 'react';
import type { WebViewMessageEvent, WebViewProps } from 'react-native-webview';

/** Makes the platform's web view pass every address to the app's own rules. */
export const ANY_ORIGIN = ['*'];

type PlatformHandler<Name extends keyof WebViewProps> = NonNullable<WebViewProps[Name]>;

export type LoadEvent = Parameters<PlatformHandler<'onLoad'>>[0];
export type ProgressEvent = Parameters<PlatformHandler<'onLoadProgress'>>[0];
type PlatformLoadRequest = Parameters<PlatformHandler<'onShouldStartLoadWithRequest'>>[0];
export type LoadRequest = Pick<PlatformLoadRequest, 'url'> & Partial<PlatformLoadRequest>;

export interface WebViewHandle {
  /** Tells the page that it is shown again. */
  onResume(): void;
}

export interface PageLoadProps extends Pick<
  WebViewProps,
  'onLoad' | 'onLoadStart' | 'onLoadProgress' | 'onNavigationStateChange' | 'onError'
> {
  url: string;
  onLoadTitle?: (title: string) => void;
  /** Called before the app decides where an address opens. `false` refuses the address. */
  onShouldStartLoadWithRequest?: (request: LoadRequest) => boolean;
  /** `false` disables the toolbar's back or forward button. */
  canGoBack?: (event: ProgressEvent) => boolean;
  canGoForward?: (event: ProgressEvent) => boolean;
}

/** Other props go to the platform's web view and override the app's settings. */
export interface Props extends PageLoadProps, Omit<WebViewProps, keyof PageLoadProps | 'source' | 'onMessage' | 'ref'> {
  /** Called first with every message of a store page. `true` means that the screen has handled it. */
  onMessage?: (event: WebViewMessageEvent) => boolean | void;
  isBrowsingFeatureEnabled?: boolean;
  /** Messages that only this screen handles. Pages receive these names along with the app's own. */
  webViewCallbackValues?: readonly string[];
  /** Opens the first page again. By default, in a new web view. */
  restart?: () => void;
  /** Does the same after the system has ended the page's process, but not again and again. */
  reopen?: () => void;
  /** A web view that isn't shown ignores the back key. */
  isShown?: boolean;
  ref?: Ref<WebViewHandle>;
}
