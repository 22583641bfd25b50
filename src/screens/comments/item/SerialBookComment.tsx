/*
 * Assembles one comment: badge, body, book title, writer, date, actions and buttons. Whether it is
 * the user's own is worked out once, from the signed-in user or the comment's own flag, and handed
 * to both badge and actions so that they agree. The component changes no data itself; edit, reply
 * and like go up through callbacks with the comment, while the actions beside the date handle
 * deleting, reporting and blocking.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CommentItem } from '#/api/comment-records';
import { getDisplayShortDateTimeString } from '#/base/date';
import { useUserIdx } from '#/models/account/useUserIdx';
import { HAIRLINE } from '#/ui/layout/hairline';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { CommentBadge } from './CommentBadge';
import { CommentBody } from './CommentBody';
import { CommentButtons } from './CommentButtons';
import { CommentText } from './CommentText';

interface Props {
  /**
   * Must be replaced, not mutated, when it changes: memo compares props by identity and would skip
   * the redraw.
   */
  comment: CommentItem;
  /** The screen's name for analytics. */
  screenName: string;
  /** Whether the comment stands above its replies. */
  isReplyComment?: boolean;
  /**
   * Lets the user delete their own comment. It has no effect on another's, whose actions ignore
   * it.
   */
  canRemove: boolean;
  selectEditComment: (comment: CommentItem) => void;
  /**
   * Not reachable when isReplyComment is set, as the reply button is then missing.
   */
  onPressReply: (comment: CommentItem) => void;
  onPressLike: (comment: CommentItem) => void;
}

export const SerialBookComment = memo(function SerialBookComment({
  comment,
  screenName,
  isReplyComment = false,
  canRemove,
  selectEditComment,
  onPressReply,
  onPressLike,
}: Props) {
  // Several of these fields may be absent, hence the Boolean conversions below: a blindType of 'X'
  // becomes a hasBlind of true. For the book title the conversion also keeps an empty string from
  // being rendered straight into a View, which React Native does not accept outside a Text.
  const { blindType, bookTitle, commentId, content, isScreened, isSpoiler, userId, userIdx } = comment;
  // The comment may have loaded before the user signed in.
  const isMyComment = useUserIdx() === userIdx || Boolean(comment.isMyComment);
  return (
    <>
      <View testID="comment" style={styles.comment}>
        <CommentBadge isBest={Boolean(comment.isBest)} isMyComment={isMyComment} />
        <CommentBody
          // Covers the text again when its writer marks it as a spoiler.
          key={String(Boolean(isSpoiler))}
          blindType={blindType}
          content={content}
          isScreened={isScreened}
          isSpoiler={isSpoiler}
          screenName={screenName}
        />
        {Boolean(bookTitle) && (
          <ThemedText themeColor={VizeDezoz.grey500} numberOfLines={1} style={styles.bookTitle}>
            {bookTitle}
          </ThemedText>
        )}
        <View style={styles.foot}>
          <View style={styles.writer}>
            <ThemedText themeColor={VizeDezoz.fillTertiary} numberOfLines={1} style={styles.name}>
              {userId}
            </ThemedText>
            <View style={styles.line}>
              <ThemedText themeColor={VizeDezoz.grey500} style={styles.small}>
                {getDisplayShortDateTimeString(comment.created)}
              </ThemedText>
              <CommentText
                canRemove={canRemove}
                commentId={commentId}
                hasBlind={Boolean(blindType)}
                isMyComment={isMyComment}
                isScreened={isScreened}
                // A copy, since a second press begins the revision anew.
                selectEditComment={() => selectEditComment({ ...comment })}
                userId={userId}
                userIdx={userIdx}
              />
            </View>
          </View>
          <CommentButtons
            isLikedComment={Boolean(comment.isLikedComment)}
            likeCount={comment.likeCount}
            replyCount={comment.replyCount}
            showReplyButton={!isReplyComment}
            onPressLike={() => onPressLike(comment)}
            onPressReply={() => onPressReply(comment)}
          />
        </View>
      </View>
      {!isReplyComment && <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey300} />}
    </>
  );
});

/**
 * The writer's column takes the free width, so a long name is cut before it reaches the buttons,
 * and the actions wrap below the date when space is short.
 */
const styles = StyleSheet.create({
  comment: { paddingHorizontal: 16, paddingVertical: 18 },
  bookTitle: { fontSize: 12, lineHeight: 16, marginTop: 8 },
  foot: { alignItems: 'flex-end', flexDirection: 'row', marginTop: 12 },
  writer: { flex: 1, marginRight: 8 },
  name: { fontSize: 12, fontWeight: FontWeight.SemiBold, lineHeight: 16 },
  line: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', marginTop: 2 },
  small: { fontSize: 12, lineHeight: 16 },
});
