/*
 * Reads the user's `idx` from the `Account` slice, undefined without a user.
 */
import { useQuerySelector } from '#/store/useQuerySelector';

export const useUserIdx = (): number | undefined => useQuerySelector('Account', ({ user }) => user?.idx)[0];
