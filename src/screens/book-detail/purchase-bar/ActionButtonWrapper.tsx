/*
 * Pins its children to the bottom and both sides of the parent. The marginBottom is applied as
 * padding, so the background also covers the space below the children.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

/** Bar at the bottom edge of its parent. */
export const ActionButtonWrapper = ({ children, marginBottom }: PropsWithChildren<{ marginBottom: number }>) => (
  <ThemedView themeColor={VizeDezoz.bgBase} style={[styles.bar, { paddingBottom: marginBottom }]}>
    {children}
  </ThemedView>
);

const styles = StyleSheet.create({
  bar: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
