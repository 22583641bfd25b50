/*
 * Draws a thin bar with a spoiler checkbox on the left and a link to the comment rules on the
 * right. The checkbox state belongs to the parent: a press reports the opposite of the current
 * value, and the tick follows once the parent passes it back in. The rules link works alone,
 * opening a modal with the notice text and leaving the parent uninformed.
 */
import { StyleSheet, View } from 'react-native';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { CheckBoxRectangle } from './CheckBoxRectangle';
import { CommentNoticeContent } from './CommentNoticeContent';
import { RightArrowIcon } from './RightArrowIcon';

/**
 * Needs no props or state, so it lives outside the component and keeps one identity across
 * renders.
 */
const showRules = () => ModalHandler.showModal(ModalType.NoticeComment, { content: <CommentNoticeContent /> });

interface Props {
  isSpoiler: boolean;
  /**
   * Receives the wanted value, not an event: pressing a ticked box calls onChange(false).
   */
  onChange: (isSpoiler: boolean) => void;
}

/** Shown above the field while the user writes. */
export const CommentNoticeBar = ({ isSpoiler, onChange }: Props) => (
  <>
    <BottomLine themeColor={VizeDezoz.grey300} />
    <ThemedView themeColor={VizeDezoz.bgBase} style={styles.bar}>
      <Pressable
        accessibilityRole="checkbox"
        aria-checked={isSpoiler}
        hitSlop={HIT_SLOP}
        pressEventThrottle={0}
        style={styles.choice}
        onPress={() => onChange(!isSpoiler)}
      >
        <CheckBoxRectangle checked={isSpoiler} />
        <ThemedText themeColor={VizeDezoz.grey500} style={[styles.text, styles.spoiler]}>
          스포일러 포함
        </ThemedText>
      </Pressable>
      <View style={styles.rules}>
        <Pressable hitSlop={HIT_SLOP} style={styles.choice} onPress={showRules}>
          <ThemedText themeColor={VizeDezoz.grey500} style={styles.text}>
            유의사항
          </ThemedText>
          <RightArrowIcon themeColor={VizeDezoz.grey500} style={styles.arrow} />
        </Pressable>
      </View>
    </ThemedView>
  </>
);

/**
 * The bar's 30 points include 2 of bottom padding, so both sides line up on an edge 2 points above
 * its end.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'flex-end',
    flexDirection: 'row',
    height: 30,
    justifyContent: 'space-between',
    paddingBottom: 2,
    paddingLeft: 16,
    paddingRight: 18,
  },
  choice: { alignItems: 'center', flexDirection: 'row' },
  text: { fontSize: 12, lineHeight: 14 },
  spoiler: { marginLeft: 6 },
  rules: { height: 16, justifyContent: 'center' },
  arrow: { height: 10, marginLeft: 1, width: 10 },
});
