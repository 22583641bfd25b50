import { AccountBridge } from '#/bridges/AccountBridge';

/**
 * Returns whether a user is signed in at this moment. Press handlers must use it, since the `Account` slice, which
 * screens render, is updated only after a login.
 */
export const isSignedIn = async (): Promise<boolean> => Boolean(await AccountBridge.getUser().catch(() => null));

/** Requests a login if nobody is signed in. Returns whether a user is signed in afterwards. */
export const signIn = async (): Promise<boolean> => (await isSignedIn()) || Boolean(await AccountBridge.tryLogin().catch(() => false));
