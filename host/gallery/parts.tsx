/*
 * Lays out gallery pages with a titled block whose children wrap into rows, and a captioned cell
 * to put inside it.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

/**
 * The gap applies between neighbours in a row and between wrapped rows alike; with 0 the children
 * touch.
 */
export function Group({ title, children, gap = 12 }: PropsWithChildren<{ title: string; gap?: number }>) {
  return (
    <View style={{ marginBottom: 28 }}>
      <ThemedText themeColor={VizeDezoz.fillPrimary} style={{ fontSize: 15, fontWeight: '600', marginBottom: 10 }}>
        {title}
      </ThemedText>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap }}>{children}</View>
    </View>
  );
}

/**
 * The widget's area is at least 40 high, so captions in a row line up as long as no widget is
 * taller.
 */
export function Sample({ name, width = 110, children }: PropsWithChildren<{ name: string; width?: number | `${number}%` }>) {
  return (
    <View style={{ width, alignItems: 'center', gap: 6 }}>
      <View style={{ minHeight: 40, justifyContent: 'center' }}>{children}</View>
      <ThemedText themeColor={VizeDezoz.fillSecondary} style={{ fontSize: 9, lineHeight: 11, textAlign: 'center' }}>
        {name}
      </ThemedText>
    </View>
  );
}
