/*
 * Provides the common frame of the notices, an icon with content to its right, and a one-line
 * notice built on it.
 */
import type { PropsWithChildren } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import type { ImageAsset } from '#/ui/images';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { type ThemeColorPair, VizeDezoz } from '#/ui/theme/colours';

interface RowProps {
  icon: ImageAsset;
}

export const NoticeRow = ({ children, icon }: PropsWithChildren<RowProps>) => (
  <View style={styles.row}>
    <ThemedImage asset={icon} style={styles.icon} />
    <View style={styles.content}>{children}</View>
  </View>
);

interface SingleProps extends RowProps {
  text: string;
  themeColor?: ThemeColorPair;
  /**
   * Without it the row is drawn as plain content and doesn't react to touch.
   */
  onPress?(): void;
}

/** One line of text, all of which can be pressed. */
export function SingleNotice({ icon, onPress, text, themeColor = VizeDezoz.fillPrimary }: SingleProps) {
  const row = (
    <NoticeRow icon={icon}>
      <ThemedText themeColor={themeColor} style={noticeStyles.title}>
        {text}
      </ThemedText>
    </NoticeRow>
  );
  return onPress ? <Pressable onPress={() => onPress()}>{row}</Pressable> : row;
}

/**
 * Exported so that titles in the foldable lists look the same as single notices.
 */
export const noticeStyles = StyleSheet.create({
  title: { fontSize: 14, lineHeight: 21 },
});

/**
 * The icon's margin is rounded to whole device pixels: 1.5 stays 1.5 at a density of 2 (3 pixels)
 * and becomes about 1.67 at 3 (5 pixels). `flex: 1` makes long content wrap beside the icon.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: 10 },
  icon: { marginRight: 6, marginVertical: PixelRatio.roundToNearestPixel(1.5) },
  content: { flex: 1 },
});
