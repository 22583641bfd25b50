/*
 * Draws the delete button of an edit screen as a coloured face within a taller pressable area,
 * whose height follows the window's bottom inset.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

/**
 * Sets the face's height and is part of the area's height, so what remains under the face is
 * exactly the gap plus the inset.
 */
const FACE_HEIGHT = 50;

/** Delete button whose press area reaches below it, down to the window's edge. */
export const LibraryBottomActionButton = memo(function LibraryBottomActionButton({ onPress }: { onPress: () => void }) {
  const { bottom } = useSafeAreaInsets();
  // The gap is 8 above an inset and 16 without one. An inset of 34 gives 50 + 8 + 34 = 92, and an
  // inset of 0 gives 50 + 16 + 0 = 66.
  return (
    <Pressable style={[styles.area, { height: FACE_HEIGHT + (bottom ? 8 : 16) + bottom }]} onPress={onPress}>
      <ThemedView themeColor={VizeDezoz.blue} style={styles.face}>
        <ThemedText themeColor={VizeDezoz.white} style={styles.text}>
          삭제
        </ThemedText>
      </ThemedView>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  area: { paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  face: { height: FACE_HEIGHT, alignItems: 'center', justifyContent: 'center', borderRadius: 4 },
  text: { fontSize: 16, lineHeight: 19, fontWeight: FontWeight.Medium },
});
