import { useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

const NAMES = [
  'Library',
  'ContentsSearch',
  'GenreHome',
  'NotificationCenter',
  'ZeDare',
  'LibraryFilterSheet',
  'RecentReadEditList',
  'InterestContentsEditList',
  'GenreHomeVerticalBookList',
  'GenreHomeRankingList',
  'GenreHomeGroupVerticalSlotList',
  'GenreHomeVerticalOnePickList',
  'ViewHome',
  'SerialBookComments',
  'SerialEpisodeComments',
  'CommentReplies',
  'Settings',
  'PasscodeLockSettings',
  'NotificationSettings',
  'QualitySettings',
  'AccountSettings',
  'EventNotificationSettings',
  'SecedeWebView',
  'CustomerCenter',
  'NotFound',
  'CategoryList',
  'CategoryDetail',
  'InterestContentsSheet',
  'ContentsSearchSheet',
  'QuvoOnly',
  'ContentsHome',
  'ContentsHomeDetail',
  'ContentsHomeProductList',
  'ContentsHomeSelectableProductList',
  'ContentsHomeVerticalBookList',
  'ContentsHomeAuthorBookList',
  'ContentsHomeSetBookList',
  'CouponSheet',
  'ContentsHomeShareSheet',
] as const;

function EmptyScreen() {
  const { name } = useRoute();
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={styles.screen}>
      <ThemedText themeColor={VizeDezoz.fillSecondary}>{name}</ThemedText>
    </ThemedView>
  );
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', flex: 1, justifyContent: 'center' },
});

/** Routes whose screens are still to come. */
export const EMPTY_SCREENS = Object.fromEntries(NAMES.map(name => [name, EmptyScreen])) as Record<
  (typeof NAMES)[number],
  typeof EmptyScreen
>;
