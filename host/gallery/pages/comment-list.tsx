/*
 * Shows the rows of a comment list and of its replies in their various states, then the empty and
 * the loading view. Each row is a plain record overlaid with a few changed fields, so a case names
 * only what makes it special. The rows are drawn as a screen of a small stack navigator, which
 * gives them a navigation context, and their callbacks do nothing.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { View } from 'react-native';
import type { CommentItem, CommentReplyItem } from '#/api/comment-records';
import { SerialBookComment } from '#/screens/comments/item/SerialBookComment';
import { CommentEmpty } from '#/screens/comments/list/CommentEmpty';
import { CommentSkeleton } from '#/screens/comments/list/CommentSkeleton';
import { SerialBookReply } from '#/screens/comments/replies/SerialBookReply';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { Group } from '../parts';

export const title = 'Comments: list and replies';

/**
 * Created once at module level; a stack made during render would be a new component type each time
 * and would remount its screens.
 */
const Stack = createStackNavigator();
const ignore = () => {};

const base: CommentItem = {
  commentId: 1,
  bookId: '1',
  userIdx: 7,
  userId: 'reader7',
  content: '이번 화 마지막 장면 보고 소리 질렀어요',
  likeCount: 12,
  replyCount: 3,
  created: '2026-03-05T09:07:00+09:00',
};

/**
 * Each entry is spread over base, so later fields win. The last one removes the name on purpose: a
 * key that is present with the value undefined still overwrites the one from base. The third joins
 * long text, a blank line, an emoji, markup and an unbroken address to test wrapping and escaping.
 */
const COMMENTS: Partial<CommentItem>[] = [
  { isBest: true, isLikedComment: true, likeCount: 12345, replyCount: 1234, bookTitle: '어느 연재작 12화' },
  { isMyComment: true },
  { content: `${'정말 긴 감상입니다. '.repeat(12)}\n\n둘째 문단 😀 <b>그대로</b> https://example.com/${'a'.repeat(80)}` },
  { isSpoiler: true },
  { blindType: 'ADMIN' },
  { isMyComment: true, blindType: 'ADMIN' },
  { isScreened: true, userId: 'a_very_long_name_of_a_reader_who_is_blocked' },
  { userId: undefined },
];

const reply: CommentReplyItem = { replyId: 1, userIdx: 8, userId: 'reader8', content: '저도요', created: base.created };
const REPLIES: Partial<CommentReplyItem>[] = [{}, { isMyReply: true }, { isScreened: true }, { content: '긴 답글입니다. '.repeat(20) }];

const presses = { onPressLike: ignore, onPressReply: ignore, selectEditComment: ignore };
const replyPresses = { onPressDelete: ignore, onPressReport: ignore, onPressUserBlock: ignore, onPressUserUnblock: ignore };

/**
 * Stack.Screen takes this as its component, so it stays a stable top-level function. The records
 * share one commentId or replyId, which is why the keys are indexes; that works because the lists
 * are constant.
 */
const Items = () => (
  <ThemedView themeColor={VizeDezoz.bgBase} style={{ flexGrow: 1 }}>
    {COMMENTS.map((comment, index) => (
      <SerialBookComment key={index} canRemove comment={{ ...base, ...comment }} screenName="all_comments" {...presses} />
    ))}
    <View style={{ height: 25 }} />
    {REPLIES.map((change, index) => (
      <SerialBookReply key={index} commentBookId="1" reply={{ ...reply, ...change }} {...replyPresses} />
    ))}
  </ThemedView>
);

/**
 * The navigator fills the space of its parent, so the wrapper sets a height large enough for all
 * rows. Adding cases to COMMENTS or REPLIES may call for a larger one.
 */
export const Page = () => (
  <>
    <Group title="Comments and replies">
      <View style={{ flexGrow: 1, height: 1750, marginHorizontal: -16 }}>
        <NavigationContainer>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="SerialBookComments" component={Items} />
          </Stack.Navigator>
        </NavigationContainer>
      </View>
    </Group>
    <Group title="None yet">
      <View style={{ flexGrow: 1, height: 300 }}>
        <CommentEmpty />
      </View>
    </Group>
    <Group title="Loading">
      <View style={{ flexGrow: 1, marginHorizontal: -16 }}>
        <CommentSkeleton />
      </View>
    </Group>
  </>
);
