import { AccountBridge } from '#/bridges/AccountBridge';

/**
 * Whether somebody is signed in at this moment: for everything that a press does. The `Account` slice, which screens
 * are drawn from, hears of a login only after it.
 */
export const isSignedIn = async (): Promise<boolean> => Boolean(await AccountBridge.getUser().catch(() => null));

/** Asks for a login where nobody is signed in; whether somebody is afterwards. */
export const signIn = async (): Promise<boolean> => (await isSignedIn()) || Boolean(await AccountBridge.tryLogin().catch(() => false));
