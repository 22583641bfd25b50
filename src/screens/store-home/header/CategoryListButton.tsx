/*
 * Draws the category button at the right edge of its bar, as a white and a themed icon that fade
 * into each other with the header's progress.
 */
import { Pressable, StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { Images } from '#/ui/images';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { VizeDezoz } from '#/ui/theme/colours';
import { CrossFade } from './CrossFade';

const SIZE = 24;
const SIDE_SPACE = 16;
/** Width that the button takes up in its bar. */
export const CATEGORY_LIST_BUTTON_SPACE = SIZE + 2 * SIDE_SPACE;

/**
 * Widens the touch area by 16 on each side, so that the full 24 + 2 × 16 = 56 responds to a press.
 */
const hitSlop = { left: SIDE_SPACE, right: SIDE_SPACE };

export function CategoryListButton({ headerProgress, onPress }: { headerProgress: SharedValue<number>; onPress(): void }) {
  return (
    <Pressable accessibilityLabel="카테고리" accessibilityRole="button" hitSlop={hitSlop} style={styles.button} onPress={onPress}>
      <CrossFade
        headerProgress={headerProgress}
        light={<ThemedImage asset={Images.buttonGenreCategoryList} style={styles.icon} themeColor={VizeDezoz.white} />}
        themed={<ThemedImage asset={Images.buttonGenreCategoryList} style={styles.icon} themeColor={VizeDezoz.fillPrimary} />}
      />
    </Pressable>
  );
}

/**
 * The icons lie in absolutely positioned layers that give the button no size, so its width and its
 * stretch from top to bottom are set here.
 */
const styles = StyleSheet.create({
  button: { position: 'absolute', top: 0, bottom: 0, right: SIDE_SPACE, width: SIZE },
  icon: { marginTop: 14 },
});
