/*
 * Renders the open comment as the header of a list of its replies, with the input below the list.
 * The data comes from the shared slice, which may hold another screen's comment, so `isOn` decides
 * whether it is shown. Most handlers come from the parent, but the comment being edited is state
 * of this component: the header sets it, and the input receives and clears it.
 */
import { type Ref, useCallback, useState } from 'react';
import { type FlatList, type ListRenderItem, type ScrollViewProps, StyleSheet } from 'react-native';
import type { CommentItem, CommentReplyItem } from '#/api/comment-records';
import { HAIRLINE } from '#/ui/layout/hairline';
import { List } from '#/ui/lists/List';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { Spinner } from '#/ui/primitives/Spinner';
import { LandscapeSafeView } from '#/ui/screen/SafeViews';
import { VizeDezoz } from '#/ui/theme/colours';
import { ThemeColor } from '#/ui/theme/extra-colours';
import { CommentInput, type CommentInputHandle } from '../input/CommentInput';
import { SerialBookComment } from '../item/SerialBookComment';
import { useCommentReplies } from '../state/useCommentReplies';
import { type ReplyPresses, SerialBookReply } from './SerialBookReply';

interface Props extends ReplyPresses {
  commentInputRef: Ref<CommentInputHandle>;
  /** Whether the open replies are this screen's, not those of a screen above. */
  isOn: boolean;
  listRef: Ref<FlatList>;
  screenName: string;
  loadNext: () => Promise<void>;
  onContentSizeChange: (width: number, height: number) => void;
  onPressLike: (comment: CommentItem) => void;
  onPressReply: (comment: CommentItem) => void;
  onScroll: ScrollViewProps['onScroll'];
  onSubmit: (content: string) => void;
}

/**
 * One shared array gives the list the same `data` reference on each render without replies. An
 * inline `[]` would look like new data every time.
 */
const NONE: CommentReplyItem[] = [];

/** A comment, its replies and the input for new ones. */
export function SerialBookReplies(props: Props) {
  const { commentInputRef, isOn, listRef, screenName, loadNext, onContentSizeChange, onPressLike, onPressReply, onSubmit } = props;
  const { onPressDelete, onPressReport, onPressUserBlock, onPressUserUnblock, onScroll } = props;
  // The default covers only `undefined`, the state before any replies have been stored.
  const { comment, isLoading, replies = NONE } = useCommentReplies();
  const [editComment, setEditComment] = useState<CommentItem>();
  // A string compares by value in the dependencies below, so a change to the comment, such as a
  // new like count, does not recreate `renderItem`. It is undefined until the comment has loaded.
  const commentBookId = comment && String(comment.bookId);

  // Recreated only when the book id or a handler changes. A render caused by state in this
  // component, such as choosing the comment to edit, reuses it, and the memoised rows can be
  // skipped.
  const renderItem = useCallback<ListRenderItem<CommentReplyItem>>(
    ({ item }) =>
      // Replies are shown only below their comment.
      commentBookId ? (
        <SerialBookReply
          commentBookId={commentBookId}
          reply={item}
          onPressDelete={onPressDelete}
          onPressReport={onPressReport}
          onPressUserBlock={onPressUserBlock}
          onPressUserUnblock={onPressUserUnblock}
        />
      ) : null,
    [commentBookId, onPressDelete, onPressReport, onPressUserBlock, onPressUserUnblock],
  );

  // The key remounts the header when another comment opens, so that no local state passes from one
  // comment to the next.
  const head = isOn && comment && (
    <>
      <SerialBookComment
        key={comment.commentId}
        canRemove={false}
        comment={comment}
        isReplyComment
        screenName={screenName}
        selectEditComment={setEditComment}
        onPressLike={onPressLike}
        onPressReply={onPressReply}
      />
      <BottomLine height={HAIRLINE} themeColor={ThemeColor.skeleton} style={styles.line} />
    </>
  );
  // While `isOn` is false, the list has no rows, header or spinner, but the input is still
  // rendered. `head` can be `false`, which `||` turns into `undefined` for the list.
  return (
    <LandscapeSafeView themeColor={VizeDezoz.bgBase} style={styles.area}>
      <List
        ref={listRef}
        data={isOn ? replies : NONE}
        initialNumToRender={10}
        keyPrefix="replies"
        ListHeaderComponent={head || undefined}
        ListFooterComponent={isOn && isLoading ? <Spinner size="small" style={styles.spinner} /> : undefined}
        renderItem={renderItem}
        onContentSizeChange={onContentSizeChange}
        onEndReached={loadNext}
        onScroll={onScroll}
      />
      <CommentInput
        ref={commentInputRef}
        editComment={editComment}
        initEditComment={() => setEditComment(undefined)}
        isReplyInput
        onSubmit={onSubmit}
      />
    </LandscapeSafeView>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  line: { marginBottom: 25 },
  spinner: { margin: 10 },
});
