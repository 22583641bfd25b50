import { AccountBridge } from '#/bridges/AccountBridge';

/** Whether a user is signed in at this moment. Press handlers use it, since the `Account` slice lags behind a login. */
export const isSignedIn = async (): Promise<boolean> => Boolean(await AccountBridge.getUser().catch(() => null));

/** Requests a login if nobody is signed in. Returns whether a user is then signed in. */
export const signIn = async (): Promise<boolean> => (await isSignedIn()) || Boolean(await AccountBridge.tryLogin().catch(() => false));
