import { StyleSheet } from 'react-native';
import { isAndroid } from '#/bridges/platform';
import { Images } from '#/ui/images';
import { HAIRLINE } from '#/ui/layout/hairline';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

interface Item {
  title: string;
  subtitle?: string;
  isHidden?: boolean;
  onPress: () => void;
}

export function NewMenuItem({ title, subtitle, isHidden, onPress }: Item) {
  if (isHidden) return null;
  return (
    <Pressable accessibilityLabel={[title, subtitle].filter(Boolean).join(', ')} onPress={onPress} style={styles.item}>
      <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.title}>
        {title}
      </ThemedText>
      {subtitle ? (
        <ThemedText themeColor={VizeDezoz.grey500} style={styles.text}>
          {subtitle}
        </ThemedText>
      ) : null}
      <ThemedImage asset={Images.iconArrowRightThin16} themeColor={VizeDezoz.grey500} />
    </Pressable>
  );
}

const Line = () => <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey300} />;

export function MenuList({ items }: { items: readonly Item[] }) {
  return (
    <>
      <Line />
      <ThemedText accessibilityRole="header" themeColor={VizeDezoz.fillTertiary} style={styles.heading}>
        계정 관리
      </ThemedText>
      {items.map(item => (
        <NewMenuItem key={item.title} {...item} />
      ))}
      {/* On Android another menu item follows the list. */}
      {isAndroid() && <Line />}
    </>
  );
}

const styles = StyleSheet.create({
  heading: { fontSize: 13, lineHeight: 18, marginBottom: 4, marginTop: 20 },
  item: { alignItems: 'center', flexDirection: 'row', gap: 4, minHeight: 48 },
  text: { fontSize: 15, lineHeight: 20 },
  title: { flex: 1, fontSize: 15, fontWeight: FontWeight.Medium, lineHeight: 20 },
});
