/*
 * Builds the enumerations that the GraphQL operations send and receive. `schemaEnum` turns a list
 * of names into a constant that maps a name to the server's spelling, such as `NotVerified` to
 * `NOT_VERIFIED`. `ValueOf` then derives a type of the same name, so one import serves as both
 * value and type. Readers hand some of these constants to `oneOf`, which makes the names listed
 * here the values they accept.
 */
import { schemaEnum, type ValueOf } from './schema-enum';

export const AddWishlistStatus = schemaEnum('AlreadyInWishlist', 'AlreadyPurchased', 'MaxSizeExceeded', 'Success');
export type AddWishlistStatus = ValueOf<typeof AddWishlistStatus>;

export const AdultOption = schemaEnum('AppAll', 'ExcludeAdult', 'None', 'OnlyAdult');
export type AdultOption = ValueOf<typeof AdultOption>;

/**
 * The profile reader wraps this status in `orNull`, so callers also have to expect null beside
 * these three values.
 */
export const AdultVerificationStatus = schemaEnum('Expired', 'NotVerified', 'Verified');
export type AdultVerificationStatus = ValueOf<typeof AdultVerificationStatus>;

export const BadgeType = schemaEnum('Discount', 'FreeSeries', 'Only', 'PartialFree', 'Rent', 'Select', 'Up', 'WaitFree');
export type BadgeType = ValueOf<typeof BadgeType>;

export const BestsellerPeriod = schemaEnum('Daily', 'Monthly', 'Steady', 'Weekly');
export type BestsellerPeriod = ValueOf<typeof BestsellerPeriod>;

export const CategoryGenreFilterRangeType = schemaEnum('Category', 'Genre');
export type CategoryGenreFilterRangeType = ValueOf<typeof CategoryGenreFilterRangeType>;

/**
 * A duration has no fallback for its unit, so adding a unit here is what makes the book reader
 * accept it.
 */
export const DurationUnitType = schemaEnum('Day', 'Hour', 'Minute', 'Month', 'Second');
export type DurationUnitType = ValueOf<typeof DurationUnitType>;

export const ExtendedOwnershipType = schemaEnum(
  'HardDeleted',
  'MySelectDeleted',
  'RentExpired',
  'SelectServiceEnded',
  'SelectSubscriptionEnded',
  'Valid',
);
export type ExtendedOwnershipType = ValueOf<typeof ExtendedOwnershipType>;

export const Gender = schemaEnum('Female', 'Male');
export type Gender = ValueOf<typeof Gender>;

/**
 * Capital letters decide where the server's spelling gets an underscore: `Freerent` gives
 * `FREERENT`, whereas `NotVerified` gives `NOT_VERIFIED`. Changing the case of a name therefore
 * changes the value sent.
 */
export const OwnershipType = schemaEnum('Freerent', 'Gift', 'Purchase', 'Davavezizi', 'Rental', 'Test');
export type OwnershipType = ValueOf<typeof OwnershipType>;

export const PreExclusiveOrder = schemaEnum('Popularity', 'Rating', 'Recommendation', 'Review');
export type PreExclusiveOrder = ValueOf<typeof PreExclusiveOrder>;

export const ReadNotificationStatus = schemaEnum('Fail', 'Success');
export type ReadNotificationStatus = ValueOf<typeof ReadNotificationStatus>;

export const ReadRecordType = schemaEnum('Series', 'SingleBook');
export type ReadRecordType = ValueOf<typeof ReadRecordType>;

export const RecentReadFilterRangeType = schemaEnum('Category', 'Genre');
export type RecentReadFilterRangeType = ValueOf<typeof RecentReadFilterRangeType>;

export const RemoveRecentReadsOption = schemaEnum('All', 'Exclude', 'Include');
export type RemoveRecentReadsOption = ValueOf<typeof RemoveRecentReadsOption>;

export const RemoveRecentReadsStatus = schemaEnum('Fail', 'Success');
export type RemoveRecentReadsStatus = ValueOf<typeof RemoveRecentReadsStatus>;

/**
 * The name of the type also appears in the variables of the `RemoveUserInterestBook` mutation,
 * where the schema checks it.
 */
export const RemoveUserInterestBookOption = schemaEnum('All', 'Exclude', 'Include');
export type RemoveUserInterestBookOption = ValueOf<typeof RemoveUserInterestBookOption>;

export const RemoveUserInterestBookResponseStatus = schemaEnum('Fail', 'Success');
export type RemoveUserInterestBookResponseStatus = ValueOf<typeof RemoveUserInterestBookResponseStatus>;

export const SetBookOption = schemaEnum('ExcludeSetBook', 'None', 'OnlySetBook');
export type SetBookOption = ValueOf<typeof SetBookOption>;

/**
 * `provider` has no fallback in the profile reader, so a new provider has to be added here before
 * its entries can be read.
 */
export const SocialProvider = schemaEnum('Apple', 'Google', 'Kakao', 'Naver');
export type SocialProvider = ValueOf<typeof SocialProvider>;

export const UserInterestBookOrderFilter = schemaEnum('RegDate', 'Title', 'Update');
export type UserInterestBookOrderFilter = ValueOf<typeof UserInterestBookOrderFilter>;

/**
 * The types of followed titles use the literals `SERIES` and `SINGLE_BOOK`, which come from these
 * two names. Renaming one stops those types from compiling.
 */
export const UserInterestBookType = schemaEnum('Series', 'SingleBook');
export type UserInterestBookType = ValueOf<typeof UserInterestBookType>;
