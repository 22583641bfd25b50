/*
 * Draws a band with the number of volumes across a cover, placed absolutely over its parent. The
 * band's height follows from the size passed in, and the strip around it adds room for the shadow
 * and clips whatever goes beyond. Two thin lines, a gradient and the text lie inside the band in
 * that order, so the text is painted last.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { isAndroid } from '#/bridges/platform';
import { FontWeight } from '#/ui/primitives/font-style';
import { LinearGradient } from '#/ui/primitives/LinearGradient';
import { ShadowView } from '#/ui/primitives/ShadowView';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor, useThemeConditions } from '#/ui/theme/useColorScheme';
import type { SetBookBeltSize } from './cover-sizes';

/** Room for the shadow below the band. */
const SHADOW_HEIGHT = 5;

/** Both ends of the belt are darker, as if it went round the books. */
const gradient = {
  colors: ['rgba(0, 0, 0, 0.08)', 'rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.08)'],
  locations: [0, 0.13, 0.87, 1],
};

/** The paper belt round the cover of a set. */
export const SetBookBelt = memo(function SetBookBelt({ bottom, count, size }: { bottom: number; count: number; size: SetBookBeltSize }) {
  const shadowColor = useThemeColor(VizeDezoz.black);
  const shadowOpacity = useThemeConditions(0.15, 0);
  const backgroundColor = useThemeColor(VizeDezoz.fillSetBand);
  const { fontSize, innerBorderHeight, lineHeight, verticalSpacing } = size;
  // One line of text with equal space above and below: a line height of 12 and a spacing of 5.5
  // give 23 points.
  const height = lineHeight + 2 * verticalSpacing;
  const line = { height: innerBorderHeight };

  // The strip begins `SHADOW_HEIGHT` lower and is taller by the same amount, so the band itself
  // still ends `bottom` points above the parent's lower edge. With `bottom` 27 and a height of 23,
  // the strip spans 22 to 50 and the band 27 to 50. Without pointer events, a press goes through
  // to the card beneath.
  return (
    <View pointerEvents="none" style={[styles.strip, { bottom: bottom - SHADOW_HEIGHT, height: height + SHADOW_HEIGHT }]}>
      <ShadowView
        shadow={{ shadowColor, shadowOffset: { width: 0, height: 1 }, shadowOpacity }}
        style={[styles.band, { backgroundColor, height }]}
      >
        <ThemedView themeColor={VizeDezoz.darkNavy} style={[styles.line, line, { top: innerBorderHeight }]} />
        <ThemedView themeColor={VizeDezoz.darkNavy} style={[styles.line, line, { bottom: innerBorderHeight }]} />
        <LinearGradient angle={90} {...gradient} style={[styles.gradient, { height: height + SHADOW_HEIGHT }]} />
        <ThemedText themeColor={VizeDezoz.black} style={[styles.text, { fontSize, lineHeight }]}>
          {count}권 세트
        </ThemedText>
      </ShadowView>
    </View>
  );
});

/**
 * `overflow: 'hidden'` clips the shadow at the strip's edges, so it shows only within the padding
 * at the bottom.
 */
const styles = StyleSheet.create({
  strip: { position: 'absolute', left: 0, right: 0, overflow: 'hidden', paddingBottom: SHADOW_HEIGHT, zIndex: 9 },
  band: { alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', left: 0, right: 0, opacity: 0.1 },
  gradient: { position: 'absolute', bottom: 0, left: 0, right: 0, opacity: isAndroid() ? 0.5 : 1 },
  text: { fontWeight: FontWeight.Bold, opacity: 0.8 },
});
