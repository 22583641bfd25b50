import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import type { ToastPosition } from '#/ui/toast/ToastHandler';
import { VizeDezoz } from '#/ui/theme/colours';
import { TopSafeView } from './SafeViews';
import { useRootView } from './useRootView';
import { useStatusBar } from './useStatusBar';
import { useToastPosition } from './useToastPosition';

interface Props {
  /** Where toasts appear: at the bottom without it, and with null where the last screen had them. */
  toastPosition?: ToastPosition | null;
}

/** What screens that fill the window have in common. */
export function ScreenFrame({ children, toastPosition }: PropsWithChildren<Props>) {
  useRootView();
  useStatusBar();
  useToastPosition(toastPosition);
  return (
    <TopSafeView themeColor={VizeDezoz.bgBase} style={styles.screen}>
      {children}
    </TopSafeView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
