import { useQuerySelector } from '#/store/useQuerySelector';

export const useIsLoggedIn = (): boolean => Boolean(useQuerySelector('Account')[0].user);
