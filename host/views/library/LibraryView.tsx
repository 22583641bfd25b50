/*
 * Draws the library: a tab bar and, below it, the books of the chosen tab, with an opened series
 * laid over them. The chosen tab is kept outside React, so a press only calls showLibraryTab, and
 * the new index comes back through the subscription to launch. Books turns purchases, free books
 * and the phone's records into works for a grid or rows. A press there opens a series, downloads
 * and reads a book, or sends an expired rental to the app. For tabs that the app draws itself,
 * only the bar appears here.
 */
import { type ReactNode, type Ref, type RefObject, useEffect, useImperativeHandle, useRef, useState, useSyncExternalStore } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native-web';
import type { LibraryEntry } from '../../../store-server/control';
import { signedInUser, signInHere, watchUser } from '../../modules/account-manager';
import { settings } from '../../modules/settings-manager';
import { emit } from '../../native/modules';
import { download, freeBooks, kept, owned, refreshLibrary } from '../../phone/books';
import type { Os } from '../../phone/device';
import { launch } from '../../phone/launch';
import { readBook } from '../../phone/reader';
import { isDrawnByApp, LIBRARY_TABS, SHELF, shelfScrolls, shelfTab, showLibraryTab } from '../../phone/shelf';
import { useDevice, useValue, useWindowInfo } from '../../phone/use-value';
import { isExpired, type Work, worksOf } from '../../phone/works';
import { BackHandler } from '../../toolkit/back-handler';
import { BookRows } from './BookRows';
import { useColours } from './looks';
import { ShelfGrid } from './ShelfGrid';

/**
 * The one list method that Books needs, so the same ref type serves the grid and the rows.
 */
interface Scrollable {
  scrollToOffset(place: { offset: number; animated: boolean }): void;
}

/**
 * Shared by ShelfGrid and BookRows, which lets Books swap one for the other. A list must attach
 * `listRef`, or scrolling to the top does nothing.
 */
export interface ListProps {
  empty: ReactNode;
  listRef: RefObject<Scrollable | null>;
  works: Work[];
  onPress: (work: Work) => void;
}

/** Time in which a second press is ignored, as part of a double press. */
const DOUBLE_PRESS_MS = 400;

/**
 * iOS gets 44 at any width. Otherwise a width of 599 gives 56, and 600 gives 64.
 */
const barHeight = (os: Os, width: number) => (os === 'ios' ? 44 : width < 600 ? 56 : 64);

/**
 * Each change of launch reads the index again, but a component renders again only if the index
 * differs.
 */
const useShelfTab = () => useSyncExternalStore(launch.watch, shelfTab);

