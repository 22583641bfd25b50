/*
 * Defines enumeration objects whose keys are the member names and whose values are the strings of
 * the schema. `schemaEnum` derives upper-case values with underscores, `named` repeats the member
 * name, and one object with lower-case values is written out by hand. Which helper a list goes
 * through thus decides the string, and renaming a member changes its value as well. The objects
 * are built once, when the module loads, and don't depend on one another except for the two that
 * share `cellLayouts`.
 */
import { schemaEnum } from './schema-enum';

/** The rest of the schema's enumerations: no operation of the app uses them so far. */

/** These few are sent as their members are named. */
const named = <const Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map(name => [name, name])) as { readonly [Key in Name]: Key };

/**
 * `as const` keeps each name as a literal type. Without it the array would be a `string[]`, and
 * both objects built from it would lose their known members.
 */
const cellLayouts = [
  'TopCarouselCover',
  'TopCarouselBook',
  'TopCarouselBanner',
  'TopCarouselCoverBump',
  'TopCarouselBookBump',
  'TopCarouselBannerBump',
  'QuickMenu',
  'ReadingBook',
  'Bestseller',
  'Selection',
  'SelectionHookingSentence',
  'SelectionCarousel',
  'NewRelease',
  'AiRecommendation',
  'SelectionMultiline',
  'Keyword',
  'RecentRead',
  'SelectionPreview',
  'SelectionCover',
  'EventVertical',
  'EventHorizontal',
  'SelectionOriginal',
  'Group',
  'Footer',
  'OnePick',
  'ImageGradientBanner',
  'VerticalScrollWithOptionedTab',
  'PreExclusive',
  'BookDetailHomeHeader',
  'BookDetailHomeTab',
  'BookDetailHomeNotice',
  'BookDetailHomeBenefit',
  'BookDetailHomeEvent',
  'BookDetailHomeIntroduction',
  'BookDetailHomeKeyword',
  'BookDetailHomeEpisodeBook',
  'BookDetailHomeEpisodeBookList',
  'BookDetailHomeEpisodeBookListTab',
  'BookDetailHomeSetBook',
  'BookDetailHomeRelatedSet',
  'BookDetailHomePreview',
  'BookDetailHomeDiscount',
  'BookDetailHomeGoods',
  'BookDetailHomeLinkedContents',
  'BookDetailHomeSeries',
  'BookDetailHomeCollection',
  'BookDetailHomeAuthor',
  'BookDetailHomeBestseller',
  'BookDetailHomeRecommendation',
  'BookDetailHomeReview',
  'BookDetailHomeReviewSummary',
  'BookDetailHomeComment',
  'BookDetailHomePublisher',
  'BookDetailHomeFooter',
  'Banner',
  'BookList',
  'Divider',
] as const;
export const CellLayout = named(...cellLayouts);
/**
 * Every layout is also a binding type, so a name added to `cellLayouts` appears in both objects.
 * The names below exist only here: 'Banner' is in both, 'BannerItem' in this one alone.
 */
export const CellBindingType = named(
  ...cellLayouts,
  'BannerItem',
  'BookItem',
  'DividerItem',
  'EventItem',
  'GroupItem',
  'GroupTab',
  'KeywordItem',
  'OptionedTab',
  'QuickMenuItem',
  'RankingItem',
  'ReviewItem',
);
/**
 * Made with `named`, so the value of `Carousel` is 'Carousel'; `schemaEnum` would turn it into
 * 'CAROUSEL'.
 */
export const GridLayout = named('Carousel', 'Horizontal', 'Multiline', 'Paged', 'Vertical');
export const GridType = named('Banner', 'Book', 'Event', 'Keyword', 'Ranking');
/**
 * Written out because neither helper yields lower-case values. `as const` keeps them as literals,
 * as the helpers' casts do for the others.
 */
export const RecommendSimBy = { Purchase: 'purchase', Select: 'select', View: 'view' } as const;

/**
 * `AlreadyVoted` becomes 'ALREADY_VOTED', and a name with a single capital, such as `Closed`, is
 * just put in upper case.
 */
export const AddQuvoAwardGenreVoteStatus = schemaEnum(
  'AlreadyVoted',
  'Closed',
  'Fail',
  'InvalidGenre',
  'NotOpened',
  'NotSignedIn',
  'Success',
);
/**
 * `AddRecentlyViewedBooksMutation` types its status as a plain string, so a change to this list
 * has no effect there.
 */
