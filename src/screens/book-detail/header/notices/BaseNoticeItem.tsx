/*
 * Draws one notice: a title that can be pressed, an arrow to fold the list beside the first title,
 * and a body while the list is open. It holds no state of its own; the parent passes `isOpened`
 * and changes it through `setToggle`.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '#/ui/images';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { noticeStyles } from './NoticeRow';

interface Props {
  /**
   * Position in the list. The item at 0 carries the arrow, since it is the one that remains while
   * the list is folded.
   */
  index: number;
  isOpened: boolean;
  itemStyle?: StyleProp<ViewStyle>;
  title: string;
  onPress(): void;
  /**
   * Called while the item is open, so a folded list doesn't build its bodies.
   */
  renderBody?(): ReactNode;
  /** `undefined` if the list can't be folded. */
  setToggle?(isOpened: boolean): void;
}

/** A notice in a list that shows only its first title while folded. */
export function BaseNoticeItem({ index, isOpened, itemStyle, onPress, renderBody, setToggle, title }: Props) {
  const hitSlop = useHitSlop(7, 3, 6);
  return (
    <View style={itemStyle}>
      <View style={styles.line}>
        <Pressable hitSlop={hitSlop} style={styles.title} onPress={() => onPress()}>
          <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={isOpened ? undefined : 1} style={noticeStyles.title}>
            {title}
          </ThemedText>
        </Pressable>
        {index === 0 && setToggle ? (
          <Pressable
            accessibilityLabel={isOpened ? '접기' : '펼치기'}
            aria-expanded={isOpened}
            hitSlop={hitSlop}
            style={styles.arrow}
            onPress={() => setToggle(!isOpened)}
          >
            <ThemedImage asset={isOpened ? Images.iconArrowUpThin14 : Images.iconArrowDownThin14} themeColor={VizeDezoz.fillTertiary} />
          </Pressable>
        ) : null}
      </View>
      {isOpened && renderBody?.()}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  title: { flex: 1 },
  arrow: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center', marginLeft: 8 },
});
