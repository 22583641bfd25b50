import { getUrlType, isAppPage } from '#/addresses/page-kinds';
import { isDavaveziziUrl, isLoginUrl, isVerifyAdultUrl, isWebViewPages } from '#/addresses/store-pages';
import { isOnStoreHost, isStoreAddress } from '#/addresses/url-patterns';
import { AppPagePaths } from '#/addresses/web-view-pages';

/** Whether the app shows the address, in a web view or a screen of its own. Others open in the browser. */
export const isInAppUrl = (url: string): boolean =>
  isOnStoreHost(url) && (isWebViewPages(url) || isAppPage(getUrlType(AppPagePaths, url)) || isDavaveziziUrl(url));

/** Remembers what a web view has shown, to decide what happens when the user comes back to it. */
export class PageVisit {
  /** A first page that opened outside the web view counts as loaded. */
  hasLoaded = false;
  /** Whether no page but a login page has loaded so far. */
  isLoginPageOnly: boolean;
  /** Whether the user has left for an adult verification, and the web view has nothing to show without it. */
  isAdultVerificationPending = false;
  /** Whether the page has opened another app, such as one that confirms the user's age. */
  hasOpenedApp = false;
  /** Whether a login that the page has started is still open. */
  isLoginPending = false;
  /** Whether the system has ended the page's process. */
  isBlank = false;
  /** Whether a user has signed in or out since the page began to load. */
  isForOtherAccount = false;
  /** Whether a user has signed out since the first page opened. */
  hasUserLeft = false;
  /** Whether a page or server of the store requests the next address. */
  isStoreInFront: boolean;
  /** Whether the first address opened outside the app. */
  readonly hasLeftApp: boolean;
  private isFirstPageElsewhere = false;

  constructor(firstUrl: string) {
    const isInApp = isInAppUrl(firstUrl);
    this.isStoreInFront = isStoreAddress(firstUrl);
    this.isLoginPageOnly = isInApp;
    this.hasLeftApp = !isInApp;
  }

  /** Whether the web view has nothing to show when the user comes back. */
  get isOver(): boolean {
    return this.hasLeftApp || this.isFirstPageElsewhere;
  }

  appOpened(): void {
    this.hasOpenedApp = true;
  }

  loginChanged(isPending: boolean): void {
    this.isLoginPending = isPending;
  }

  processEnded(): void {
    this.isBlank = true;
  }

  accountChanged(): void {
    this.isForOtherAccount = true;
  }

  /** Called when the page is hidden because its user has left. A cancelled login then closes the web view. */
  userLeft(): void {
    this.hasUserLeft = true;
    this.isForOtherAccount = true;
    this.isLoginPageOnly = true;
  }

  /** Resets `isStoreInFront` before a foreign address loads, since Android reports the load only after any redirects. */
  loadAllowed(url: string): void {
    if (!isOnStoreHost(url)) this.isStoreInFront = false;
  }

  loadStarted(url: string): void {
    this.isBlank = false;
    this.isForOtherAccount = false;
    // A foreign page resets `isStoreInFront` now. A store page sets it only in `pageBegan`, since the old page can
    // request addresses until then.
    this.isStoreInFront &&= isStoreAddress(url);
  }

  markLoaded(): void {
    this.hasLoaded = true;
  }

  /** Called before any content of a new page is read, since the page may request another address at once. */
  pageBegan(url: string): void {
    this.isStoreInFront = isStoreAddress(url);
  }

  /** `url` proves nothing: on iOS a page can name the address that it is about to open. */
  pageLoaded(url: string): void {
    this.hasLoaded = true;
    if (!url) return;
    this.isAdultVerificationPending = this.isLoginPageOnly && isVerifyAdultUrl(url);
    this.isLoginPageOnly &&= isLoginUrl(url);
  }

  adultVerificationOpened(): void {
    this.hasLoaded = true;
    this.isAdultVerificationPending = this.isLoginPageOnly;
  }

  /** Called when an address opens in an app screen or the browser. Returns whether that replaced the first page. */
  openedElsewhere(): boolean {
    if (this.hasLoaded) return false;
    this.hasLoaded = true;
    this.isFirstPageElsewhere = true;
    return true;
  }
}
