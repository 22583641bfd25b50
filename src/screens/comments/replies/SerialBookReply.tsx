/*
 * Renders one reply as a memoised row: an arrow, the content or a notice in its place, the writer,
 * the date and the actions. The row receives handlers that are shared by all rows and binds them
 * to its own reply, so the action component below needs no ids.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CommentReplyItem } from '#/api/comment-records';
import { getDisplayShortDateTimeString } from '#/base/date';
import { useUserIdx } from '#/models/account/useUserIdx';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedIcon } from '#/ui/primitives/ThemedIcon';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { HiddenText } from '../item/HiddenText';
import { BlockType } from '../state/texts';
import { ArrowReply } from './ArrowReply';
import { ReplyText } from './ReplyText';

type Id = string | number;

/**
 * One set of handlers serves all rows, so each handler takes the ids of the reply or writer that
 * it acts on.
 */
export interface ReplyPresses {
  onPressDelete: (replyId: Id) => void;
  /**
   * `userIdx` is the writer of the reply, not the user who reports it. The book id is taken from
   * the comment above.
   */
  onPressReport: (replyId: Id, userIdx: number, commentBookId: string) => void;
  /**
   * `userId` is the name shown in the row and may be missing, while `userIdx` is always given.
   */
  onPressUserBlock: (userId: string | undefined, userIdx: number) => void;
  onPressUserUnblock: (userId: string | undefined, userIdx: number) => void;
}

interface Props extends ReplyPresses {
  /** Book id of the comment above the replies. */
  commentBookId: string;
  reply: CommentReplyItem;
}

/**
 * When the list renders again, `memo` skips this row if the reply, the book id and the handlers
 * are the same references. A changed reply must therefore be a new object: mutating the old one
 * would leave the row as it was. Updates that return untouched replies as they are keep those rows
 * from rendering.
 */
export const SerialBookReply = memo(function SerialBookReply({ commentBookId, reply, ...presses }: Props) {
  const { content, created, isScreened, replyId, userId, userIdx } = reply;
  // The reply may have loaded before the user signed in.
  const isMyReply = useUserIdx() === userIdx || Boolean(reply.isMyReply);
  // A screened reply loses only its content. The writer, date and actions stay, so the user can
  // still unblock the writer from here.
  return (
    <View testID="reply" style={styles.reply}>
      <ThemedIcon accessible={false} width={8} height={7} themeColor={VizeDezoz.grey500} style={styles.arrow}>
        <ArrowReply />
      </ThemedIcon>
      <View style={styles.texts}>
        {isScreened ? (
          <HiddenText type={BlockType.UserBlockReply} />
        ) : (
          <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.text}>
            {content}
          </ThemedText>
        )}
        <View style={styles.line}>
          {Boolean(userId) && (
            <ThemedText themeColor={VizeDezoz.fillTertiary} style={[styles.small, styles.name]}>
              {userId}
            </ThemedText>
          )}
          <ThemedText themeColor={VizeDezoz.grey500} style={styles.small}>
            {getDisplayShortDateTimeString(created)}
          </ThemedText>
          <ReplyText
            isMyReply={isMyReply}
            isScreened={Boolean(isScreened)}
            onPressDelete={() => presses.onPressDelete(replyId)}
            onPressReport={() => presses.onPressReport(replyId, userIdx, commentBookId)}
            onPressUserBlock={() => presses.onPressUserBlock(userId, userIdx)}
            onPressUserUnblock={() => presses.onPressUserUnblock(userId, userIdx)}
          />
        </View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  reply: { flexDirection: 'row', marginBottom: 30, paddingHorizontal: 16 },
  arrow: { marginRight: 8, marginTop: 7 },
  texts: { flex: 1 },
  text: { fontSize: 14, lineHeight: 22 },
  line: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', marginTop: 8 },
  small: { fontSize: 12, lineHeight: 16 },
  name: { fontWeight: FontWeight.SemiBold, marginRight: 6 },
});
