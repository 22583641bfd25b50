import { useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Spinner } from '#/ui/primitives/Spinner';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { Position } from '#/ui/stacking';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { InteractionBlockHandler } from './InteractionBlockHandler';

/** Renders the touch block that the handler shows. */
export function InteractionBlockController() {
  const [{ isLoading, type = 'default' }, setBlock] = useState<{ isLoading: boolean; type?: string }>({ isLoading: false });
  const white = useThemeColor(VizeDezoz.white);

  useLayoutEffect(() => {
    InteractionBlockHandler.setEvent(setBlock);
    return () => InteractionBlockHandler.setEvent();
  }, []);

  if (!isLoading) return null;
  const isInvisible = type === 'default';
  return (
    <ThemedView themeColor={isInvisible ? VizeDezoz.transparent : VizeDezoz.dimDialog} style={styles.block}>
      {isInvisible ? null : <Spinner size="large" color={white} style={styles.spinner} />}
    </ThemedView>
  );
}

const styles = StyleSheet.create({
  // Same `zIndex` as the toast, but mounted later, so that the block covers all other overlays.
  block: { position: 'absolute', width: '100%', height: '100%', zIndex: Position.Toast },
  spinner: { flex: 1 },
});
