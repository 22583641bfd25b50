import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HAIRLINE } from '#/ui/layout/hairline';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { Dot } from '#/ui/primitives/Dot';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { SettingMenuItem, type SettingMenuItemProps } from './SettingMenuItem';

interface Props {
  title?: string;
  /** Each title must be unique. */
  items: readonly SettingMenuItemProps[];
  /** A list is shown as bulleted notes. */
  footer?: string | readonly string[];
  isBottomLineHidden?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** Style of the block that holds the rows. */
  wrapperStyle?: StyleProp<ViewStyle>;
}

export const SettingMenu = memo(function SettingMenu({
  title,
  items,
  footer,
  isBottomLineHidden = false,
  containerStyle,
  wrapperStyle,
}: Props) {
  const hasRows = items.some(({ isHidden }) => !isHidden);
  return (
    <View style={[styles.group, containerStyle]}>
      {title ? (
        <ThemedText accessibilityRole="header" themeColor={VizeDezoz.fillTertiary} style={styles.text}>
          {title}
        </ThemedText>
      ) : null}
      <View style={[styles.rows, wrapperStyle]}>
        {items.map(item => (
          <SettingMenuItem key={item.title} {...item} />
        ))}
      </View>
      {hasRows && !isBottomLineHidden && <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey300} />}
      {typeof footer === 'object' ? <Notes texts={footer} /> : null}
      {typeof footer === 'string' && footer ? (
        <ThemedText themeColor={VizeDezoz.grey500} style={[styles.text, styles.footer]}>
          {footer}
        </ThemedText>
      ) : null}
    </View>
  );
});

const Notes = ({ texts }: { texts: readonly string[] }) => (
  <View style={styles.notes}>
    {texts.map(text => (
      <View key={text} style={styles.note}>
        <Dot themeColor={VizeDezoz.grey500} style={styles.dot} />
        <ThemedText themeColor={VizeDezoz.grey500} style={styles.noteText}>
          {text}
        </ThemedText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  dot: { marginRight: 5, marginTop: 7 },
  footer: { marginTop: 7 },
  group: { marginTop: 35 },
  note: { flexDirection: 'row' },
  notes: { gap: 4, marginHorizontal: 16, marginTop: 8 },
  noteText: { flex: 1, fontSize: 13, lineHeight: 17 },
  rows: { marginTop: 9 },
  text: { fontSize: 13, lineHeight: 16, marginHorizontal: 16 },
});
