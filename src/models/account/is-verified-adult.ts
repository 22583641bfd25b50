/*
 * Tests an account for the `Verified` status alone; an expired or missing one gives false.
 */
import { AdultVerificationStatus } from '#/api/graphql/enums';
import type { AccountState } from '#/store/slices';

export const isVerifiedAdult = ({ adultVerificationStatus }: AccountState) => adultVerificationStatus === AdultVerificationStatus.Verified;
