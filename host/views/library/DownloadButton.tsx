/*
 * Shows the state of a book's download as an icon and lets the user start, cancel or retry it.
 * useDownload joins the running tasks with the books kept on the phone, and the button picks its
 * colour, label and icon from that. Presses go to the phone's book functions, whose stores then
 * redraw the button.
 */
import { Pressable, StyleSheet } from 'react-native-web';
import { cancelDownload, download, kept, tasks } from '../../phone/books';
import { useValue } from '../../phone/use-value';
import { useColours } from './looks';

/**
 * A pending download counts as running, so it can be cancelled before it makes progress.
 */
const isRunning = (state?: string) => state === 'pending' || state === 'downloading';
/**
 * The circumference of the progress ring, about 69.1. At 25% the dash is about 17.3 long, and the
 * ring is turned by 90 degrees to start at the top.
 */
const ROUND = 2 * Math.PI * 11;

/**
 * A book with neither a task nor a record is not downloaded, not failed and not running, with a
 * progress of 0.
 */
export function useDownload(id: string) {
  const task = useValue(tasks)[id];
  const isDownloaded = useValue(kept)[id]?.isDownloaded === true;
  return { isDownloaded, isFailed: task?.state === 'failed', isRunning: isRunning(task?.state), progress: task?.progress ?? 0 };
}

/** Starts or cancels a download, or shows that the book is downloaded. */
export function DownloadButton({ id, title }: { id: string; title: string }) {
  const { accent, line, soft, warning } = useColours();
  const { isDownloaded, isFailed, isRunning: isBusy, progress } = useDownload(id);
  const color = isFailed ? warning : isDownloaded || isBusy ? accent : soft;
  // The label names what a press does, except for a downloaded book, whose button is disabled and
  // only tells its state.
  const action = isDownloaded ? '다운로드됨' : isBusy ? '다운로드 취소' : isFailed ? '다시 다운로드' : '다운로드';
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${title} ${action}`}
      testID={`shelf-download-${id}`}
      disabled={isDownloaded}
      onPress={() => (isBusy ? cancelDownload(id) : download(id))}
      style={styles.button}
    >
      <svg
        width={26}
        height={26}
        viewBox="0 0 26 26"
        fill="none"
        stroke={color}
        strokeWidth={1.6}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        {isBusy ? (
          <>
            <circle cx={13} cy={13} r={11} stroke={line} />
            <circle cx={13} cy={13} r={11} strokeDasharray={`${(ROUND * progress) / 100} ${ROUND}`} transform="rotate(-90 13 13)" />
            <rect x={9.5} y={9.5} width={7} height={7} fill={color} stroke="none" />
          </>
        ) : isDownloaded ? (
          <path d="M7 13.5l4 4 8-9" />
        ) : (
          <path d="M13 5v11m-4.5-4.5L13 16l4.5-4.5M6 21h14" />
        )}
      </svg>
    </Pressable>
  );
}

/**
 * The area to press is larger than the icon, which is 26 wide.
 */
const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
