import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { VizeDezoz } from '#/ui/theme/colours';
import type { ToastPosition } from '#/ui/toast/ToastHandler';
import { PortraitSafeView, TopSafeView } from './SafeViews';
import { useRootView } from './useRootView';
import { useStatusBar } from './useStatusBar';
import { useToastPosition } from './useToastPosition';

interface Props {
  /** Something stands at the lower edge and must stay above what the phone takes there. */
  hasBottomBar?: boolean;
  /** Behind the status bar; the screen's own colour without it. */
  statusBarColor?: string;
  /** Where toasts appear: at the bottom without it, and with null where the last screen had them. */
  toastPosition?: ToastPosition | null;
}

/** What screens that fill the window have in common. */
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
