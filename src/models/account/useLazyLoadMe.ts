import { type MeQuery, useMeQuery } from '#/api/graphql/account';

const toProfile = ({ me }: MeQuery) =>
  me
    ? {
        adultVerification: me.adultVerification,
        birthYear: me.birthYear,
        email: me.email,
        gender: me.gender,
        hasUpdatedUsername: me.modifyRecord?.changeId,
        hasVerifiedPassword: me.modifyRecord?.setPassword,
        isSubscribingDavavezizi: Boolean(me.davavezizi?.hasTicket),
        socialAccountStatus: Object.fromEntries((me.socials ?? []).map(({ email, provider }) => [provider, email])),
        user: { id: me.id, idx: me.idx },
      }
    : undefined;

/**
 * Loads the profile once, and again at each `refetchMe`. If that fails, `isSuccess` is false and `data` stays the old
 * profile.
 */
export function useLazyLoadMe() {
  const { data, refetch } = useMeQuery(undefined, { gcTime: 0, select: toProfile, staleTime: 0 });
  return { data, refetchMe: refetch };
}
