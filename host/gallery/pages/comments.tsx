/*
 * Shows the parts around a comment list: the navigation bar, the input in several states, the
 * report form and disabled radios. Three buttons drive the inputs, two by changing the account in
 * the query cache and one by choosing a comment to edit. A single NavigationContainer surrounds
 * the whole page.
 */
import { NavigationContainer } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { type CommentItem, CommentSortType, MyCommentErrorCode } from '#/api/comment-records';
import { CommentNavigationBar } from '#/screens/comments/header/CommentNavigationBar';
import { CommentInput } from '#/screens/comments/input/CommentInput';
import { Report } from '#/screens/comments/report/Report';
import { queryClient } from '#/store/query-client';
import { initialAccountState } from '#/store/slices';
import { Button, ButtonSize, ButtonTheme } from '#/ui/primitives/Button';
import { Radio } from '#/ui/primitives/Radio';
import { Group } from '../parts';

export const title = 'Comments';

const ignore = () => {};
/**
 * Without "as const" the width and overflow would widen to string, which the style type of View
 * does not accept.
 */
const wide = { marginHorizontal: -16, width: '110%', overflow: 'hidden' } as const;

const COMMENT: CommentItem = {
  commentId: 1,
  bookId: '20010002',
  userIdx: 1,
  content: '다음 화가 기다려지네요.\n작가님 건강하세요!',
  isSpoiler: true,
  likeCount: 3,
  replyCount: 1,
  created: '2026-12-20T09:00:00+09:00',
};

/**
 * Writes the account straight into the cache of the shared queryClient, so whatever observes this
 * key updates without a request. The spread keeps the other initial account fields and replaces
 * only the user; null stands for signed out. The entry is not put back when the page closes.
 */
const signIn = (user: { idx: number; id: string } | null) => queryClient.setQueryData(['Account'], { ...initialAccountState, user });

function Inputs() {
  // Only the third input receives the comment being edited, but all four share initEditComment, so
  // any of them can end the editing. After that the edit button sets COMMENT again; pressing it
  // during editing changes nothing, since the state already holds the same object.
  const [editComment, setEditComment] = useState<CommentItem>();
  const input = { initEditComment: () => setEditComment(undefined), onSubmit: ignore };
  const button = { buttonSize: ButtonSize.Medium, buttonTheme: ButtonTheme.Gray };
  return (
    <Group title="CommentInput">
      <Button {...button} label="로그인" onPress={() => signIn({ idx: 1, id: 'reader' })} />
      <Button {...button} label="로그아웃" onPress={() => signIn(null)} />
      <Button {...button} label="수정하기" onPress={() => setEditComment(COMMENT)} />
      <View style={{ gap: 12, width: '100%' }}>
        <CommentInput {...input} />
        <CommentInput {...input} isReplyInput />
        <CommentInput {...input} editComment={editComment} myComment={COMMENT} />
        <CommentInput {...input} myCommentErrorCode={MyCommentErrorCode.Blind} />
      </View>
    </Group>
  );
}

/**
 * The navigation bar is drawn once without a sort type, titled as replies, and twice with one,
 * titled as the full list.
 */
export const Page = () => (
  <NavigationContainer>
    <Group title="CommentNavigationBar">
      {[undefined, CommentSortType.MostLiked, CommentSortType.RecentFirst].map(sortType => (
        <View key={sortType ?? ''} style={wide}>
          <CommentNavigationBar
            title={sortType ? '전체 댓글' : '답글'}
            subtitle="1,234"
            sortType={sortType}
            onPressSortType={ignore}
            onPressBack={ignore}
          />
        </View>
      ))}
    </Group>
    <Inputs />
    <Group title="Report">
      <Report onSelectReason={ignore} />
    </Group>
    <Group title="Radio, disabled">
      <Radio value disabled onValueChange={ignore} />
      <Radio value={false} disabled onValueChange={ignore} />
    </Group>
  </NavigationContainer>
);