export const AddRecentlyViewedBooksResponseStatus = schemaEnum('Success');
export const AddUserInterestBookResponseStatus = schemaEnum('Fail', 'Success');
export const AppMarketingBridgeButtonType = schemaEnum('Close', 'Link', 'Share');
export const AsyncCellLoadTiming = schemaEnum('Immediate', 'OnVisible');
export const AuthorRole = schemaEnum(
  'Adapter',
  'Author',
  'AuthorPhoto',
  'BibliographicalIntroduction',
  'Commentator',
  'Compiler',
  'Editor',
  'Illustrator',
  'OriginalAuthor',
  'OriginalIllustrator',
  'Performer',
  'Planner',
  'StoryWriter',
  'Supervise',
  'Translator',
);
export const BannerPlace = schemaEnum('Bottom', 'Middle', 'Popup', 'Top');
export const BaseReviewType = schemaEnum('Buyer', 'Normal');
export const BookDetailHomeEpisodeBookBadge = schemaEnum('Free', 'New', 'Up', 'WaitFree');
export const BookDetailHomeEpisodeBookButtonAction = schemaEnum('Download', 'Open', 'Purchase', 'Rental');
export const BookDetailHomeEpisodeBookFileType = schemaEnum('Comic', 'Epub', 'Webtoon');
/**
 * Has the four actions of a single episode's button, plus `SelectAll`.
 */
export const BookDetailHomeEpisodeBookListTabButtonAction = schemaEnum('Download', 'Open', 'Purchase', 'Rental', 'SelectAll');
export const BookDetailHomeEpisodeBookListTabType = schemaEnum('Purchase', 'Rental');
export const BookDetailHomeEpisodeBookOrder = schemaEnum('LastRead', 'Latest', 'Sequential');
export const BookDetailHomeEpisodeBookOwnershipStatus = schemaEnum('Expired', 'None', 'Purchased', 'Rented');
/**
 * Adding and removing are separate members for interest and wishlist, while notification has one
 * toggle.
 */
export const BookDetailHomeHeaderButtonAction = schemaEnum(
  'AddCart',
  'AddInterest',
  'AddWishlist',
  'ContinueReading',
  'Download',
  'DownloadCoupon',
  'Gift',
  'Open',
  'OpenComment',
  'OpenReview',
  'Preview',
  'Purchase',
  'RemoveInterest',
  'RemoveWishlist',
  'Rental',
  'Share',
  'ToggleNotification',
  'WaitFree',
);
/**
 * Has the same members as `ReviewOrder`. The compiler therefore accepts a value of one for the
 * other, but a member added here doesn't reach that list.
 */
export const BookDetailHomeReviewOrder = schemaEnum('Latest', 'Like', 'RatingHigh', 'RatingLow');
export const CacheControlScope = schemaEnum('Private', 'Public');
export const CreateDeliveryInfoStatus = schemaEnum('Fail', 'Success');
export const DeliveryInfoCollectConsentStatus = schemaEnum('Agreed', 'NotAgreed');
export const DeliveryInfoCollectTargetStatus = schemaEnum('NotTarget', 'Target');
export const DeviceType = schemaEnum('Mobile', 'Pc', 'Tablet');
/**
 * Abbreviations are written with one capital so that the split falls after them: `BlComic` gives
 * 'BL_COMIC', while 'BLComic' would give 'BLCOMIC'. `Webnovel` is one word for the same reason, as
 * 'WebNovel' would gain an underscore.
 */
export const EventGenre = schemaEnum(
  'All',
  'BlComic',
  'BlNover',
  'BlWebnovel',
  'BlWebtoon',
  'Comic',
  'Ebook',
  'Fantasy',
  'FantasyWebnovel',
  'General',
  'LightNovel',
  'Romance',
  'RomanceFantasy',
  'RomanceWebnovel',
  'Webnovel',
  'Webtoon',
);
export const EventGroupType = schemaEnum('Genre', 'Main', 'Notice', 'Special');
export const EventItemOrder = schemaEnum('ClosingSoon', 'Latest', 'Manual', 'Popularity', 'Rating', 'Title');
export const EventSubGroupViewType = schemaEnum('Grid', 'List');
export const EventType = schemaEnum('Attendance', 'Coupon', 'Discount', 'Exhibition', 'Point', 'WaitFree');
/**
 * Not interchangeable with `BookDetailHomeEpisodeBookFileType`: only `Epub` and `Webtoon` are in
 * both.
 */
export const FileFormat = schemaEnum('Bom', 'Epub', 'Pdf', 'Webtoon');
export const FindIdStatus = schemaEnum('Fail', 'Success');
export const FindPasswordStatus = schemaEnum('Fail', 'Success');
export const GenreHomeBookListWithOptionedTabAdultOptionVariant = schemaEnum('ExcludeAdult', 'OnlyAdult');
export const GenreHomeBookListWithOptionedTabBookOptionVariant = schemaEnum('SeriesCompleted');
/**
 * The underscore is part of the member name because `schemaEnum` adds none before a digit:
 * 'Female10S' would become 'FEMALE10S', not 'FEMALE_10S'.
 */
