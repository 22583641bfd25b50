/*
 * Lays out works as a grid of covers, each with a title and a line about its state. The window's
 * width decides the number of columns, and the card width follows from it. Each card follows the
 * download of its own book, so progress shows without new data from the list's owner.
 */
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native-web';
import { useWindowInfo } from '../../phone/use-value';
import { isExpired, progressText, type Work } from '../../phone/works';
import { Cover } from './Cover';
import { useDownload } from './DownloadButton';
import type { ListProps } from './LibraryView';
import { useColours } from './looks';

const GAP = 12;
const MARGIN = 16;
/**
 * 499 gives 3 columns, 500 gives 5 and 1024 gives 7.
 */
const columnsOf = (width: number) => (width < 500 ? 3 : width < 1024 ? 5 : 7);

const Check = () => (
  <svg width={12} height={12} viewBox="0 0 12 12" fill="none" stroke="#fff" strokeWidth={1.8} strokeLinecap="round" strokeLinejoin="round">
    <title>다운로드됨</title>
    <path d="M2.5 6.5l2.5 2.5 4.5-5.5" />
  </svg>
);

function Card({ width, work, onPress }: { width: number; work: Work; onPress: () => void }) {
  const { accent, soft, text, warning } = useColours();
  // A work must hold at least one book, because the note reads the first one, even for a series.
  const [first] = work.books;
  // Hooks can't be skipped, so a series calls this too, but without the id of a book.
  const { isDownloaded, isFailed, isRunning, progress } = useDownload(work.isSeries ? '' : first!.id);
  // The first match wins: an expired rental says so even if its download failed or is running. A
  // series of 12 without a unit reads "12권". Progress of 41.6 reads 42%, while the bar keeps the
  // exact width.
  const note = work.isSeries
    ? `${work.books.length}${first!.unit ?? '권'}`
    : isExpired(first!)
      ? '대여 만료'
      : isFailed
        ? '다운로드 실패'
        : isRunning
          ? `다운로드 중 ${Math.round(progress)}%`
          : progressText(first!);
  return (
    <Pressable testID={`shelf-book-${work.id}`} accessibilityRole="button" onPress={onPress} style={{ width }}>
      <View>
        <Cover url={work.cover} width={width} />
        {isDownloaded && (
          <View style={[styles.mark, { backgroundColor: accent }]}>
            <Check />
          </View>
        )}
        {isRunning && <View style={[styles.progress, { width: `${progress}%`, backgroundColor: accent }]} />}
      </View>
      <Text numberOfLines={2} style={[styles.title, { color: text }]}>
        {work.title}
      </Text>
      <Text numberOfLines={1} style={[styles.note, { color: isFailed ? warning : soft }]}>
        {note}
      </Text>
    </Pressable>
  );
}

export function ShelfGrid({ empty, listRef, works, onPress }: ListProps) {
  const window = useWindowInfo();
  const columns = columnsOf(window.width);
  // A window of 390 has 3 columns: 390 - 32 - 24 leaves 334, so each card is 111 wide. Rounding
  // down keeps a row from growing wider than the window.
  const width = Math.floor((window.width - 2 * MARGIN - (columns - 1) * GAP) / columns);
  // FlatList can't change `numColumns` while mounted, so the key builds a new list when the column
  // count changes. That also resets its scroll offset.
  return (
    <FlatList
      key={columns}
      ref={listRef}
      data={works}
      numColumns={columns}
      keyExtractor={(work: Work) => work.id}
      ListEmptyComponent={empty}
      columnWrapperStyle={styles.row}
      contentContainerStyle={styles.list}
      renderItem={({ item }: { item: Work }) => <Card width={width} work={item} onPress={() => onPress(item)} />}
    />
  );
}

/**
 * `flexGrow` stretches the content to the list's full height, which lets the empty message sit in
 * the middle.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: MARGIN, paddingVertical: 20 },
  row: { gap: GAP, marginBottom: 20 },
  mark: {
    position: 'absolute',
    right: 6,
    bottom: 6,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
  },
  progress: { position: 'absolute', left: 0, bottom: 0, height: 3 },
  title: { marginTop: 8, fontSize: 13, lineHeight: 17, fontWeight: '500' },
  note: { marginTop: 2, fontSize: 11, lineHeight: 14 },
});
