/*
 * Chooses between a comment's text and a notice that hides it. The checks run in a fixed order:
 * spoiler cover, private comment, blocked writer, then the text itself.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { COMMENT_POLICY_URL } from '#/addresses/web-urls';
import type { CommentItem } from '#/api/comment-records';
import { useLinkOpenQuvo } from '#/links/useLinkOpenQuvo';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { BlockType } from '../state/texts';
import { HiddenText } from './HiddenText';

/**
 * A component of its own, so that the link hook runs only for private comments; CommentBody could
 * not call it after an early return.
 */
function BlindNotice({ screenName }: { screenName: string }) {
  const openLink = useLinkOpenQuvo(screenName);
  const openPolicy = () => void openLink({ url: COMMENT_POLICY_URL, utmCampaign: 'select_comment_policy' });
  return <HiddenText type={BlockType.Blind} onPress={openPolicy} />;
}

interface Props extends Pick<CommentItem, 'blindType' | 'content' | 'isScreened' | 'isSpoiler'> {
  screenName: string;
}

/** The comment's text, or a notice in its place. A spoiler stays covered until the user uncovers it. */
export function CommentBody({ blindType, content, isScreened, isSpoiler, screenName }: Props) {
  // The prop is read at mount only. SerialBookComment changes this component's key to make a later
  // change count.
  const [isCovered, setIsCovered] = useState(isSpoiler);
  // Uncovering only moves on to the next checks, so a private spoiler then shows the private
  // notice.
  if (isCovered) return <HiddenText type={BlockType.Spoiler} onPress={() => setIsCovered(false)} />;
  if (blindType) return <BlindNotice screenName={screenName} />;
  if (isScreened) return <HiddenText type={BlockType.UserBlockComment} />;
  return (
    <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.text}>
      {content}
    </ThemedText>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 22 },
});