export const GenreHomeBookListWithOptionedTabDemographyVariant = schemaEnum(
  'All',
  'Female_10S',
  'Female_20S',
  'Female_30S',
  'Female_40S',
  'Female_50S',
  'Male_10S',
  'Male_20S',
  'Male_30S',
  'Male_40S',
  'Male_50S',
);
/**
 * Each member has its own list of choices, found in the enumeration whose name ends in that member
 * and `Variant`.
 */
export const GenreHomeBookListWithOptionedTabFilterType = schemaEnum('AdultOption', 'BookOption', 'PurchaseOption');
export const GenreHomeBookListWithOptionedTabGeneralOrderVariant = schemaEnum('Latest', 'Popularity', 'Rating');
/**
 * `General` goes with the general order variants and `PeriodRanking` with the daily, weekly and
 * monthly ones.
 */
export const GenreHomeBookListWithOptionedTabOrderType = schemaEnum('General', 'PeriodRanking');
export const GenreHomeBookListWithOptionedTabPeriodRankingOrderVariant = schemaEnum('Daily', 'Monthly', 'Weekly');
export const GenreHomeBookListWithOptionedTabPurchaseOptionVariant = schemaEnum('Rentable');
export const GenreHomeBookListWithOptionedTabSegmentType = schemaEnum('Demography', 'Genre');
/**
 * Overlaps with `EventGenre` but isn't a subset of it: `Bl` has no counterpart there, and `All`
 * and `General` are absent here.
 */
export const KeywordFinderGenre = schemaEnum(
  'Bl',
  'BlComic',
  'BlWebnovel',
  'BlWebtoon',
  'Comic',
  'Ebook',
  'Fantasy',
  'LightNovel',
  'Romance',
  'RomanceFantasy',
  'Webnovel',
  'Webtoon',
);
export const KeywordFinderOrder = schemaEnum('Latest', 'Popularity', 'Rating', 'Review');
export const ModifyDeliveryInfoStatus = schemaEnum('Fail', 'Success');
export const ModifyNewBookNotificationUseStatus = schemaEnum('Fail', 'Success');
export const NewReleaseOrder = schemaEnum('Latest', 'Popularity');
/**
 * Has `Steady` besides the three periods of the ranking variants above.
 */
export const Period = schemaEnum('Daily', 'Monthly', 'Steady', 'Weekly');
/**
 * `InApp` gives 'IN_APP' and `Ios` gives 'IOS'. Spelled 'iOS', the latter would be split into
 * 'I_OS'.
 */
export const Platform = schemaEnum('Android', 'InApp', 'Ios', 'Mobile', 'Web');
export const QuvoAwardGenrePropertyType = schemaEnum('Banner', 'Book', 'Description', 'Title', 'Vote');
export const QuvoAwardGenreUserStatusType = schemaEnum('NotVoted', 'Voted');
export const QuvoAwardUserStatusType = schemaEnum('NotParticipated', 'Participated');
/**
 * The members stand in alphabetical order, so their position says nothing about the rating:
 * `Object.values` gives 'FIVE', 'FOUR', 'ONE', 'THREE', 'TWO'.
 */
export const RatingStar = schemaEnum('Five', 'Four', 'One', 'Three', 'Two');
export const RemoveWishlistStatus = schemaEnum('Success');
export const ReviewOrder = schemaEnum('Latest', 'Like', 'RatingHigh', 'RatingLow');
/**
 * The direction of a price order is part of the member, as in 'PRICE_HIGH' and 'PRICE_LOW', so no
 * separate direction goes with it.
 */
export const SearchOrder = schemaEnum(
  'Author',
  'Latest',
  'Popularity',
  'PriceHigh',
  'PriceLow',
  'Publisher',
  'Rating',
  'Recommendation',
  'Review',
  'Score',
  'Title',
);
export const SearchSite = schemaEnum('Quvo', 'Select', 'Store');
export const SearchWhat = schemaEnum('All', 'Author', 'Base', 'Book', 'Category', 'Keyword', 'Publisher', 'Series', 'Title');
export const SearchWhere = schemaEnum('Book', 'Serial');
export const SetPasswordStatus = schemaEnum('Fail', 'Success');
export const UserReviewStatusType = schemaEnum('Blocked', 'Deleted', 'Hidden', 'None', 'Reported', 'Visible');
/**
 * All four members are also in `SearchOrder`, so a wishlist order fits where a search order is
 * expected, but not the other way round.
 */
export const WishlistOrder = schemaEnum('Latest', 'PriceHigh', 'PriceLow', 'Title');
