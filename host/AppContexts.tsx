import { QueryClientProvider } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';
import { AppProvider } from '#/context/AppContext';
import { WindowInfoProvider } from '#/context/WindowInfo';
import { queryClient } from '#/store/query-client';
import { ColorSchemeProvider } from '#/ui/theme/ColorSchemeProvider';

/** What single parts of the app need around them where the app itself doesn't run. */
export const AppContexts = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>
    <WindowInfoProvider>
      <AppProvider>
        <ColorSchemeProvider>{children}</ColorSchemeProvider>
      </AppProvider>
    </WindowInfoProvider>
  </QueryClientProvider>
);
