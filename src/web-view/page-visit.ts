import { getUrlType, isAppPage } from '#/addresses/page-kinds';
import { isDavaveziziUrl, isLoginUrl, isVerifyAdultUrl, isWebViewPages } from '#/addresses/store-pages';
import { isOnStoreHost, isStoreAddress } from '#/addresses/url-patterns';
import { AppPagePaths } from '#/addresses/web-view-pages';

/** Whether the app shows the address itself, in a web view or in a screen of its own. */
const isInAppUrl = (url: string): boolean =>
  isOnStoreHost(url) && (isWebViewPages(url) || isAppPage(getUrlType(AppPagePaths, url)) || isDavaveziziUrl(url));

/** What a web view remembers of the pages it showed, to know what to do when the user comes back to it. */
export class PageVisit {
  /** A page has loaded, or what was to be the first one opened elsewhere. */
  hasLoaded = false;
  /** No page but a login page has loaded so far. */
  isLoginPageOnly: boolean;
  /** The user left to be verified as an adult, and the web view has nothing to show before that. */
  isAdultVerificationPending = false;
  /** Somebody signed in or out since the page began to load. */
  isForOtherAccount = false;
  /** What asks for an address is a page or a server of the store. */
  isStoreInFront: boolean;
  /** The first address opened outside of the app. */
  readonly hasLeftApp: boolean;
  private isFirstPageElsewhere = false;

  constructor(firstUrl: string) {
    const isInApp = isInAppUrl(firstUrl);
    this.isStoreInFront = isStoreAddress(firstUrl);
    this.isLoginPageOnly = isInApp;
    this.hasLeftApp = !isInApp;
  }

  /** There is nothing here to come back to. */
  get isOver(): boolean {
    return this.hasLeftApp || this.isFirstPageElsewhere;
  }

  accountChanged(): void {
    this.isForOtherAccount = true;
  }

  /** Android tells of a load only once its page is there: a stranger's server may have sent it on to any address by then. */
  loadAllowed(url: string): void {
    if (!isOnStoreHost(url)) this.isStoreInFront = false;
  }

  loadStarted(url: string): void {
    this.isForOtherAccount = false;
    // A page of others counts from the start, the store's only once it is there: until then the one before still asks.
    this.isStoreInFront &&= isStoreAddress(url);
  }

  markLoaded(): void {
    this.hasLoaded = true;
  }

  /** The page itself is there, with nothing of it read yet: it may go to an address at once. */
  pageBegan(url: string): void {
    this.isStoreInFront = isStoreAddress(url);
  }

  /** No proof of what is there: on iOS a page can name the one that it is about to go to. */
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

  /** Whether what opened, a screen of the app or the browser, took the place of the first page. */
  openedElsewhere(): boolean {
    if (this.hasLoaded) return false;
    this.hasLoaded = true;
    this.isFirstPageElsewhere = true;
    return true;
  }
}
