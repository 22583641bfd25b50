/*
 * Draws the library's tabs and a grid of the user's books from the phone's shared stores.
 * LibraryView reads the tab, the settings and the book lists, filters the books and gives each one
 * to Book, which opens or downloads it. Presses change the stores and not local state, so other
 * code can switch the tab or scroll the list in the same way. Mounting refreshes the library and
 * reports the tab to the app.
 */
import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native-web';
import type { LibraryEntry } from '../../store-server/control';
import { settings } from '../modules/settings-manager';
import { pictureAddress } from '../network';
import { download, kept, owned, refreshLibrary, tasks } from '../phone/books';
import type { Os } from '../phone/device';
import { readBook } from '../phone/reader';
import { LIBRARY_TABS, shelfScrolls, shelfTab, showLibraryTab } from '../phone/shelf';
import { useDevice, useValue, useWindowInfo } from '../phone/use-value';

/**
 * The index in LIBRARY_TABS of the tab that lists only downloads.
 */
const SHELF = 1;

/**
 * On iOS the bar is 44 high at any width. Elsewhere the width decides: 599 gives 56 and 600 gives
 * 64.
 */
const barHeight = (os: Os, width: number) => (os === 'ios' ? 44 : width < 600 ? 56 : 64);

/**
 * One cell of the grid. A press opens a downloaded book at once; otherwise it starts the download
 * and opens the book when that calls back.
 */
function Book({ book, isHidden }: { book: LibraryEntry; isHidden: boolean }) {
  const { text, soft } = useColours();
  const task = useValue(tasks)[book.id];
  const isDownloaded = useValue(kept)[book.id]?.isDownloaded === true;
  const open = () => (isDownloaded ? void readBook(book.id) : download(book.id, () => void readBook(book.id)));
  // A running or failed download takes precedence over the downloaded mark. A progress of 41.6
  // shows as "42%". With none of these the note is false and no text is drawn.
  const note =
    task?.state === 'downloading'
      ? `${Math.round(task.progress)}%`
      : task?.state === 'failed'
        ? '다운로드 실패'
        : isDownloaded && '다운로드됨';
  return (
    <Pressable testID={`shelf-book-${book.id}`} accessibilityRole="button" onPress={open} style={styles.book}>
      {!isHidden && <Image source={{ uri: pictureAddress(book.cover) }} style={styles.cover} />}
      <Text numberOfLines={2} style={[styles.title, { color: text }]}>
        {book.title}
      </Text>
      {note && <Text style={[styles.note, { color: soft }]}>{note}</Text>}
    </Pressable>
  );
}

const LOOKS = {
  light: { page: '#fff', text: '#1f2326', soft: '#78828b', line: '#e4e8eb' },
  dark: { page: '#121212', text: '#f2f4f5', soft: '#9ba3ab', line: '#33373b' },
};

/** The app's own choice of a theme holds for the phone's views too. */
function useColours() {
  // Only "dark" and "light" override the phone. With any other mode, a phone in dark theme gives
  // the dark colours.
  const { themeMode } = useValue(settings);
  const { theme } = useDevice();
  return LOOKS[themeMode === 'dark' || themeMode === 'light' ? themeMode : theme];
}

/** The library's tabs with the two that the phone draws itself: the shelf and the purchases. */
export function LibraryView({ style, ref }: { style?: unknown; ref?: Ref<HTMLElement> }) {
  const tab = useValue(shelfTab);
  const scrolls = useValue(shelfScrolls);
  const { isBookCoverHiddenOnLibrary, isOnlyViewingDownloadedBooksOnPasscodeLock } = useValue(settings);
  const colours = useColours();
  const { os } = useDevice();
  const { width, insets } = useWindowInfo();
  const owns = useValue(owned);
  const running = useValue(tasks);
  const onPhone = useValue(kept);
  const view = useRef<HTMLElement>(null);
  const list = useRef<HTMLElement>(null);
  // Callers get the root element itself, which is mounted by the time the handle is set.
  useImperativeHandle(ref, () => view.current!, []);

  // Runs once on mounting. The zero timeout puts the report behind the effects of the same mount.
  // It reads the stores when it fires, so it picks up a tab chosen in between, unless the passcode
  // setting forces the shelf.
  useEffect(() => {
    void refreshLibrary();
    // The first tab is reported too, once the app has had time to listen.
    const start = setTimeout(() => showLibraryTab(settings.get().isOnlyViewingDownloadedBooksOnPasscodeLock ? SHELF : shelfTab.get()), 0);
    // A view removed before the timer fires must not change the tab any more.
    return () => clearTimeout(start);
  }, []);
  // The value of scrolls isn't used; a change of it is the request to go back to the top. The
  // effect also runs on mounting, when the list is at the top anyway.
  useEffect(() => {
    list.current?.scrollTo({ top: 0, behavior: 'smooth' });
  }, [scrolls]);

  // The passcode setting limits the list whatever tab is chosen, so purchases that aren't on the
  // phone stay out of sight.
  const hasOnlyDownloads = tab === SHELF || isOnlyViewingDownloadedBooksOnPasscodeLock;
  // A task in any state keeps its book on the shelf. With one book downloaded, one failed and one
  // never started, the first two are listed, so the failed one can be tried again.
  const books = hasOnlyDownloads ? owns.filter(({ id }) => onPhone[id]?.isDownloaded || running[id]) : owns;
  return (
    <View ref={view} style={[styles.view, style, { backgroundColor: colours.page, paddingTop: insets.top }]}>
      <View accessibilityRole="tablist" style={[styles.bar, { height: barHeight(os, width), borderColor: colours.line }]}>
        {LIBRARY_TABS.map((name, index) => (
          <Pressable
            key={name}
            accessibilityRole="tab"
            aria-selected={index === tab}
            testID={`library-tab-${index}`}
            onPress={() => showLibraryTab(index)}
            style={styles.tab}
          >
            <Text style={[styles.name, { color: index === tab ? colours.text : colours.soft }, index === tab && styles.chosen]}>
              {name}
            </Text>
          </Pressable>
        ))}
      </View>
      <ScrollView ref={list} contentContainerStyle={styles.books}>
        {books.map(book => (
          <Book key={book.id} book={book} isHidden={isBookCoverHiddenOnLibrary} />
        ))}
        {books.length === 0 && (
          <Text style={[styles.empty, { color: colours.soft }]}>
            {tab === SHELF ? '다운로드한 작품이 없습니다.' : '구매한 작품이 없습니다.'}
          </Text>
        )}
      </ScrollView>
    </View>
  );
}

/**
 * Three books share a row: three times 33.33% stays just under the full width, so the third one
 * doesn't wrap.
 */
const styles = StyleSheet.create({
  view: { flex: 1 },
  bar: { flexDirection: 'row', borderBottomWidth: 1 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 15 },
  chosen: { fontWeight: '700' },
  books: { flexDirection: 'row', flexWrap: 'wrap', padding: 12 },
  book: { width: '33.33%', padding: 6 },
  cover: { width: '100%', aspectRatio: 0.69, borderRadius: 3, backgroundColor: '#e4e8eb' },
  title: { marginTop: 6, fontSize: 13, lineHeight: 18 },
  note: { fontSize: 11, lineHeight: 16 },
  empty: { flex: 1, marginTop: 120, fontSize: 15, textAlign: 'center' },
});
