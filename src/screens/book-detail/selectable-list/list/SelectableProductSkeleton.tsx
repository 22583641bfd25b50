/*
 * Draws the placeholder for a selectable row with the row's own styles, so both have the same
 * height and columns.
 */
import { View } from 'react-native';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { Block } from '#/ui/primitives/Block';
import { selectableRowStyles } from './row-styles';

/**
 * Halved for the radius: 22 / 2 = 11 turns the square into a circle.
 */
const CHECK = 22;

export const SelectableProductSkeleton = () => (
  <View style={selectableRowStyles.row}>
    <View style={selectableRowStyles.check}>
      <Block width={CHECK} height={CHECK} radius={CHECK / 2} />
    </View>
    <Block {...ThumbnailTypeSize.Ranking} />
    <View style={selectableRowStyles.texts}>
      <Block width={192} height={16} below={6} />
      <Block width={90} height={13} />
    </View>
  </View>
);
