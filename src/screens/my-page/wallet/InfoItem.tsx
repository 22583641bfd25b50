/*
 * Draws one cell of the wallet panel, with icon, title and value stacked in a single pressable
 * that hands its own `info` back to the parent.
 */
import { StyleSheet } from 'react-native';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import type { Info } from './my-info';

interface Props {
  info: Info;
  text: string;
  onPress: (info: Info) => void;
}

/**
 * The text arrives already formatted. The accessibility label joins title and text, so a screen
 * reader speaks both as one button. Passing the whole `info` to `onPress` lets one handler serve
 * several cells.
 */
export function InfoItem({ info, text, onPress }: Props) {
  return (
    <Pressable accessibilityLabel={`${info.title} ${text}`} onPress={() => onPress(info)} style={styles.cell}>
      <ThemedImage asset={info.asset} themeColor={VizeDezoz.fillPrimary} />
      <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={1} style={styles.title}>
        {info.title}
      </ThemedText>
      <ThemedText themeColor={VizeDezoz.blue} numberOfLines={1} style={styles.text}>
        {text}
      </ThemedText>
    </Pressable>
  );
}

/**
 * `flex: 1` shares a row's width equally between its cells, and the fixed height keeps
 * neighbouring cells level.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', flex: 1, height: 66, justifyContent: 'center' },
  text: { fontSize: 12, fontWeight: FontWeight.Bold, lineHeight: 15 },
  title: { fontSize: 12, fontWeight: FontWeight.Bold, lineHeight: 15, marginTop: 2 },
});
