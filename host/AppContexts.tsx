import { QueryClientProvider } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';
import { AppProvider } from '#/context/AppContext';
import { WindowInfoProvider } from '#/context/WindowInfo';
import { queryClient } from '#/store/query-client';
import { ColorSchemeProvider } from '#/ui/theme/ColorSchemeProvider';

/** The app's contexts, for parts that are rendered on their own. */
export const AppContexts = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>
    <WindowInfoProvider>
      <AppProvider>
        <ColorSchemeProvider>{children}</ColorSchemeProvider>
      </AppProvider>
    </WindowInfoProvider>
  </QueryClientProvider>
);
