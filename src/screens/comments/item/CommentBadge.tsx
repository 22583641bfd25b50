/*
 * Shows one small label above a comment, marking it as a best comment or as the user's own.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

const CommentBadgeLabel = { Best: 'Best', MyComment: '내 댓글' } as const;

/**
 * Best wins when both flags are set: the user's own best comment gets the red badge, 34 wide, and
 * not the grey one, 40 wide.
 */
export const CommentBadge = memo(function CommentBadge({ isBest, isMyComment }: { isBest: boolean; isMyComment: boolean }) {
  // Returning nothing also drops the badge's bottom margin.
  if (!isBest && !isMyComment) return null;
  return (
    <ThemedView themeColor={isBest ? VizeDezoz.red : VizeDezoz.grey400} style={[styles.badge, { width: isBest ? 34 : 40 }]}>
      <ThemedText themeColor={VizeDezoz.white} style={styles.text}>
        {isBest ? CommentBadgeLabel.Best : CommentBadgeLabel.MyComment}
      </ThemedText>
    </ThemedView>
  );
});

const styles = StyleSheet.create({
  badge: { alignItems: 'center', borderRadius: 2, height: 20, justifyContent: 'center', marginBottom: 8 },
  text: { fontSize: 10, fontWeight: FontWeight.Bold, lineHeight: 12 },
});
