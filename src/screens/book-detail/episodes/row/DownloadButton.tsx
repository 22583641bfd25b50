/*
 * Shows the state of a download in a small pressable area: a progress ring, a download icon or
 * nothing. Each press calls the same `onClick`, so the caller has to work out whether to start,
 * cancel or open.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { DownloadProgress } from '#/ui/downloads/DownloadProgress';
import { Images } from '#/ui/images';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  /** Progress in percent, from 0 to 100. */
  progress: number;
  isDownloaded: boolean;
  isDownloading: boolean;
  isWaiting: boolean;
  onClick(): void;
}

/** Starts or cancels a download. For a downloaded book the button is empty, but can still be pressed. */
export const DownloadButton = memo(function DownloadButton({ progress, isDownloaded, isDownloading, isWaiting, onClick }: Props) {
  // A waiting download counts as running, so it can be cancelled too. Running also takes
  // precedence over `isDownloaded`, in the label as well as in the drawing.
  const isRunning = isDownloading || isWaiting;
  const label = isRunning ? '다운로드 취소' : isDownloaded ? '열기' : '다운로드';
  return (
    <Pressable accessibilityLabel={label} hitSlop={HIT_SLOP} style={styles.area} onPress={() => onClick()}>
      {isRunning ? (
        <DownloadProgress isWaiting={isWaiting} percent={progress} />
      ) : (
        !isDownloaded && <ThemedImage asset={Images.buttonDownload} themeColor={VizeDezoz.fillPrimary} />
      )}
    </Pressable>
  );
});

/**
 * The fixed size keeps the empty button pressable and the row's layout unchanged when the icon
 * disappears.
 */
const styles = StyleSheet.create({
  area: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
});
