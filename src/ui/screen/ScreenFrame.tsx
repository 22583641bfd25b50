import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { TopSafeView } from './SafeViews';
import { VizeDezoz } from '#/ui/theme/colours';
import { useStatusBar } from './useStatusBar';
import { useRootView } from './useRootView';
import { useToastPosition } from './useToastPosition';

/** What screens without bars at their bottom have in common. */
export function ScreenFrame({ screenName, children }: PropsWithChildren<{ screenName: string }>) {
  useRootView();
  useStatusBar({ screenName });
  useToastPosition();
  return (
    <TopSafeView themeColor={VizeDezoz.bgBase} style={styles.screen}>
      {children}
    </TopSafeView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
