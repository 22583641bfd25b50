import { QueryClientProvider } from '@tanstack/react-query';
import { type ComponentType, lazy, Suspense } from 'react';
import { View } from 'react-native';
import { AppProvider } from '#/context/AppContext';
import { WindowInfoProvider } from '#/context/WindowInfo';
import { queryClient } from '#/store/query-client';
import { initialSlices } from '#/store/slices';
import { ModalController } from '#/ui/dialog/ModalController';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { ToastController } from '#/ui/toast/ToastController';
import { TooltipController } from '#/ui/tooltip/TooltipController';
import { InteractionBlockController } from '#/ui/touch-block/InteractionBlockController';

const pages = import.meta.glob<{ title: string; Page: ComponentType }>('./pages/*.tsx');

const load = (name: string) =>
  lazy(async () => {
    const { title, Page } = await pages[`./pages/${name}.tsx`]!();
    return {
      default: () => (
        <>
          <ThemedText themeColor={VizeDezoz.fillPrimary} style={{ fontSize: 22, fontWeight: '700', marginBottom: 16 }}>
            {title}
          </ThemedText>
          <Page />
        </>
      ),
    };
  });

export function Frame({ page, theme }: { page: string; theme: 'light' | 'dark' }) {
  queryClient.setQueryData(['Settings'], { ...initialSlices.Settings, themeMode: theme });
  const Page = load(page);
  return (
    <QueryClientProvider client={queryClient}>
      <WindowInfoProvider>
        <AppProvider>
          <ThemedView themeColor={VizeDezoz.bgBase} style={{ flex: 1, padding: 16 }}>
            <Suspense>
              <Page />
            </Suspense>
          </ThemedView>
          <View pointerEvents="box-none" style={{ position: 'fixed' as 'absolute', inset: 0 }}>
            <ToastController />
            <TooltipController />
            <ModalController />
            <InteractionBlockController />
          </View>
        </AppProvider>
      </WindowInfoProvider>
    </QueryClientProvider>
  );
}
