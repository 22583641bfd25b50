/*
 * Draws a loading placeholder for a list of comments: five identical rows of grey blocks, each
 * closed by a hairline. It takes no props and reads no state, so its size does not depend on how
 * many comments will arrive.
 */
import { StyleSheet, View } from 'react-native';
import { HAIRLINE } from '#/ui/layout/hairline';
import { Block } from '#/ui/primitives/Block';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { VizeDezoz } from '#/ui/theme/colours';

const ROWS = [0, 1, 2, 3, 4];

export const CommentSkeleton = () => (
  <View testID="commentSkeleton">
    {ROWS.map(row => (
      <View key={row}>
        <View style={styles.row}>
          <Block height={60} width="100%" below={12} />
          <Block height={14} width={58} below={6} />
          <Block height={14} width={147} />
        </View>
        <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey080} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingVertical: 18 },
});
