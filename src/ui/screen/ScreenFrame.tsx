import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { VizeDezoz } from '#/ui/theme/colours';
import type { ToastPosition } from '#/ui/toast/ToastHandler';
import { PortraitSafeView, TopSafeView } from './SafeViews';
import { useRootView } from './useRootView';
import { useStatusBar } from './useStatusBar';
import { useToastPosition } from './useToastPosition';

interface Props {
  /** Whether a bar at the lower edge must stay above the phone's system bar. */
  hasBottomBar?: boolean;
  /** Defaults to the screen's own colour. */
  statusBarColor?: string;
  /** Toasts appear at the bottom by default. `null` keeps the position of the previous screen. */
  toastPosition?: ToastPosition | null;
}

/** The common frame of screens that fill the window. */
export function ScreenFrame({ children, hasBottomBar, statusBarColor, toastPosition }: PropsWithChildren<Props>) {
  useRootView();
  useStatusBar({ backgroundColor: statusBarColor });
  useToastPosition(toastPosition);
  const SafeView = hasBottomBar ? PortraitSafeView : TopSafeView;
  return (
    <SafeView themeColor={VizeDezoz.bgBase} style={styles.screen}>
      {children}
    </SafeView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
