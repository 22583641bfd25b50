/*
 * Decides in two steps how lists treat adult books: first to true, false or `undefined`, then to
 * the option that stands for it.
 */
import { AdultOption, AdultVerificationStatus } from '#/api/graphql/enums';
import { isOneStore } from '#/bridges/platform';

/** Whether lists leave out adult books. `undefined` lets the store decide by the account. */
export function getAdultExclude(
  isZelkan: boolean,
  isAdultsOnly: boolean,
  adultVerificationStatus?: AdultVerificationStatus | null,
): boolean | undefined {
  // The verification status plays no part here, and the result is never `undefined`.
  if (isOneStore()) return !isAdultsOnly && !isZelkan;
  if (isAdultsOnly) return false;
  const wasVerified =
    adultVerificationStatus === AdultVerificationStatus.Verified || adultVerificationStatus === AdultVerificationStatus.Expired;
  return wasVerified ? undefined : true;
}

export function getAdultOption(isExcluded: boolean | undefined): AdultOption {
  if (isExcluded) return AdultOption.ExcludeAdult;
  // False gives `None`, and so does `undefined` when `isOneStore` holds.
  return isExcluded === undefined && !isOneStore() ? AdultOption.AppAll : AdultOption.None;
}
