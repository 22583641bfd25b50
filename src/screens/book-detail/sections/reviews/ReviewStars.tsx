/*
 * Draws a score as a row of star pictures. The stars never change places, so their index will do
 * as key.
 */
import { View } from 'react-native';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { useReviewStarAssets } from './useReviewStarAssets';

export function ReviewStars({ score }: { score: number }) {
  const getStars = useReviewStarAssets();
  return (
    <View style={{ flexDirection: 'row', gap: 2 }}>
      {getStars(score).map((star, place) => (
        <ThemedImage key={place} asset={star} />
      ))}
    </View>
  );
}
