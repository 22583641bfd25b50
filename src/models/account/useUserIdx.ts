import { useQuerySelector } from '#/store/useQuerySelector';

/** The number of the signed-in user. */
export const useUserIdx = (): number | undefined => useQuerySelector('Account', ({ user }) => user?.idx)[0];
