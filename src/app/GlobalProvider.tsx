import type { PropsWithChildren } from 'react';
import { AppProvider } from '#/context/AppContext';
import { FeatureFlagProvider } from '#/context/FeatureFlags';
import { ScreenViewManagerProvider } from '#/context/native-screen-views';
import { WindowInfoProvider } from '#/context/WindowInfo';
import { ColorSchemeProvider } from '#/ui/theme/ColorSchemeProvider';
import { Bootstrap } from './Bootstrap';

export function GlobalProvider({ children }: PropsWithChildren) {
  return (
    <WindowInfoProvider>
      <ScreenViewManagerProvider>
        <FeatureFlagProvider>
          <AppProvider>
            <ColorSchemeProvider>
              <Bootstrap>{children}</Bootstrap>
            </ColorSchemeProvider>
          </AppProvider>
        </FeatureFlagProvider>
      </ScreenViewManagerProvider>
    </WindowInfoProvider>
  );
}
