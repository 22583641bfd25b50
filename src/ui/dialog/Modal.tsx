import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { MODAL_BUTTON_HEIGHT } from '#/ui/layout/sizes';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VerticalLine } from '#/ui/primitives/VerticalLine';
import { VizeDezoz } from '#/ui/theme/colours';
import type { DialogButton } from './contents';

interface Props {
  modalStyle?: StyleProp<ViewStyle>;
  title?: string;
  content?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  actionButtons?: DialogButton[];
  onPressWrapper: (action: DialogButton['onPress']) => () => void;
}

/** The dialog's card: title, content, and buttons, which are stacked if there are more than two. */
export function Modal({ modalStyle, title, content, contentStyle, actionButtons = [], onPressWrapper }: Props) {
  const isStacked = actionButtons.length > 2;
  const Line = isStacked ? BottomLine : VerticalLine;
  return (
    <ThemedView themeColor={VizeDezoz.bgElevated} style={modalStyle}>
      <View style={[styles.content, contentStyle]}>
        {title ? (
          <ThemedText accessibilityRole="header" themeColor={VizeDezoz.fillPrimary} style={styles.title}>
            {title}
          </ThemedText>
        ) : null}
        {typeof content === 'string' ? (
          <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.text}>
            {content}
          </ThemedText>
        ) : (
          content
        )}
      </View>
      <BottomLine themeColor={VizeDezoz.grey300} />
      <View style={isStacked ? styles.column : styles.row}>
        {actionButtons.map(({ text, textTheme = VizeDezoz.grey500, onPress }, index) => (
          <View key={text} style={isStacked ? styles.stackedCell : styles.cell}>
            <Pressable hitSlop={HIT_SLOP} style={styles.button} onPress={onPressWrapper(onPress)}>
              <ThemedText themeColor={textTheme} style={styles.label}>
                {text}
              </ThemedText>
            </Pressable>
            {index < actionButtons.length - 1 && <Line themeColor={VizeDezoz.grey300} />}
          </View>
        ))}
      </View>
    </ThemedView>
  );
}

const styles = StyleSheet.create({
  // In a low window the content shrinks, so that the buttons stay visible.
  content: { width: '100%', flexShrink: 1, marginVertical: 24, paddingHorizontal: 20, alignItems: 'center' },
  title: { marginBottom: 16, fontSize: 16, fontWeight: FontWeight.SemiBold, lineHeight: 24, textAlign: 'center' },
  text: {
    flexShrink: 1,
    overflow: 'hidden',
    fontSize: 13,
    fontWeight: FontWeight.Regular,
    lineHeight: 20,
    textAlign: 'center',
  },
  row: { flexDirection: 'row', width: '100%', height: MODAL_BUTTON_HEIGHT },
  column: { width: '100%' },
  cell: { flex: 1, flexDirection: 'row' },
  stackedCell: { height: MODAL_BUTTON_HEIGHT },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 14, fontWeight: FontWeight.SemiBold, lineHeight: 24, textAlign: 'center' },
});
