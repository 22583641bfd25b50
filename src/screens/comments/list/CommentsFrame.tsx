import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { PortraitSafeView } from '#/ui/screen/SafeViews';
import { useRootView } from '#/ui/screen/useRootView';
import { useStatusBar } from '#/ui/screen/useStatusBar';
import { useToastPosition } from '#/ui/screen/useToastPosition';
import { VizeDezoz } from '#/ui/theme/colours';

/** Around every screen of comments: their input stands at the lower edge, above what the phone takes there. */
export function CommentsFrame({ children }: PropsWithChildren) {
  useRootView();
  useStatusBar();
  useToastPosition();
  return (
    <PortraitSafeView themeColor={VizeDezoz.bgBase} style={styles.screen}>
      {children}
    </PortraitSafeView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
