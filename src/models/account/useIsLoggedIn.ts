import { useQuerySelector } from '#/store/useQuerySelector';

/** Whether a user is signed in, for rendering. Press handlers use `isSignedIn`. */
export const useIsLoggedIn = (): boolean => useQuerySelector('Account', ({ user }) => Boolean(user))[0];
