import { useQueryClient } from '@tanstack/react-query';
import { RemoveUserInterestBookOption, RemoveUserInterestBookResponseStatus } from '#/api/graphql/enums';
import {
  useAddUserInterestBookMutation,
  useModifyNewBookNotificationUseMutation,
  useRemoveUserInterestBookMutation,
  type UserInterestBookByBookQuery,
  type UserInterestBookEntry,
  useUserInterestBookByBookQuery,
} from '#/api/graphql/followed-titles';
import { fire } from '#/bridges/host-module';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { useReturnToScreen } from '#/hooks/useReturnToScreen';
import { checkPermissionModalIfNeeded } from '#/links/check-permission-modal';
import { isSignedIn, signIn } from '#/models/account/sign-in';
import { followUser } from '#/store/late-answers';
import type { BookPageProps } from '../../page-props';
import { useHearFollowChanges } from './useHearFollowChanges';

interface Options {
  bookId: string;
  isUseSeries: boolean;
  serialId?: string;
}

const getKey = (bookId: string) => useUserInterestBookByBookQuery.getKey({ bookId });

type Status = Pick<BookPageProps, 'interestBookStatus' | 'isLoadingInterestStatus' | 'onPressInterestContents' | 'onPressNotification'>;

/** Whether the user follows the page's title, and the presses that change it. */
export function useInterestContentsStatus({ bookId, isUseSeries, serialId }: Options): Status {
  const client = useQueryClient();
  const queryKey = getKey(bookId);
  const { data, isError, isLoading, refetch } = useUserInterestBookByBookQuery({ bookId });
  const { mutateAsync: add } = useAddUserInterestBookMutation();
  const { mutateAsync: remove } = useRemoveUserInterestBookMutation();
  const { mutateAsync: switchNotice } = useModifyNewBookNotificationUseMutation();
  const once = useOnceAtATime();
  useHearFollowChanges({ bookId, serialId });
  // After a failed load, a followed title looks like any other, so a return to the screen loads again.
  useReturnToScreen(() => {
    if (isError) fire(refetch());
  });

  const publish = async (interestBook: UserInterestBookEntry | null) => {
    // An earlier request would overwrite the change with the old status.
    await client.cancelQueries({ queryKey });
    client.setQueryData<UserInterestBookByBookQuery>(queryKey, { userInterestBookByBook: interestBook });
    LibraryBridge.updateLastModifiedInterestBook({ bookId, interestBook, isUseSeries, seriesId: serialId });
  };

  const follow = async () => {
    fire(checkPermissionModalIfNeeded());
    await add({ bookId });
    const entry = (await refetch()).data?.userInterestBookByBook;
    if (!entry) throw new Error(`no interestBook data: ${bookId}`);
    return entry;
  };

  const unfollow = async () => {
    const { removeUserInterestBook: answer } = await remove({
      bookIds: [bookId],
      categoryIncludes: [],
      option: RemoveUserInterestBookOption.Include,
    });
    if (answer?.status === RemoveUserInterestBookResponseStatus.Fail) throw new Error(answer.message ?? '');
    return null;
  };

  const notify = async (isNotificationOn: boolean) => {
    if (isNotificationOn) fire(checkPermissionModalIfNeeded());
    await switchNotice({ bookId, isInUse: isNotificationOn });
    const entry = client.getQueryData<UserInterestBookByBookQuery>(queryKey)?.userInterestBookByBook;
    return entry ? { ...entry, isNotificationOn } : null;
  };

  /** Runs one change at a time, since the next one depends on its result. */
  const change = async (run: () => Promise<UserInterestBookEntry | null>): Promise<boolean> => {
    const hasChanged = await once('change', async () => {
      if (!(await isSignedIn())) {
        // A user who signs in here may follow the title already, so this press only loads the status.
        if (await signIn()) await refetch();
        return false;
      }
      const isSameUser = followUser();
      try {
        const entry = await run();
        // The result doesn't apply to a user who has signed in meanwhile.
        if (!isSameUser()) return false;
        await publish(entry);
      } catch (error) {
        if (!isSameUser()) return false;
        // The store may have made the change despite the error.
        fire(refetch());
        throw error;
      }
      return true;
    });
    return hasChanged ?? false;
  };

  const entry = data?.userInterestBookByBook;
  return {
    interestBookStatus: { isNotificationOn: entry?.isNotificationOn ?? false, isUserInterestBook: Boolean(entry) },
    isLoadingInterestStatus: isLoading,
    onPressInterestContents: isFollowing => change(isFollowing ? follow : unfollow),
    onPressNotification: isOn => change(() => notify(isOn)),
  };
}
