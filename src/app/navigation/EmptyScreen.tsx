import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { TopSafeView } from '#/ui/screen/SafeViews';
import { useStatusBar } from '#/ui/screen/useStatusBar';
import { VizeDezoz } from '#/ui/theme/colours';

/** Stands in the route tables for screens that are still to come. */
export function EmptyScreen() {
  const { name } = useRoute();
  useStatusBar();
  return (
    <TopSafeView themeColor={VizeDezoz.bgBase} style={styles.screen}>
      <NavigationBar />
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
