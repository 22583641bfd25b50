/*
 * Maps each page kind to the function that opens it: all kinds start with the general web view,
 * then five get an opener of their own, with `Wish` sharing the one of `Cart`.
 */
import { WebViewPage } from '#/addresses/web-view-pages';
import { useOpenCartWebView, useOpenEventWebView, useOpenReviewWebView, useOpenSecedeWebView, useOpenWebView } from './openers';

type OpenPage = (page: { url: string; headerTitle?: string }) => void;

/** Opens a page of each kind in the web-view screen that suits it. */
export function useWebViewPageRoutes(): Record<WebViewPage, OpenPage> {
  const openWebView = useOpenWebView();
  const openCart = useOpenCartWebView();
  const openEvent = useOpenEventWebView();
  const openReview = useOpenReviewWebView();
  const openSecede = useOpenSecedeWebView();
  // Built from the enum's values, so a kind without its own opener still opens. It has to be
  // spread first, or it would overwrite the openers below.
  const generic = Object.fromEntries(Object.values(WebViewPage).map(kind => [kind, openWebView]));
  return {
    ...(generic as Record<WebViewPage, OpenPage>),
    Cart: openCart,
    Event: openEvent,
    Review: openReview,
    Secede: openSecede,
    Wish: openCart,
  };
}
