/*
 * Shows the introduction in a grey box that toggles between three and ten lines when pressed. A
 * transparent copy without a line limit is laid out once to count the lines, which decides whether
 * an arrow is shown. Whether the box is open is the parent's state, so it can outlast this
 * component; the count is local and is taken again after each mount.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { HTMLParser } from '#/ui/html/HTMLParser';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  intro: string;
  isOpened: boolean;
  setIsOpened(isOpened: boolean): void;
  logPreviewIntroToggleEvent(isOpened: boolean): void;
  onIntroLayout: ViewProps['onLayout'];
}

/** The lines are counted in a hidden copy of the whole text, so that the box has its height from the start. */
const CLOSED_LINES = 3;
/**
 * An upper limit, not a fixed size: a text of five lines opens to five, and a longer one than ten
 * ends in an ellipsis.
 */
const OPENED_LINES = 10;
/**
 * Width of the arrow icons and of the empty block in their place. They must be equal, or the text
 * would wrap differently once the arrow appears.
 */
const ARROW = 14;

export function PreviewIntro({ intro, isOpened, logPreviewIntroToggleEvent, setIsOpened, onIntroLayout }: Props) {
  // Undefined until the copy has reported its lines, which then removes the copy.
  const [lineCount, setLineCount] = useState<number>();
  const text = HTMLParser.parseBoldTag(intro, true);

  // isOpened still holds the old value in both calls, so each gets the negated one: the first
  // press passes true, the second false.
  const toggle = () => {
    setIsOpened(!isOpened);
    logPreviewIntroToggleEvent(!isOpened);
  };
  // The arrow needs more than three lines, so a text of exactly three gets the empty block. The
  // copy ignores touches and is hidden from screen readers, which would otherwise read the text
  // twice.
  return (
    <Pressable aria-expanded={isOpened} pressEventThrottle={0} onLayout={onIntroLayout} onPress={toggle}>
      <ThemedView themeColor={VizeDezoz.grey100} style={styles.box}>
        <ThemedText
          themeColor={VizeDezoz.fillTertiary}
          numberOfLines={isOpened ? OPENED_LINES : CLOSED_LINES}
          ellipsizeMode="tail"
          style={styles.text}
        >
          {text}
        </ThemedText>
        {lineCount !== undefined && lineCount > CLOSED_LINES ? (
          <ThemedImage asset={isOpened ? Images.iconArrowUpBold14 : Images.iconArrowDownBold14} themeColor={VizeDezoz.fillTertiary} />
        ) : (
          <EmptyBlock width={ARROW} height={ARROW} />
        )}
      </ThemedView>
      {lineCount === undefined && (
        <View pointerEvents="none" aria-hidden style={[styles.box, styles.copy]}>
          <ThemedText
            themeColor={VizeDezoz.fillTertiary}
            style={styles.text}
            onTextLayout={({ nativeEvent }) => setLineCount(nativeEvent.lines.length)}
          >
            {text}
          </ThemedText>
          <EmptyBlock width={ARROW} height={ARROW} />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', gap: 12, marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING, padding: 16, borderRadius: 4 },
  copy: { position: 'absolute', left: 0, right: 0, opacity: 0 },
  text: { flex: 1, fontSize: 14, fontWeight: FontWeight.Regular, lineHeight: 22 },
});
