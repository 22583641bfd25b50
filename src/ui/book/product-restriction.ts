import { AdultVerificationStatus } from '#/api/graphql/enums';
import { SectionLayout } from '#/models/store-home/section-layouts';
import { useQuerySelector } from '#/store/useQuerySelector';

/** Reasons for not showing a cover as it is. */
export const ProductRestrictionType = {
  /** A placeholder replaces the cover. */
  ADULTS_ONLY: 'adultsOnly',
  /** The cover is blurred, as the user chose for the library. */
  HIDDEN_COVER: 'hiddenCover',
} as const;
export type ProductRestrictionType = (typeof ProductRestrictionType)[keyof typeof ProductRestrictionType];

/** A book, or an item of a store-home section that holds one. */
interface RestrictableItem {
  contents?: { isAdultOnly?: boolean } | null;
  isAdultsOnly?: boolean;
  layout?: string;
  slot?: { adultsOnly?: boolean } | null;
}

function isForAdults({ contents, isAdultsOnly, layout, slot }: RestrictableItem) {
  if (layout === SectionLayout.OnePick) return contents?.isAdultOnly;
  return slot ? slot.adultsOnly : isAdultsOnly;
}

export function useGetProductRestrictionType({ item }: { item: RestrictableItem }): ProductRestrictionType | undefined {
  const [status] = useQuerySelector('Account', account => account.adultVerificationStatus);
  if (status === AdultVerificationStatus.Verified) return undefined;
  return isForAdults(item) ? ProductRestrictionType.ADULTS_ONLY : undefined;
}
