import type { Ref } from 'react';
import type { WebViewMessageEvent, WebViewProps } from 'react-native-webview';

type PlatformHandler<Name extends keyof WebViewProps> = NonNullable<WebViewProps[Name]>;

export type LoadEvent = Parameters<PlatformHandler<'onLoad'>>[0];
export type ProgressEvent = Parameters<PlatformHandler<'onLoadProgress'>>[0];
type PlatformLoadRequest = Parameters<PlatformHandler<'onShouldStartLoadWithRequest'>>[0];
export type LoadRequest = Pick<PlatformLoadRequest, 'url'> & Partial<PlatformLoadRequest>;

export interface WebViewHandle {
  /** Tells the page that it is shown again. */
  onResume(): void;
}

/** What a screen may add to how its pages load. */
export interface PageLoadProps extends Pick<
  WebViewProps,
  'onLoad' | 'onLoadStart' | 'onLoadProgress' | 'onNavigationStateChange' | 'onError'
> {
  url: string;
  onLoadTitle?: (title: string) => void;
  /** The screen may refuse an address before the app decides where it opens. */
  onShouldStartLoadWithRequest?: (request: LoadRequest) => boolean;
  /** The screen may keep the toolbar's buttons off. */
  canGoBack?: (event: ProgressEvent) => boolean;
  canGoForward?: (event: ProgressEvent) => boolean;
}

/** Whatever isn't named in these goes to the platform's web view and wins over the app's settings. */
export interface Props extends PageLoadProps, Omit<WebViewProps, keyof PageLoadProps | 'source' | 'onMessage' | 'ref'> {
  /** Called first with every message of a store page; true when the screen dealt with it. */
  onMessage?: (event: WebViewMessageEvent) => boolean | void;
  isBrowsingFeatureEnabled?: boolean;
  /** Message names that the screen adds to the ones that pages are told. */
  webViewCallbackValues?: readonly string[];
  /** False while the screen shows something else in its place: the back key then isn't for this page. */
  isShown?: boolean;
  ref?: Ref<WebViewHandle>;
}
