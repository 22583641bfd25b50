import { AccountBridge } from '#/bridges/AccountBridge';

export const getSignedInUser = () => AccountBridge.getUser().catch(() => null);

/**
 * Whether somebody is signed in at this moment: for everything that a press does. The `Account` slice, which screens
 * are drawn from, hears of a login only after it.
 */
export const isSignedIn = async (): Promise<boolean> => Boolean(await getSignedInUser());

/** Asks for a login where nobody is signed in; whether somebody is afterwards. */
export const signIn = async (): Promise<boolean> => (await isSignedIn()) || Boolean(await AccountBridge.tryLogin().catch(() => false));

/** Whether it is still this user who is signed in: what one has pressed must not change anything of another's. */
export const isStillSignedIn = async (userIdx: number | undefined): Promise<boolean> =>
  userIdx !== undefined && (await getSignedInUser())?.idx === userIdx;
