import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { TabBarRouteName } from '#/base/route-names';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { TopSafeView } from '#/ui/screen/SafeViews';
import { VizeDezoz } from '#/ui/theme/colours';
import { useStatusBar } from '#/ui/screen/useStatusBar';
import { NavigationBar } from '#/ui/screen/NavigationBar';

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
  'ContentsHomeSetBookList',
  'CouponSheet',
  'ContentsHomeShareSheet',
] as const;

function EmptyScreen() {
  const { name } = useRoute();
  useStatusBar({ screenName: name });
  return (
    <TopSafeView themeColor={VizeDezoz.bgBase} style={styles.screen}>
      {!(name in TabBarRouteName) && <NavigationBar />}
      <View style={styles.body}>
        <ThemedText themeColor={VizeDezoz.fillSecondary}>{name}</ThemedText>
      </View>
    </TopSafeView>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  screen: { flex: 1 },
});

/** Routes whose screens are still to come. */
export const EMPTY_SCREENS = Object.fromEntries(NAMES.map(name => [name, EmptyScreen])) as Record<
  (typeof NAMES)[number],
  typeof EmptyScreen
>;
