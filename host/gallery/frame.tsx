/*
 * Builds what one iframe renders. It loads the asked page's module on demand, writes the colour
 * scheme into the query client that AppContexts provides, and returns the page under its title
 * with the overlay hosts as a later sibling, so that they lie on top.
 */
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { queryClient } from '#/store/query-client';
import { initialSlices } from '#/store/slices';
import { ModalController } from '#/ui/dialog/ModalController';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { ToastController } from '#/ui/toast/ToastController';
import { TooltipController } from '#/ui/tooltip/TooltipController';
import { InteractionBlockController } from '#/ui/touch-block/InteractionBlockController';
import { AppContexts } from '../AppContexts';

const pages = import.meta.glob<{ title: string; Page: ComponentType }>('./pages/*.tsx');

/** Renders a gallery page as in the app, with the hosts of toasts and modals above it. */
export async function frame(name: string, themeMode: 'light' | 'dark') {
  // The key must equal the glob's own path, such as './pages/badges.tsx'. A name without a file
  // has no loader, and the returned promise rejects.
  const { title, Page } = await pages[`./pages/${name}.tsx`]!();
  // Written before the tree exists, so the first render already finds the scheme. The other
  // settings go back to their initial values.
  queryClient.setQueryData(['Settings'], { ...initialSlices.Settings, themeMode });
  return (
    <AppContexts>
      <ThemedView themeColor={VizeDezoz.bgBase} style={{ flex: 1, padding: 16 }}>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={{ fontSize: 22, fontWeight: '700', marginBottom: 16 }}>
          {title}
        </ThemedText>
        <Page />
      </ThemedView>
      <View pointerEvents="box-none" style={{ position: 'fixed' as 'absolute', inset: 0 }}>
        <ToastController />
        <TooltipController />
        <ModalController />
        <InteractionBlockController />
      </View>
    </AppContexts>
  );
}
