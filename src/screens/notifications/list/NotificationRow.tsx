/*
 * Draws a notification as a row, or a placeholder while the parent says it is out of range. The
 * outer component outlives both forms and remembers the height measured by the drawn one, which it
 * gives to the placeholder. The drawn form chooses between a book cover and a plain icon, and
 * sizes the text column to match the cover.
 */
import { memo, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { NotificationItem } from '#/api/graphql/account';
import { BookCover } from '#/ui/book/BookCover';
import { getVidoDeviCoverSize, ThumbnailRatioType, ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { HtmlText } from '#/ui/html/HtmlText';
import { HAIRLINE } from '#/ui/layout/hairline';
import { COMMON_SECTION_SEPARATOR } from '#/ui/layout/sizes';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { FontWeight } from '#/ui/primitives/font-style';
import { Image } from '#/ui/primitives/Image';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { NotificationSkeleton } from '../skeletons';

/**
 * `index` is the position in the whole loaded list and is handed back with the notification on a
 * press.
 */
interface ItemProps {
  index: number;
  notification: NotificationItem;
  onPress: (notification: NotificationItem, index: number) => void;
}

/**
 * The largest box a cover may fill. The picture column has this width for icons too, so texts
 * start at the same place in each row.
 */
const FRAME = ThumbnailTypeSize.Ranking;
/** Space between the picture and the text. */
const GAP = 20;

/** Renders a placeholder of the same height while the notification is far out of view. */
export const NotificationRow = memo(function NotificationRow({ isDrawn, ...item }: ItemProps & { isDrawn: boolean }) {
  // Held here because `Notification` unmounts when the row leaves the range and would lose it. A
  // row measured at 118 leaves a placeholder of 118, so the rows below don't jump. Until a first
  // layout the height is undefined.
  const [height, setHeight] = useState<number>();
  if (!isDrawn) return <NotificationSkeleton height={height} />;
  return <Notification {...item} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} />;
});

function Notification({ index, notification, onLayout, onPress }: ItemProps & Pick<ViewProps, 'onLayout'>) {
  const { image, message, readAt, relativeCreatedAt, title } = notification;
  const url = useThemeColor({ light: image?.light ?? '', dark: image?.dark ?? '' });
  // The query may give null for the size, which is turned into undefined here. `ratioType` is
  // split off, so `size` holds the remaining dimensions and can serve as a style.
  const { ratioType, ...size } = getVidoDeviCoverSize({
    maxCoverSize: FRAME,
    originalCoverSize: image?.originalCoverSize ?? undefined,
  });
  const frameColour = useThemeColor(VizeDezoz.grey100);
  // Any other type, or a missing image, takes the icon branch.
  const isBook = image?.type === 'book';
  // A low cover is wrapped in a box of its own size, so that no empty frame shows around it. Other
  // covers keep the full frame, with its grey background.
  const isLow = ratioType === ThumbnailRatioType.Short;
  // Beside a cover that isn't low, the text column is at least as tall as the frame, and a short
  // text is centred against the picture. The unread dot depends on `readAt` alone, so `markAsRead`
  // makes it vanish through the cache.
  return (
    <Pressable onLayout={onLayout} onPress={() => onPress(notification, index)}>
      <View style={styles.content}>
        <View style={styles.picture}>
          {isBook ? (
            <BookCover
              borderRadius={4}
              coverUrl={url}
              ratioType={ratioType}
              resizeMode="cover"
              size={size}
              wrapperSize={FRAME}
              wrapperStyle={[styles.frame, { backgroundColor: frameColour }, isLow ? size : FRAME]}
            />
          ) : (
            <Image src={url} resizeMode="contain" style={styles.icon} />
          )}
          {!readAt && <ThemedView role="img" aria-label="읽지 않음" themeColor={VizeDezoz.red} style={styles.dot} />}
        </View>
        <View style={[styles.texts, isBook && !isLow && { minHeight: FRAME.height }]}>
          {title ? (
            <ThemedText themeColor={VizeDezoz.fillPrimary} style={[styles.text, styles.title]}>
              {title}
            </ThemedText>
          ) : null}
          <HtmlText html={message ?? ''} isBoldPlain themeColor={VizeDezoz.fillPrimary} style={styles.text} />
          <ThemedText themeColor={VizeDezoz.fillTertiary} style={[styles.text, styles.age]}>
            {relativeCreatedAt}
          </ThemedText>
        </View>
      </View>
      <BottomLine themeColor={VizeDezoz.grey300} height={HAIRLINE} style={styles.line} />
    </Pressable>
  );
}

/**
 * The dot lies in the gap of 20 between picture and text: it starts 4 past the picture, is 4 wide
 * and leaves 12 before the text. Being absolute, it moves nothing when it goes. The line's left
 * margin adds up the padding, the picture and the gap, so it starts level with the text.
 */
const styles = StyleSheet.create({
  content: { flexDirection: 'row', alignItems: 'center', paddingVertical: 16, paddingHorizontal: COMMON_SECTION_SEPARATOR },
  picture: { width: FRAME.width, marginRight: GAP },
  frame: { borderRadius: 4 },
  icon: { width: 60, height: 60 },
  dot: { position: 'absolute', top: 0, left: FRAME.width + 4, width: 4, height: 4, borderRadius: 2 },
  texts: { flex: 1, justifyContent: 'center' },
  text: { fontSize: 14, lineHeight: 20 },
  title: { fontWeight: FontWeight.Bold, marginBottom: 2 },
  age: { fontSize: 13, marginTop: 2 },
  line: { width: undefined, marginLeft: COMMON_SECTION_SEPARATOR + FRAME.width + GAP },
});
