/*
 * Shows a page of comments with the input below it, reading the comments from shared state and
 * taking loading, likes and replies from its parent. Pressing edit on a row stores that comment
 * here, which turns the input to revising it until the input clears it again. Submitting goes
 * through the register hook.
 */
import { useCallback, useState } from 'react';
import { type ListRenderItem, StyleSheet } from 'react-native';
import type { CommentItem } from '#/api/comment-records';
import { useScreenName } from '#/context/route';
import { List } from '#/ui/lists/List';
import { Spinner } from '#/ui/primitives/Spinner';
import { LandscapeSafeView } from '#/ui/screen/SafeViews';
import { VizeDezoz } from '#/ui/theme/colours';
import { useRegisterComment } from '../actions/useWriteComment';
import { CommentInput } from '../input/CommentInput';
import { SerialBookComment } from '../item/SerialBookComment';
import { useComment } from '../state/useComment';
import { CommentEmpty } from './CommentEmpty';
import { CommentSkeleton } from './CommentSkeleton';

interface Props {
  /** Whether the open comments are this screen's, not those of a screen above. */
  isOn: boolean;
  /** Whether new comments can be written. Existing ones can always be revised. */
  isShowInput: boolean;
  loadNext: () => Promise<void>;
  restart: () => Promise<void>;
  onPressLike: (comment: CommentItem) => void;
  onPressReply: (comment: CommentItem) => void;
}

/**
 * One shared array, so the list's data keeps its identity while there is nothing to show.
 */
const NONE: CommentItem[] = [];

export function CommentList({ isOn, isShowInput, loadNext, restart, onPressLike, onPressReply }: Props) {
  const { comments, isLoading, myComment, myCommentErrorCode } = useComment();
  // Undefined and empty differ: undefined, as when another screen's comments are open, gives the
  // skeleton, while an empty array gives the empty notice.
  const shown = isOn ? comments : undefined;
  // While set, the input appears even if isShowInput is false.
  const [editComment, setEditComment] = useState<CommentItem>();
  const registerComment = useRegisterComment();
  const screenName = useScreenName();

  // Kept stable so that a change of editComment does not hand the list a new renderer. The state
  // setter never changes and needs no place among the dependencies.
  const renderItem = useCallback<ListRenderItem<CommentItem>>(
    ({ item }) => (
      <SerialBookComment
        // The list's own keys are row numbers, so a comment that moves would inherit the uncovered spoiler of its new row.
        key={item.commentId}
        canRemove
        comment={item}
        screenName={screenName}
        selectEditComment={setEditComment}
        onPressLike={onPressLike}
        onPressReply={onPressReply}
      />
    ),
    [screenName, onPressLike, onPressReply],
  );

  return (
    <LandscapeSafeView themeColor={VizeDezoz.bgBase} style={styles.area}>
      <List
        contentContainerStyle={styles.content}
        data={shown ?? NONE}
        initialNumToRender={10}
        keyboardDismissMode="on-drag"
        keyPrefix="Comment"
        ListEmptyComponent={shown ? CommentEmpty : CommentSkeleton}
        ListFooterComponent={isOn && isLoading ? <Spinner size="small" style={styles.spinner} /> : undefined}
        renderItem={renderItem}
        onEndReached={loadNext}
        onRefresh={restart}
      />
      {(isShowInput || editComment) && (
        <CommentInput
          editComment={editComment}
          initEditComment={() => setEditComment(undefined)}
          myComment={myComment}
          myCommentErrorCode={myCommentErrorCode}
          onSubmit={registerComment}
        />
      )}
    </LandscapeSafeView>
  );
}

/**
 * flexGrow stretches short content to the list's height, so the empty notice can stand in the
 * middle.
 */
const styles = StyleSheet.create({
  area: { flex: 1 },
  content: { flexGrow: 1 },
  spinner: { margin: 10 },
});
