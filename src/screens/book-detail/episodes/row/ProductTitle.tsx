import { memo } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { isNewer } from '#/base/date';
import { Badge, BadgeType } from '#/ui/primitives/Badge';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  title: string;
  registrationDate: string;
  isFree: boolean;
  isNotForSale: boolean;
  isWaitFree?: boolean;
  isVisibleOnlyAdultsOnlyBadge?: boolean;
}

const BADGE_GAP = 2;
const TITLE_GAP = PixelRatio.roundToNearestPixel(3.5);

function getBadges({ isFree, isNotForSale, isVisibleOnlyAdultsOnlyBadge, isWaitFree, registrationDate }: Props): BadgeType[] {
  if (isNotForSale || isVisibleOnlyAdultsOnlyBadge) return [];
  const offer = isWaitFree ? [BadgeType.WaitFree] : isFree ? [BadgeType.Free] : [];
  return isNewer(registrationDate) ? [BadgeType.Newer, ...offer] : offer;
}

/** The badges are part of the title's text, so that its second line begins below them. */
export const ProductTitle = memo(function ProductTitle(props: Props) {
  const badges = getBadges(props);
  return (
    <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={2} style={styles.title}>
      {badges.map((type, index) => (
        <View key={type} style={{ paddingRight: index < badges.length - 1 ? BADGE_GAP : TITLE_GAP }}>
          <Badge type={type} style={styles.badge} />
        </View>
      ))}
      {props.title}
    </ThemedText>
  );
});

const styles = StyleSheet.create({
  title: { fontSize: 14, fontWeight: FontWeight.Medium, lineHeight: 19 },
  // Centres the badge in the line of text.
  badge: { transform: [{ translateY: 2.5 }] },
});
