/*
 * Shows which of a fixed set of storage entries hold a value, as one block of selectable text.
 * `ENTRIES` maps the displayed names to storage keys, `describeEntries` turns them into lines, and
 * the panel keeps the finished text in its state.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Storage } from '#/store/Storage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

const ENTRIES = {
  attributionAbr: 'ATTRIBUTION_DATA_ABR',
  attributionAf: 'ATTRIBUTION_DATA_AF',
  conversion: 'CONVERSION_DATA',
  fcmToken: 'FIREBASE_CLOUD_MESSAGING_TOKEN',
  ffid: 'USER_FFID',
  pseudoId: 'FIREBASE_PSEUDO_ID',
};

/** Lists whether each value is stored, but not the value itself, as the screen can be photographed. */
async function describeEntries() {
  // Names and values are paired by index, so the results must come back in the order of the keys.
  const values = await Storage.multiGet(Object.values(ENTRIES));
  return Object.keys(ENTRIES)
    .map((name, index) => `${name}: ${values[index] ? '있음' : '없음'}`)
    .join('\n');
}

/** Reads the storage again when `reading` changes. */
export function DiagnosticPanel({ reading }: { reading: number }) {
  // Stays on screen until the first read resolves.
  const [text, setText] = useState('NULL');
  // `void` makes the effect return `undefined`; React would otherwise receive a promise where it
  // expects a cleanup function.
  useEffect(() => void describeEntries().then(setText), [reading]);
  return (
    <View style={styles.panel}>
      <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.text}>
        AttributionData:
      </ThemedText>
      <ThemedText selectable themeColor={VizeDezoz.fillPrimary} style={styles.text}>
        {text}
      </ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { marginBottom: 16, marginHorizontal: 16 },
  text: { fontSize: 13, lineHeight: 17 },
});
