import { AccountBridge } from '#/bridges/AccountBridge';

/** Asks for a login; whether a user is signed in afterwards. */
export const signIn = async (): Promise<boolean> => Boolean(await AccountBridge.tryLogin().catch(() => false));
