import { followUser } from '#/store/late-answers';
import { tellFailure } from '#/ui/network-error/check-network';

/** For a list that was pulled down, and stays as it was. */
export async function tellFailedReload(reload: Promise<boolean>): Promise<void> {
  const isSameUser = followUser();
  if (!(await reload) && isSameUser()) await tellFailure();
}
