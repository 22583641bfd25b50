/*
 * Draws a placeholder in the shape of an episode's row. It shares the styles in `rowStyles` and
 * the size of the ranking cover, and its two lines of text are shorter in a compact layout.
 */
import { View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { Block } from '#/ui/primitives/Block';
import { rowStyles } from '../episodes/row/row-styles';

export function EpisodeSkeleton() {
  const { isCompactLayout } = useWindowInfo();
  return (
    <View style={rowStyles.row}>
      <View style={rowStyles.body}>
        <Block {...ThumbnailTypeSize.Ranking} />
        <View style={rowStyles.texts}>
          <Block width={isCompactLayout ? 192 : 280} height={16} below={6} />
          <Block width={isCompactLayout ? 90 : 150} height={13} />
        </View>
      </View>
    </View>
  );
}
