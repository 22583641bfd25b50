/*
 * Shows a folded introduction of at most 450 points: the title, then the trailer image if there is
 * one, otherwise the HTML text. The folded box reports its laid-out height to state, and half of
 * what lies under the title goes to IntroMore as the height of its fade. A press there calls
 * onPressIntro; nothing unfolds in place.
 */
import { memo, useState } from 'react';
import { type PressableProps, StyleSheet, View } from 'react-native';
import { HtmlText } from '#/ui/html/HtmlText';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { VizeDezoz } from '#/ui/theme/colours';
import type { ContentsIntro as Intro } from '../../page-props';
import { useContentWidth } from '../../useContentsHomeScreenSize';
import { BookTrailerImage } from './BookTrailerImage';
import { IntroMore } from './IntroMore';
import { INTRO_TITLE_HEIGHT, IntroTitle } from './IntroTitle';

interface Props extends Intro {
  onPressIntro: PressableProps['onPress'];
}

const MAX_HEIGHT = 450;

/** The beginning of a book's introduction, with a row that opens all of it. */
export const ContentsIntro = memo(function ContentsIntro({ content, onPressIntro, title, trailerImage }: Props) {
  const width = useContentWidth() - 2 * COMMON_SECTION_HORIZONTAL_SPACING;
  // Stays 0 until the first layout, when Math.max keeps the fade at 0 instead of -18. A box 136
  // high gives (136 - 36) / 2 = 50.
  const [height, setHeight] = useState(0);
  // Has to stay below the hooks, which must run in the same order on each render. It also
  // guarantees the text that content! relies on when there is no image.
  if (!trailerImage && !content) return null;
  return (
    <View style={styles.section}>
      <View style={styles.folded} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        <IntroTitle title={title} style={styles.title} />
        {trailerImage ? (
          <BookTrailerImage key={width} url={trailerImage} width={width} />
        ) : (
          <HtmlText html={content!} isBoldPlain themeColor={VizeDezoz.fillTertiary} style={styles.content} />
        )}
      </View>
      {/* The fade covers half the height at most, so that a short introduction stays readable. */}
      <IntroMore gradientHeight={Math.max(0, height - INTRO_TITLE_HEIGHT) / 2} onPress={onPressIntro} />
    </View>
  );
});

/**
 * The bottom margin of 50 in folded leaves room for the row of IntroMore, which is positioned
 * absolutely and takes no space itself.
 */
const styles = StyleSheet.create({
  section: { marginBottom: COMMON_SECTION_VERTICAL_SPACING },
  folded: { maxHeight: MAX_HEIGHT, marginBottom: 50, paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING, overflow: 'hidden' },
  title: { fontSize: 18, fontWeight: FontWeight.Bold, lineHeight: 22 },
  content: { fontSize: 14, fontWeight: FontWeight.Regular, lineHeight: 23 },
});
