import { StackActions, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { RouteName } from '#/base/route-names';
import { LibraryTabIndex } from '#/models/library/library-tabs';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { VizeDezoz } from '#/ui/theme/colours';

const STORE_HOME = {
  initialLibraryTabIndex: LibraryTabIndex.RecentHome,
  initialRouteName: RouteName.GenreHome,
  params: {},
  screen: RouteName.GenreHome,
};

/** Shown in place of a screen that doesn't exist. */
export function NotFound() {
  const navigation = useNavigation();
  return (
    <ScreenFrame>
      <View style={styles.body}>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.title}>
          This screen doesn't exist.
        </ThemedText>
        <Pressable
          accessibilityRole="link"
          onPress={() => navigation.dispatch(StackActions.replace(RouteName.Root, STORE_HOME))}
          style={styles.link}
        >
          <ThemedText themeColor={VizeDezoz.blue} style={styles.linkText}>
            Go to home screen!
          </ThemedText>
        </Pressable>
      </View>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', flex: 1, justifyContent: 'center', padding: 20 },
  link: { marginTop: 15, paddingVertical: 15 },
  linkText: { fontSize: 14 },
  title: { fontSize: 20, fontWeight: FontWeight.Bold },
});
