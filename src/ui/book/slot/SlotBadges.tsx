import { memo } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import type { CoverSize } from '#/api/resource-book';
import type { SlotBadge as Badge } from '#/api/store-home-views';
import { BADGE_HEIGHT } from '#/ui/layout/sizes';
import { Image } from '#/ui/primitives/Image';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { getBadgePictures } from './slot-badges';

interface BadgeProps {
  background: Badge['badgeBackground'];
  index: number;
  isLast: boolean;
  pictures: ReturnType<typeof getBadgePictures>;
}

/** Each badge is shifted one point further left than the last, so that no cover shows between them. */
const SlotBadge = memo(function SlotBadge({ background, index, isLast, pictures }: BadgeProps) {
  const backgroundColor = useThemeColor(background);
  return (
    <View style={[styles.badge, { backgroundColor, left: -index }, isLast ? styles.last : { paddingRight: index + 1 }]}>
      {pictures.map(({ url, width }, place) => (
        <Image key={place} src={url} resizeMode="contain" style={{ height: BADGE_HEIGHT, width }} />
      ))}
    </View>
  );
});

interface Props {
  badges: readonly Badge[];
  coverSize: CoverSize;
}

/** A book's badges from the server, along the bottom of its cover's frame. */
export const SlotBadges = memo(function SlotBadges({ badges, coverSize }: Props) {
  const drawn = badges.map(badge => ({ badge, pictures: getBadgePictures(badge) })).filter(({ pictures }) => pictures.length > 0);
  if (!drawn.length) return null;
  return (
    <View style={[styles.strip, { top: PixelRatio.roundToNearestPixel(coverSize.height) - BADGE_HEIGHT }]}>
      {drawn.map(({ badge, pictures }, index) => (
        <SlotBadge
          key={badge.badgeType}
          background={badge.badgeBackground}
          index={index}
          isLast={index === drawn.length - 1}
          pictures={pictures}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  strip: { position: 'absolute', left: 0, flexDirection: 'row', maxWidth: '100%', overflow: 'hidden', borderBottomLeftRadius: 4 },
  badge: { flexDirection: 'row' },
  last: { borderTopRightRadius: 4 },
});
