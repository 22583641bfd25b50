import { StyleSheet, View } from 'react-native';
import { ListRefresh } from '#/ui/network-error/ListRefresh';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  /** Requests the books again. Only set if they failed to load. */
  onRefresh?: () => void;
  text?: string;
}

/** Shown in place of a list's books, with the reason why there are none. */
export const NoBooks = ({ onRefresh, text = '등록된 작품이 없습니다.' }: Props) => (
  <View style={styles.panel}>
    {onRefresh ? (
      <ListRefresh onRefresh={onRefresh} />
    ) : (
      <ThemedText themeColor={VizeDezoz.grey500} style={styles.text}>
        {text}
      </ThemedText>
    )}
  </View>
);

const styles = StyleSheet.create({
  panel: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 15, lineHeight: 18 },
});
