import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { VizeDezoz } from '#/ui/theme/colours';

/** A settings screen: a title above groups that scroll. */
export function SettingsFrame({ children, title }: PropsWithChildren<{ title: string }>) {
  const { bottom } = useSafeAreaInsets();
  return (
    <ScreenFrame>
      <NavigationBar title={title} />
      <ThemedView themeColor={VizeDezoz.bgOldLibrary} style={styles.body}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={[styles.content, { paddingBottom: bottom }]}>
          {children}
        </ScrollView>
      </ThemedView>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  content: { flexGrow: 1 },
});
