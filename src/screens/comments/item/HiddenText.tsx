/*
 * Draws a one-line box that stands where a comment's text would be. The type selects the wording
 * from BlockContent, and the caller supplies what the link does, so the box itself never reveals
 * or opens anything.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedIcon } from '#/ui/primitives/ThemedIcon';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { RightArrowIcon } from '../input/RightArrowIcon';
import { BlockContent, BlockType } from '../state/texts';
import { WarningFill } from './WarningFill';

interface Props {
  type: BlockType;
  /**
   * Has an effect only for types whose BlockContent entry has a link; otherwise nothing pressable
   * is drawn.
   */
  onPress?: () => void;
}

/** A notice in place of a hidden text, with a link if the type has one. */
export const HiddenText = memo(function HiddenText({ type, onPress }: Props) {
  // Only the Blind link carries an arrow: in CommentBody it leads to the policy page, while the
  // spoiler link uncovers the text in place.
  const { title, link } = BlockContent[type];
  return (
    <ThemedView themeColor={VizeDezoz.grey100} style={styles.box}>
      <ThemedIcon accessible={false} width={16} height={16} themeColor={VizeDezoz.grey400}>
        <WarningFill />
      </ThemedIcon>
      <ThemedText themeColor={VizeDezoz.fillTertiary} numberOfLines={1} style={styles.title}>
        {title}
      </ThemedText>
      {link && (
        <Pressable hitSlop={HIT_SLOP} style={styles.link} onPress={onPress}>
          <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.linkText}>
            {link}
          </ThemedText>
          {type === BlockType.Blind && <RightArrowIcon themeColor={VizeDezoz.fillPrimary} style={styles.arrow} />}
        </Pressable>
      )}
    </ThemedView>
  );
});

/**
 * The title takes the width left over by icon and link and is cut to one line, so a long title
 * cannot push the link out of the box.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', borderRadius: 4, flexDirection: 'row', height: 48, paddingHorizontal: 14, width: '100%' },
  title: { flex: 1, fontSize: 13, lineHeight: 16, marginLeft: 6 },
  link: { alignItems: 'center', flexDirection: 'row', marginLeft: 8 },
  linkText: { fontSize: 13, fontWeight: FontWeight.Medium, lineHeight: 16 },
  arrow: { height: 10, marginLeft: 3, width: 8 },
});
