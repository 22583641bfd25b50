/*
 * Decides who handles the Android back key: the navigation if it has a screen or tab to return to,
 * otherwise the host.
 */
import type { NavigationState } from '@react-navigation/native';
import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { followScreen } from '#/store/late-answers';

interface RootNavigation {
  canGoBack(): boolean;
  getState(): NavigationState;
}

/**
 * The open tab is itself in the history, so a length of 1 means there is no earlier tab. A missing
 * nested state counts as 0.
 */
const hasTabHistory = ({ routes }: NavigationState) => (routes[0]?.state?.history?.length ?? 0) > 1;

async function leaveApp(): Promise<void> {
  const isSameScreen = followScreen();
  // A failed call counts as false, which leads to the exit path.
  const canGoBack = await ScreenBridge.canGoBack().catch(() => false);
  if (!isSameScreen()) return;
  if (canGoBack) ScreenBridge.goBack();
  else ScreenBridge.tryExitAppOnBackPressed();
}

/** Lets the host handle the back key when the navigation has nothing to go back to. */
export function useHardwareBack(navigation: RootNavigation): void {
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      if (navigation.canGoBack() || hasTabHistory(navigation.getState())) return false;
      void leaveApp();
      // The key must be claimed at once, before the host has answered.
      return true;
    });
    return () => subscription.remove();
  }, [navigation]);
}
