/*
 * Lists works as rows, in one column on narrow windows and two on wide ones. BookRows gives each
 * work to Row, which shows a series by its number of books and a single book by its ownership and
 * progress. What a press does is up to the caller.
 */
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native-web';
import { useWindowInfo } from '../../phone/use-value';
import { isExpired, ownershipText, progressText, type Work } from '../../phone/works';
import { Cover } from './Cover';
import { DownloadButton } from './DownloadButton';
import type { ListProps } from './LibraryView';
import { useColours } from './looks';

/**
 * The list computes offsets from this height instead of measuring, so row 3 starts at 336. The
 * content has to fit: a cover 60 wide is 87 high, and two lines of title with the note take 40 + 4
 * + 16 = 60.
 */
const ROW_HEIGHT = 112;

function Row({ work, onPress }: { work: Work; onPress: () => void }) {
  const { line, soft, text } = useColours();
  // A work needs at least one book; the code below reads the first without a check.
  const [book] = work.books;
  // Twelve books without a unit of their own give "12권". For a single book, empty parts are left
  // out, so no separator stands alone.
  const note = work.isSeries
    ? `${work.books.length.toLocaleString()}${book!.unit ?? '권'}`
    : [ownershipText(book!), progressText(book!)].filter(Boolean).join(' · ');
  return (
    <View style={[styles.row, { borderColor: line }]}>
      <Pressable testID={`shelf-book-${work.id}`} accessibilityRole="button" onPress={onPress} style={styles.book}>
        <Cover url={work.cover} width={60} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={[styles.title, { color: text }]}>
            {work.title}
          </Text>
          <Text style={[styles.note, { color: soft }]}>{note}</Text>
        </View>
        {work.isSeries && <Text style={[styles.more, { color: soft }]}>›</Text>}
      </Pressable>
      {!work.isSeries && !isExpired(book!) && <DownloadButton id={book!.id} title={work.title} />}
    </View>
  );
}

export function BookRows({ empty, listRef, works, onPress }: ListProps) {
  // The column count is also the list's key: a FlatList can't change its number of columns once
  // mounted, so crossing a width of 600 mounts a new one, which starts at the top.
  const columns = useWindowInfo().width < 600 ? 1 : 2;
  return (
    <FlatList
      key={columns}
      numColumns={columns}
      ref={listRef}
      data={works}
      keyExtractor={(work: Work) => work.id}
      getItemLayout={(_: unknown, index: number) => ({ index, length: ROW_HEIGHT, offset: ROW_HEIGHT * index })}
      ListEmptyComponent={empty}
      contentContainerStyle={styles.list}
      renderItem={({ item }: { item: Work }) => <Row work={item} onPress={() => onPress(item)} />}
    />
  );
}

/**
 * The list's flexGrow lets the empty message use the full height when there are no rows.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  row: { flex: 1, minHeight: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', marginHorizontal: 16, borderBottomWidth: 1 },
  book: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, marginHorizontal: 14 },
  title: { fontSize: 15, lineHeight: 20, fontWeight: '500' },
  note: { marginTop: 4, fontSize: 12, lineHeight: 16 },
  more: { width: 44, fontSize: 24, textAlign: 'center' },
});
