/*
 * Lays a gradient over the lower end of the preview and, if part of the preview is hidden, a solid
 * strip with the button that reveals it. The footer is absolute and anchored to the bottom of its
 * parent, so it never changes the parent's height. The gradient is shorter when the strip is
 * there.
 */
import { PixelRatio, type PressableProps, StyleSheet, View } from 'react-native';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { LinearGradient } from '#/ui/primitives/LinearGradient';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { useIntroMoreGradient } from '../introduction/useIntroMoreGradient';

interface Props {
  isMoreButtonVisible: boolean;
  onPress: PressableProps['onPress'];
}

/** Fades out the end of the preview. */
export function PreviewFooter({ isMoreButtonVisible, onPress }: Props) {
  const colors = useIntroMoreGradient();
  // Resolved to a colour here because the border is set through a plain style, not through a
  // themeColor prop.
  const outline = useThemeColor(VizeDezoz.grey400);
  // With box-none the footer itself takes no touches, but the button inside still does.
  return (
    <View pointerEvents="box-none" style={styles.footer}>
      <LinearGradient colors={colors} style={isMoreButtonVisible ? styles.shortFade : styles.fade} />
      {isMoreButtonVisible && (
        <ThemedView themeColor={VizeDezoz.bgBase} style={styles.strip}>
          <Pressable style={[styles.button, { borderColor: outline }]} onPress={onPress}>
            <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.text}>
              더보기
            </ThemedText>
            <ThemedImage asset={Images.iconArrowDownRegular14} themeColor={VizeDezoz.fillPrimary} />
          </Pressable>
        </ThemedView>
      )}
    </View>
  );
}

/**
 * The strip is 2 higher than its 80: one point goes under the fade through marginTop, the other
 * below the parent's edge through bottom. With the button, 120 + 80 = 200 of the preview is
 * covered. In a preview lower than the fade, maxHeight and flex-end cut the footer at its top, so
 * the opaque end stays at the bottom. Heights are rounded to whole pixels to keep the edges sharp.
 */
const styles = StyleSheet.create({
  // Each part overlaps the next by a point, or a line of the picture could show between them.
  footer: { position: 'absolute', bottom: -1, left: 0, right: 0, maxHeight: '100%', justifyContent: 'flex-end', overflow: 'hidden' },
  fade: { height: 240 },
  shortFade: { height: PixelRatio.roundToNearestPixel(120) },
  strip: { height: PixelRatio.roundToNearestPixel(80) + 2, marginTop: -1, justifyContent: 'flex-end' },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    height: 50,
    marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
    marginBottom: 17,
    borderRadius: 4,
    borderWidth: 1,
  },
  text: { fontSize: 15, fontWeight: FontWeight.SemiBold, lineHeight: 18 },
});