function Tabs() {
  const tab = useShelfTab();
  const colours = useColours();
  const { os } = useDevice();
  const { width } = useWindowInfo();
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { height: barHeight(os, width), borderColor: colours.line }]}>
      {LIBRARY_TABS.map((name, index) => (
        <Pressable
          key={name}
          accessibilityRole="tab"
          aria-selected={index === tab}
          testID={`library-tab-${index}`}
          onPress={() => showLibraryTab(index)}
          style={[styles.tab, index === tab && { borderColor: colours.text }]}
        >
          <Text style={[styles.name, { color: index === tab ? colours.text : colours.soft }, index === tab && styles.chosen]}>{name}</Text>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * Being offline decides first, so a signed-out user without a connection reads about downloads and
 * gets no sign-in button. Online, the downloads setting changes the text only for a signed-in
 * user.
 */
function Empty() {
  const colours = useColours();
  const { isOnline } = useDevice();
  const { isOnlyViewingDownloadedBooksOnPasscodeLock: hasOnlyDownloads } = useValue(settings);
  const isSignedIn = useSyncExternalStore(watchUser, signedInUser) !== null;
  const text =
    !isOnline || (isSignedIn && hasOnlyDownloads)
      ? '다운로드한 작품이 없습니다.'
      : isSignedIn
        ? '구매하거나 대여한 작품이 여기에 모입니다.'
        : '로그인하면 구매한 작품을 볼 수 있습니다.';
  return (
    <View style={styles.empty}>
      <Text style={{ color: colours.soft, fontSize: 15 }}>{text}</Text>
      {isOnline && !isSignedIn && (
        <Pressable accessibilityRole="button" onPress={() => void signInHere()} style={[styles.action, { borderColor: colours.line }]}>
          <Text style={{ color: colours.text, fontSize: 13, fontWeight: '600' }}>로그인</Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * `onClose` must keep its identity between renders, because a new function removes the back
 * listener and adds it again.
 */
function SeriesBar({ title, onClose }: { title: string; onClose: () => void }) {
  const colours = useColours();
  const bar = useRef<HTMLElement>(null);
  useEffect(() => {
    // The back key belongs to the app while one of its screens covers the library.
    const closeInFront = () => {
      // Tests the point one pixel inside the bar's top left corner. If another screen is drawn
      // there, or the point is outside the viewport, the bar doesn't contain the element found.
      // The key is then reported as unhandled and the series stays open.
      const { x, y } = bar.current!.getBoundingClientRect();
      const isInFront = bar.current!.contains(document.elementFromPoint(x + 1, y + 1));
      if (isInFront) onClose();
      return isInFront;
    };
    const listener = BackHandler.addEventListener('hardwareBackPress', closeInFront);
    return () => listener.remove();
  }, [onClose]);
  return (
    <Pressable ref={bar} accessibilityRole="button" accessibilityLabel="시리즈 닫기" onPress={onClose} style={styles.series}>
      <Text style={[styles.back, { color: colours.text }]}>‹</Text>
      <Text numberOfLines={1} style={[styles.seriesTitle, { color: colours.text }]}>
        {title}
      </Text>
    </Pressable>
  );
}

/**
 * The shelf lists the last read books first, and offline only downloads. A setting limits the shelf and the purchased
 * books to downloads.
 */
function useBooks(tab: number) {
  const owns = useValue(owned);
  const free = useValue(freeBooks);
  const onPhone = useValue(kept);
  const { isOnline } = useDevice();
  const { isOnlyViewingDownloadedBooksOnPasscodeLock: hasOnlyDownloads } = useValue(settings);
  // Reverses a copy, since the array belongs to the store. This order also settles ties in the
  // stable sort below, such as between books that were never opened.
  const purchases = owns.toReversed();
  if (tab !== SHELF && !hasOnlyDownloads) return purchases;
  // Keeps a free book that is also owned from being listed twice, and tells the filter which books
  // may appear without a download.
  const ownIds = new Set(owns.map(({ id }) => id));
  // Empty text sorts before any date, so books never opened come last in the descending order.
  const openedAt = (id: string) => onPhone[id]?.lastOpenDate ?? '';
  // With A and B owned, and B and C free, the list starts as B, A, C. Online and without the
  // setting, A and B stay in any case, but C stays only if it is downloaded.
  return [...purchases, ...free.filter(({ id }) => !ownIds.has(id))]
    .filter(({ id }) => onPhone[id]?.isDownloaded || (isOnline && !hasOnlyDownloads && ownIds.has(id)))
    .toSorted((a, b) => openedAt(b.id).localeCompare(openedAt(a.id)));
}

/** An expired rental opens the book's page, where it can be rented again. */
function openBook(book: LibraryEntry) {
  // Reading is passed to download as a callback, so the reader doesn't open before download calls
  // it.
  if (isExpired(book)) emit('RNScreenManager', 'contentsHomeRequest', { bookId: book.id, from: 'library' });
  else download(book.id, () => void readBook(book.id));
}

/** The two library tabs that the host renders. */
function Books({ tab }: { tab: number }) {
  const list = useRef<Scrollable>(null);
  const volumes = useRef<Scrollable>(null);
  const scrolls = useValue(shelfScrolls);
  // Holds the id and not the work, so an open series follows changes to its books. If the series
  // leaves the list, `find` returns nothing and its view disappears.
  const [seriesId, setSeriesId] = useState<string>();
  // Creates the function once, which keeps SeriesBar's back listener in place across renders.
  const [closeSeries] = useState(() => () => setSeriesId(undefined));
  // A change of `scrolls` moves the list in front to its top: the volumes while a series is open,
  // otherwise the shelf. The volumes ref is null when no series is open.
  useEffect(() => (volumes.current ?? list.current)?.scrollToOffset({ offset: 0, animated: true }), [scrolls]);

  const works = worksOf(useBooks(tab));
  const series = works.find(({ id }) => id === seriesId);
  // Lets the first press through at any time. Starting from 0 would swallow a press in the first
  // 400 ms after the page began.
  const pressedAt = useRef(-Infinity);
  const onPress = ({ id, isSeries, books }: Work) => {
    const now = performance.now();
    // The series list shares this time, so the second half of a double press on a series can't
    // open the volume that appears under the finger. Ignored presses don't extend the wait: after
    // one at 1000, a press at 1300 is dropped and one at 1450 counts.
    if (now - pressedAt.current < DOUBLE_PRESS_MS) return;
    pressedAt.current = now;
    // Volumes arrive as works with `isSeries` false and a single book, so they take the other
    // branch.
    if (isSeries) setSeriesId(id);
    else openBook(books[0]!);
  };
  const List = tab === SHELF ? ShelfGrid : BookRows;
  return (
    <View style={styles.books}>
      {/* The list stays mounted under an open series, to keep its scroll offset. */}
      <View style={[styles.books, series && styles.covered]}>
        <List empty={<Empty />} listRef={list} works={works} onPress={onPress} />
      </View>
      {series && (
        <View style={StyleSheet.absoluteFill}>
          <SeriesBar title={series.title} onClose={closeSeries} />
          <BookRows
            empty={null}
            listRef={volumes}
            works={series.books.map(book => ({ id: book.id, title: book.title, cover: book.cover, isSeries: false, books: [book] }))}
            onPress={onPress}
          />
        </View>
      )}
    </View>
  );
}

export function LibraryView({ style, ref }: { style?: unknown; ref?: Ref<HTMLElement> }) {
  const tab = useShelfTab();
  const { page } = useColours();
  const { insets } = useWindowInfo();
  const user = useSyncExternalStore(watchUser, signedInUser);
  const view = useRef<HTMLElement>(null);
  useImperativeHandle(ref, () => view.current!, []);

  // With the downloads setting on, the library starts on the shelf, whichever tab was chosen
  // before.
  useEffect(() => {
    // The first tab is reported too, but only after the app has added its listener.
    const start = setTimeout(() => showLibraryTab(settings.get().isOnlyViewingDownloadedBooksOnPasscodeLock ? SHELF : shelfTab()), 0);
    return () => clearTimeout(start);
  }, []);
  const { isOnline } = useDevice();
  // The dependencies aren't read here. They only cause another refresh when the connection, the
  // tab or the user changes.
  useEffect(() => void refreshLibrary(), [isOnline, tab, user]);

  // The key gives each tab a fresh Books, so an open series and the scroll offset don't carry over
  // to the other tab.
  return (
    <View ref={view} style={[styles.view, style, { backgroundColor: page, paddingTop: insets.top }]}>
      <Tabs />
      {!isDrawnByApp(tab) && <Books key={tab} tab={tab} />}
    </View>
  );
}

/**
 * `covered` hides the list but keeps its layout, on which the scroll offset depends. The
 * transparent border of `tab` reserves its 2 pixels, so choosing a tab changes only the colour and
 * moves nothing.
 */
const styles = StyleSheet.create({
  view: { flex: 1 },
  books: { flex: 1 },
  covered: { visibility: 'hidden' },
  bar: { flexDirection: 'row', paddingHorizontal: 8, borderBottomWidth: 1 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 2, borderColor: 'transparent' },
  name: { fontSize: 15, lineHeight: 20 },
  chosen: { fontWeight: '700' },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  action: { marginTop: 16, height: 40, paddingHorizontal: 24, justifyContent: 'center', borderRadius: 20, borderWidth: 1 },
  series: { height: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  back: { marginRight: 12, fontSize: 28, lineHeight: 32 },
  seriesTitle: { flex: 1, fontSize: 16, fontWeight: '700' },
});
