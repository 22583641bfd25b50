import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

/** Stands at the bottom edge of what it is drawn in. */
export const ActionButtonWrapper = ({ children, marginBottom }: PropsWithChildren<{ marginBottom: number }>) => (
  <ThemedView themeColor={VizeDezoz.bgBase} style={[styles.bar, { paddingBottom: marginBottom }]}>
    {children}
  </ThemedView>
);

const styles = StyleSheet.create({
  bar: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
