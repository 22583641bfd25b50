import 'react-native-get-random-values';
import 'react-native-url-polyfill/auto';
import { QueryClientProvider } from '@tanstack/react-query';
import { LogBox } from 'react-native';
import { ReducedMotionConfig, ReduceMotion } from 'react-native-reanimated';
import { Logger } from '#/base/Logger';
import { RouteName, TabBarRouteName } from '#/base/route-names';
import type { LaunchValues } from '#/bridges/host-contract';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { queryClient } from '#/store/query-client';
import { ModalController } from '#/ui/dialog/ModalController';
import { FatalErrorBoundary } from '#/ui/errors/FatalErrorBoundary';
import { ColorSchemeProvider } from '#/ui/theme/ColorSchemeProvider';
import { ToastController } from '#/ui/toast/ToastController';
import { TooltipController } from '#/ui/tooltip/TooltipController';
import { InteractionBlockController } from '#/ui/touch-block/InteractionBlockController';
import { wrap } from './errors/crash-reporting';
import { GlobalProvider } from './GlobalProvider';
import { Navigation } from './navigation/Navigation';
import { useBootstrap } from './useBootstrap';

LogBox.ignoreLogs([/Reduced motion setting is enabled/, /source\.uri should not be an empty string/]);

if (__DEV__) {
  void import('./debug-monitor');
  Logger.log('The debug monitor is active.');
}

const isTab = (name?: string | null): name is TabBarRouteName => Object.hasOwn(TabBarRouteName, name ?? '');

export function App({ lastTabBar, lastShownLibraryTabIndex, ffid, userId }: LaunchValues) {
  useBootstrap({ queryClient, ffid, userId });
  return (
    <QueryClientProvider client={queryClient}>
      {/* Colour scheme of the error fallback only. The provider in `GlobalProvider` also waits for the app to be active. */}
      <ColorSchemeProvider>
        <FatalErrorBoundary screenName="app" onFailure={ScreenBridge.hideLaunchScreen}>
          <GlobalProvider>
            <ReducedMotionConfig mode={ReduceMotion.Never} />
            <Navigation
              initialRouteName={isTab(lastTabBar) ? lastTabBar : RouteName.GenreHome}
              initialLibraryTabIndex={lastShownLibraryTabIndex}
            />
            <ToastController />
            <TooltipController />
            <ModalController />
            <InteractionBlockController />
          </GlobalProvider>
        </FatalErrorBoundary>
      </ColorSchemeProvider>
    </QueryClientProvider>
  );
}

export const AppComponent = () => wrap(App);
