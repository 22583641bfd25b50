import { useQuerySelector } from '#/store/useQuerySelector';

/** For what is drawn. What a press does goes by `isSignedIn`. */
export const useIsLoggedIn = (): boolean => useQuerySelector('Account', ({ user }) => Boolean(user))[0];
