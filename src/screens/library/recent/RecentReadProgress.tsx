/*
 * Follows the download events of one book and switches a small button between two looks: the
 * reading progress, or a download that is waiting or running. The same flag selects the look, the
 * accessibility label and the argument of onPress, so the handler learns what the user saw when
 * pressing. Until an event with a task arrives, the reading progress is shown.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type DownloadedItem, DownloadState } from '#/bridges/host-contract';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { DownloadProgress } from '#/ui/downloads/DownloadProgress';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

/**
 * Returns the last task reported for the book, or null before the first one.
 */
function useDownloadTask(bookId: string) {
  const [task, setTask] = useState<DownloadedItem['downloadTask']>(null);
  useEffect(() => {
    const follow = ({ downloadTask }: DownloadedItem) => {
      // Events without a task are ignored, so the last known task stays. A download therefore
      // leaves the display through a change of its state, not through a missing task.
      if (downloadTask) setTask(downloadTask);
    };
    // The listener's return value serves as the cleanup, which ends the subscription on unmount or
    // before following another book.
    return LibraryBridge.addBookDownloadEventListener(bookId, follow);
  }, [bookId]);
  return task;
}

interface Props {
  bookId: string;
  /** Progress in percent, from 0 to 100. */
  progressRatio: number;
  progressText: string;
  /**
   * Receives true if the download was on display at the press, and false for the reading progress.
   */
  onPress: (isClickDownloadButton: boolean) => void;
}

/** Shows a book's reading progress or running download. A press continues reading or cancels the download. */
export const RecentReadProgress = memo(function RecentReadProgress({ bookId, progressRatio, progressText, onPress }: Props) {
  const task = useDownloadTask(bookId);
  const isWaiting = task?.state === DownloadState.waiting;
  // Other states, such as pending or failed, fall back to the reading progress, and a press then
  // passes false.
  const isDownloadShown = isWaiting || task?.state === DownloadState.downloading;
  return (
    <Pressable
      testID="readProgress"
      accessibilityLabel={isDownloadShown ? '다운로드 취소' : `이어보기 ${progressText}`}
      style={styles.control}
      onPress={() => onPress(isDownloadShown)}
    >
      {isDownloadShown ? (
        <DownloadProgress isWaiting={isWaiting} percent={task?.progress ?? 0} />
      ) : (
        <>
          <View style={styles.line}>
            <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={styles.text}>
              {progressText}
            </ThemedText>
            <ThemedImage asset={Images.iconArrowRightThin9} themeColor={VizeDezoz.fillSecondary} />
          </View>
          <ThemedView themeColor={VizeDezoz.grey300} style={styles.track}>
            <ThemedView themeColor={VizeDezoz.blue} style={[styles.bar, { width: `${progressRatio}%` }]} />
          </ThemedView>
        </>
      )}
    </Pressable>
  );
});

/**
 * The hidden overflow clips the bar to the rounded ends of its track.
 */
const styles = StyleSheet.create({
  control: { minWidth: 61, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
  text: { width: 52, fontSize: 13, lineHeight: 14, fontWeight: FontWeight.Regular },
  track: { alignSelf: 'stretch', height: 2, marginTop: 7, borderRadius: 1, overflow: 'hidden' },
  bar: { height: 2, borderRadius: 1 },
});
