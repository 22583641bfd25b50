/** A route's name, its member here and the path segment of its deep link are the same text. */
function names<Name extends string>(...list: Name[]) {
  return Object.fromEntries(list.map(name => [name, name])) as { readonly [N in Name]: N };
}

export const RootStackName = names('ContentsHomeStack', 'CommentsStack');

export const RootRouteName = names(
  'Root',
  'NotFound',
  'CustomerCenter',
  'WebView',
  'CartWebView',
  'EventWebView',
  'SecedeWebView',
  'ReviewWebView',
  'Preview',
  'PurchaseWebView',
  'CategoryList',
  'CategoryDetail',
  'KeywordFinder',
  'InterestContentsSheet',
  'ContentsSearchSheet',
  'QuvoOnly',
);

/** The order here is the order of the tabs on screen. */
export const TabBarRouteName = names('Library', 'ContentsSearch', 'GenreHome', 'NotificationCenter', 'ZeDare');

export const SettingsRouteName = names(
  'Settings',
  'PasscodeLockSettings',
  'NotificationSettings',
  'QualitySettings',
  'AccountSettings',
  'EventNotificationSettings',
);

export const ContentsHomeStackRouteName = names(
  'ContentsHomeAuthorBookList',
  'ContentsHome',
  'ContentsHomeDetail',
  'ContentsHomeSelectableProductList',
  'ContentsHomeProductList',
  'ContentsHomeVerticalBookList',
  'ContentsHomeSetBookList',
  'CouponSheet',
  'ContentsHomeShareSheet',
);

export const GenreHomeRouteName = names(
  'GenreHomeVerticalBookList',
  'GenreHomeRankingList',
  'GenreHomeGroupVerticalSlotList',
  'GenreHomeVerticalOnePickList',
  'ViewHome',
);

export const CommentsStackRouteName = names('SerialBookComments', 'SerialEpisodeComments', 'CommentReplies');

export const LibraryRouteName = names('LibraryFilterSheet', 'RecentReadEditList', 'InterestContentsEditList');

export const RouteName = {
  ...RootRouteName,
  ...RootStackName,
  ...TabBarRouteName,
  ...SettingsRouteName,
  ...ContentsHomeStackRouteName,
  ...CommentsStackRouteName,
  ...GenreHomeRouteName,
  ...LibraryRouteName,
};

export type TabBarRouteName = keyof typeof TabBarRouteName;
export type RouteName = keyof typeof RouteName;
