/*
 * Supplies the handlers for going back, sorting, opening replies and liking. Those that need a
 * connection check it first and stop if it is missing. As the user may leave during a check,
 * `followScreen` is called before the first wait, and its answer decides whether a screen or login
 * may still open.
 */
import { useNavigation } from '@react-navigation/native';
import { Analytics } from '#/analytics/Analytics';
import type { CommentItem, CommentSortType } from '#/api/comment-records';
import { RouteName } from '#/base/route-names';
import { fire } from '#/bridges/host-module';
import { navigate } from '#/context/navigate';
import { isSignedIn, signIn } from '#/models/account/sign-in';
import { followScreen } from '#/store/late-answers';
import { checkNetwork } from '#/ui/network-error/check-network';
import { useCommentOperations } from '../state/useComment';
import { useClickLike } from './useClickLike';

/** Press handlers shared by the comment screens. */
export function useComments(screenName: string) {
  const navigation = useNavigation();
  const { updateState } = useCommentOperations();
  const toggleLike = useClickLike();

  return {
    onPressBack: () => navigation.goBack(),

    onPressSortType(sortType: CommentSortType) {
      Analytics.logEvent(screenName, 'select', 'sort', { value: sortType });
      updateState({ sortType });
    },

    async onPressReply({ bookId, commentId }: CommentItem) {
      const isSameScreen = followScreen();
      if (!(await checkNetwork({ showDisconnectedToast: true })) || !isSameScreen()) return;
      Analytics.logEvent(screenName, 'select', 'reply', { commentId });
      navigate(navigation, RouteName.CommentReplies, { bookId, commentId });
    },

    // Unlike opening the replies, a like is still sent after the user has left the screen. Just
    // the login depends on the screen, since it would open over the next one.
    async onPressLike({ commentId, isLikedComment }: CommentItem) {
      const isSameScreen = followScreen();
      if (!(await checkNetwork({ showDisconnectedToast: true }))) return;
      Analytics.logEvent(screenName, 'select', 'like', { commentId, value: !isLikedComment });
      // Not awaited: the handler ends here, while the like is sent and undone on its own.
      if (await isSignedIn()) fire(toggleLike(commentId));
      else if (isSameScreen()) await signIn();
    },
  };
}
