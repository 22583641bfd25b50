/*
 * Draws a button row with a hairline above it, pinned to the bottom of the parent, and a gradient
 * that rises from there over the parent's content. The caller may ask for a lower fade, which is
 * capped at MAX_FADE. The parent has to reserve the 50 points of the row, since the box is
 * absolute.
 */
import { memo } from 'react';
import { type PressableProps, StyleSheet, View } from 'react-native';
import { Images } from '#/ui/images';
import { HAIRLINE } from '#/ui/layout/hairline';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { FontWeight } from '#/ui/primitives/font-style';
import { LinearGradient } from '#/ui/primitives/LinearGradient';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { usePreviewLayoutFlag } from '../../usePreviewLayoutFlag';
import { useIntroMoreGradient } from './useIntroMoreGradient';

interface Props {
  /** Height of the fade over content that is too low for the full one. */
  gradientHeight?: number;
  onPress: PressableProps['onPress'];
}

const MAX_FADE = 140;
/** How far the fade reaches below the line above the button. */
const OVERLAP = 10;

/** Fades out the end of the content above. The button opens the rest. */
export const IntroMore = memo(function IntroMore({ gradientHeight = MAX_FADE, onPress }: Props) {
  // The fade's top is OVERLAP - height, so its lower edge stays 10 below the top of the box
  // whatever its height. At 140 it starts at -130 and covers 130 of the content; at 0 nothing is
  // drawn.
  const height = Math.min(gradientHeight, MAX_FADE);
  // The layout flag affects just the arrow beside the label.
  const hasArrow = usePreviewLayoutFlag();
  return (
    <View style={styles.box}>
      <LinearGradient colors={useIntroMoreGradient()} style={[styles.fade, { top: OVERLAP - height, height }]} />
      <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey300} />
      <Pressable style={styles.row} onPress={onPress}>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.text}>
          더보기
        </ThemedText>
        {hasArrow && <ThemedImage asset={Images.iconArrowRightBold14} themeColor={VizeDezoz.fillPrimary} />}
      </Pressable>
    </View>
  );
});

/**
 * The box is as high as the row and the hairline together, so the line lies directly on top of the
 * row's 50 points.
 */
const styles = StyleSheet.create({
  box: { position: 'absolute', bottom: 0, width: '100%', height: 50 + HAIRLINE },
  fade: { position: 'absolute', width: '100%' },
  row: { height: 50, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 15, fontWeight: FontWeight.SemiBold, lineHeight: 18 },
});
