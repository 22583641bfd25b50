/*
 * Draws a swatch for each entry of VizeDezoz, labelled with its light and dark values; the grey
 * border keeps swatches visible that match the background.
 */
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { Group, Sample } from '../parts';

export const title = 'Colours';

export function Page() {
  return (
    <Group title="VizeDezoz">
      {Object.entries(VizeDezoz).map(([name, pair]) => (
        <Sample key={name} name={`${name}\n${pair.light}\n${pair.dark}`}>
          <ThemedView themeColor={pair} style={{ width: 84, height: 44, borderRadius: 6, borderWidth: 1, borderColor: '#80808040' }} />
        </Sample>
      ))}
    </Group>
  );
}
