// Every screen that isn't drawn at once when the app opens. Their code comes after the first tab: see later.tsx.
export { CartWebView } from '#/screens/web-views/cart/CartWebView';
export { InterestContentsEditList } from '#/screens/library/followed/InterestContentsEditList';
export { InterestContentsSheet } from '#/screens/library/followed/InterestContentsSheet';
export { RecentReadEditList } from '#/screens/library/recent/RecentReadEditList';
export { ContentsSearch } from '#/screens/search/ContentsSearch';
export { ContentsSearchSheet } from '#/screens/search/ContentsSearchSheet';
export { EventWebView } from '#/screens/web-views/EventWebView';
export { KeywordFinder } from '#/screens/web-views/KeywordFinder';
export { Preview } from '#/screens/web-views/Preview';
export { ReviewWebView } from '#/screens/web-views/ReviewWebView';
export { WebView } from '#/screens/web-views/WebView';
export { LibraryFilterSheet } from '#/screens/library/filter/LibraryFilterSheet';
export { Library } from '#/screens/library/host/Library';
export { PurchaseWebView } from '#/screens/purchase/PurchaseWebView';
export { CommentsNavigator } from './CommentsNavigator';
export { ContentsHomeNavigator } from './ContentsHomeNavigator';
