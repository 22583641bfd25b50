/*
 * Listens for requests from the host and answers each by opening a screen, a tab or a link.
 * `useHostRequest` ties a bridge event to a handler for as long as the component is mounted, and
 * handlers ignore payloads that lack what they need. The request for an author's books takes
 * longer: the event stores the request, the stored request loads the books, and an effect opens
 * the list once there are some.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { isDeeplink } from '#/addresses/deeplinks';
import { convertQuvoUrl } from '#/addresses/urls';
import { ContentsHomeSectionTitle } from '#/analytics/names';
import { AdultOption } from '#/api/graphql/enums';
import { getDateTimeString } from '#/base/date';
import { RouteName, TabBarRouteName } from '#/base/route-names';
import type { AuthorsOtherContentsRequest } from '#/bridges/host-contract';
import { fire } from '#/bridges/host-module';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { navigate, push } from '#/context/navigate';
import { useOpenBookDavavezizi } from '#/context/store-home/open-genre-home';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useLinkOpenQuvo } from '#/links/useLinkOpenQuvo';
import { type AuthorSection, useLoadAuthorBooks } from '#/screens/book-detail/data/shelves/author-books';
import { followScreen } from '#/store/late-answers';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';

type Registration<Payload> = (listener: (payload: Payload) => void) => { remove(): void };

/**
 * Registers once and still calls the newest `open`. `register` must be the same function on each
 * render, such as a bridge method: an inline arrow would remove and add the listener every time.
 */
function useHostRequest<Payload>(register: Registration<Payload>, open: (payload: Payload) => unknown): void {
  const openNow = useStableCallback(open);
  useEffect(() => {
    const subscription = register(payload => fire(openNow(payload)));
    return () => subscription.remove();
  }, [register, openNow]);
}

function useOpenAuthorVerticalBookList() {
  const navigation = useNavigation();
  return (params: { sectionList: readonly AuthorSection[]; title: string }) =>
    push(navigation, RouteName.ContentsHomeStack, { screen: RouteName.ContentsHomeAuthorBookList, params });
}

/** Opens an author's other works once they are loaded, unless the user has left the screen by then. */
function useAuthorBookListRequest(): void {
  const [request, setRequest] = useState<AuthorsOtherContentsRequest & { askedAt: string }>();
  // Set while a request waits for its books, and empty otherwise. It is a ref because clearing it
  // needn't cause a render.
  const isWaitedFor = useRef<() => boolean>(undefined);
  const openList = useOpenAuthorVerticalBookList();
  const adultOption = (request?.adultOption ?? AdultOption.AppAll) as AdultOption;
  // The time of the request makes each request load the books again.
  const sectionList = useLoadAuthorBooks(request?.authors ?? [], adultOption, request?.askedAt).sections.filter(
    ({ initialBooks }) => initialBooks.length,
  );

  useHostRequest(ScreenBridge.registerAuthorsOtherContentsRequestEventListener, ({ authors, adultOption: asked }) => {
    if (!authors) return;
    // Taken when the request arrives, so that the later check compares the screen of that moment
    // with the current one. A newer request replaces the one still waiting.
    isWaitedFor.current = followScreen();
    setRequest({ authors, adultOption: asked, askedAt: getDateTimeString() });
  });

  const hasBooks = sectionList.length > 0;
  const openIfRequested = useStableCallback(() => {
    if (!isWaitedFor.current || !hasBooks) return;
    const isSameScreen = isWaitedFor.current();
    // Cleared before the outcome is known, so that one request opens at most one list. After the
    // user has left, a return to the screen doesn't open it late.
    isWaitedFor.current = undefined;
    if (isSameScreen) openList({ sectionList, title: ContentsHomeSectionTitle.Author! });
  });
  // `request` is needed beside `hasBooks`: if the books of a second request are there at once,
  // `hasBooks` stays true and would not run the effect.
  useEffect(() => openIfRequested(), [hasBooks, request, openIfRequested]);
}

/** Opens app screens for the host, whose native screens can't open them. */
export function useHostRequests(): void {
  const navigation = useNavigation();
  const openLink = useLinkOpenQuvo('viewer_banner');
  const openBook = useOpenBookContentsHome();
  const openBookDavavezizi = useOpenBookDavavezizi();

  useHostRequest(ScreenBridge.registerViewerBannerLandingRequestEventListener, ({ landingUrl }) => {
    if (!landingUrl) return;
    // Deeplinks are passed on unchanged, while other addresses are converted first.
    const url = isDeeplink(landingUrl) ? landingUrl : convertQuvoUrl(landingUrl);
    return openLink({ url, utmCampaign: 'select_viewer_banner' });
  });
  useHostRequest(ScreenBridge.registerTabBarChangeRequestEventListener, tab => {
    // `hasOwn` ignores inherited names such as `toString`, which `in` would accept. It tests keys,
    // so the cast relies on each key being equal to its value.
    if (Object.hasOwn(TabBarRouteName, tab)) navigate(navigation, tab as TabBarRouteName);
  });
  useHostRequest(ScreenBridge.registerContentsHomeRequestEventListener, ({ bookId, from, target }) => {
    if (bookId) openBook({ from, id: bookId, target });
  });
  useHostRequest(ScreenBridge.registerSelectHomeRequestEventListener, ({ bookId }) => bookId && openBookDavavezizi(bookId));
  useHostRequest(ScreenBridge.registerEventPageRequestEventListener, page => {
    // Either an id or an address is enough, and the whole payload becomes the screen's params.
    if (page.id || page.url) push(navigation, RouteName.EventWebView, page);
  });
  useAuthorBookListRequest();
}
