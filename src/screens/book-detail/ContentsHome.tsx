/*
 * Shows a book's detail page in one of several states: a notice for a bad request, a skeleton
 * while data is missing, an error, or the full content. `useContentsHomeData` supplies the book,
 * its availability and the loading state, and what this component doesn't read itself is passed on
 * to `NetworkErrorBoundary`, which wraps both skeleton and content. The page also places the
 * toasts and, in the split layout, lays a plain strip behind the status bar.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContentsLayoutStyle } from '#/api/book-styles';
import { useRouteParams, useScreenName } from '#/context/route';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { CONTENTS_HOME_ACTION_BUTTON_HEIGHT, NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { NetworkErrorBoundary } from '#/ui/network-error/NetworkErrorBoundary';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { useNotifyRenderStarted } from '#/ui/screen/render-time';
import { PortraitSafeView } from '#/ui/screen/SafeViews';
import { useRootView } from '#/ui/screen/useRootView';
import { useStatusBar } from '#/ui/screen/useStatusBar';
import { useToastPosition } from '#/ui/screen/useToastPosition';
import { Position } from '#/ui/stacking';
import { VizeDezoz } from '#/ui/theme/colours';
import { ContentsHomeController } from './controller/ContentsHomeController';
import { useContentsHomeData } from './data/loading/useContentsHomeData';
import { ContentsHomeSkeleton } from './placeholders/ContentsHomeSkeleton';
import { NotForSaleBook } from './placeholders/NotForSaleBook';
import { useActionButtonWrapper } from './purchase-bar/useActionButtonWrapper';
import { useIsSplitLayout } from './useContentsHomeScreenSize';

/** The detail page of a book of any kind. */
export function ContentsHome() {
  // `from` and `target` fall back to empty strings, so the controller gets a string even if the
  // route leaves them out.
  const { activeKey, from = '', id, target = '' } = useRouteParams('ContentsHome');
  const screenName = useScreenName();
  const { bookData, contentsAvailable, isBadRequestError, isServiceError, ...loading } = useContentsHomeData(screenName, id);
  const isSplitLayout = useIsSplitLayout();
  const { top } = useSafeAreaInsets();
  const { marginBottom } = useActionButtonWrapper(!isSplitLayout);
  // Both parts must be present. The same flag keeps a service error from replacing content that is
  // already on the page.
  const isShown = Boolean(bookData && contentsAvailable);
  // Before the book has loaded this compares `undefined` with the layout, so no bar is assumed.
  const hasPurchaseBar = bookData?.layout === ContentsLayoutStyle.EBook;
  useNotifyRenderStarted(screenName);
  useRootView();
  // Keeps toasts clear of the purchase bar: a margin of 10 gives 10 plus the button's height plus
  // a gap of 8. Without the bar the offset is 0.
  useToastPosition({ bottom: hasPurchaseBar ? marginBottom + CONTENTS_HOME_ACTION_BUTTON_HEIGHT + 8 : 0 });

  // This return must stay below the hooks: the error can appear on a later render, and React needs
  // the same hooks to run each time.
  if (isBadRequestError) return <NotForSaleBook />;
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={styles.screen}>
      {/* A failed reload keeps the page's content, as after closing a downloaded episode without a network. */}
      <NetworkErrorBoundary {...loading} ErrorWrapper={ErrorFrame} isServiceError={isServiceError && !isShown} screenName={screenName}>
        {bookData && contentsAvailable ? (
          <ContentsHomeController activeKey={activeKey} bookData={bookData} from={from} screenName={screenName} target={target} />
        ) : (
          <ContentsHomeSkeleton />
        )}
      </NetworkErrorBoundary>
      {/* The status bar has one text colour for both columns, so it gets a plain background. */}
      {isSplitLayout && <ThemedView pointerEvents="none" themeColor={VizeDezoz.bgBase} style={[styles.statusBar, { height: top }]} />}
    </ThemedView>
  );
}

/** Shows an error below a back button. */
function ErrorFrame({ children }: PropsWithChildren) {
  useStatusBar();
  // The message's negative margin pulls it up over part of the bar. The bar's `zIndex` keeps it in
  // front, or the message, which is drawn later, could cover the back button.
  return (
    <PortraitSafeView themeColor={VizeDezoz.bgBase} style={styles.error}>
      <View style={styles.bar}>
        <NavigationBar />
      </View>
      <View style={styles.message}>{children}</View>
    </PortraitSafeView>
  );
}

/**
 * `statusBar` is positioned absolutely, so the strip lies over the columns without pushing them
 * down. Its height comes from the top inset at render.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  statusBar: { position: 'absolute', top: 0, width: '100%' },
  error: { flex: 1, width: '100%' },
  bar: { zIndex: Position.NavigationBar },
  /** Centres the message on the whole screen, not on the space below the bar. */
  message: { flex: 1, justifyContent: 'center', marginTop: -NAVBAR_HEIGHT / 2 },
});
