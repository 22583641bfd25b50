import { memo, useMemo } from 'react';
import { PixelRatio, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { CoverSize } from '#/api/resource-book';
import type { MagicBook } from '#/models/book/magic-book';
import { type ImageAsset, Images } from '#/ui/images';
import { BADGE_HEIGHT } from '#/ui/layout/sizes';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { type getBadgeConditions, getMaximumBadgeListCount, useGetBadgeConditions } from './badges';
import { DiscountBadge, FreeCountBadge } from './NumberBadges';

const BadgeName = {
  WaitFree: 'waitFree',
  Latest: 'latest',
  Only: 'only',
  Free: 'free',
  Discount: 'discount',
  DavaVezizi: 'davaVezizi',
  Rent: 'rent',
} as const;
type BadgeName = (typeof BadgeName)[keyof typeof BadgeName];

/** A badge with a number and `spacing` points of padding on both sides. */
type NumberEntry = { Component: typeof DiscountBadge | typeof FreeCountBadge; spacing: number; value: number };
type BadgeEntry = { name: BadgeName } & (NumberEntry | { asset: ImageAsset });

interface BadgeProps {
  badge: BadgeEntry;
  /** Extra padding after a number. The next badge overlaps its last point. */
  endSpacing?: number;
  isWebtoonOrWebnovel: boolean;
  style?: StyleProp<ViewStyle>;
}

const Badge = memo(function Badge({ badge, endSpacing = 0, isWebtoonOrWebnovel, style }: BadgeProps) {
  return (
    <View testID={`badge-${badge.name}`} style={[styles.badge, style]}>
      {'asset' in badge ? (
        <ThemedImage asset={badge.asset} style={endSpacing > 0 && styles.uncovered} />
      ) : (
        <badge.Component
          num={badge.value}
          isWebtoonOrWebnovel={isWebtoonOrWebnovel}
          style={{ paddingLeft: badge.spacing, paddingRight: badge.spacing + endSpacing }}
        />
      )}
    </View>
  );
});

/** Returns the badges of a book, the most important first. */
function getBadges(conditions: ReturnType<typeof getBadgeConditions>, isIncludeLatest: boolean): BadgeEntry[] {
  const { discountRate, freeCount, isDavavezizi, isLatest, isOnly, isRent, isWaitFree } = conditions;
  const discountSpacing = discountRate < 10 ? PixelRatio.roundToNearestPixel(4.5) : 2;
  const candidates: [boolean, BadgeEntry][] = [
    [isIncludeLatest && isLatest, { name: BadgeName.Latest, asset: Images.iconUpSquare }],
    [isOnly, { name: BadgeName.Only, asset: Images.iconOnly }],
    [isWaitFree, { name: BadgeName.WaitFree, asset: Images.iconWaitFreeSquare }],
    [freeCount > 0, { name: BadgeName.Free, Component: FreeCountBadge, spacing: 5, value: freeCount }],
    [
      discountRate >= 1 && discountRate < 100,
      { name: BadgeName.Discount, Component: DiscountBadge, spacing: discountSpacing, value: discountRate },
    ],
    [isDavavezizi, { name: BadgeName.DavaVezizi, asset: Images.iconDavaveziziSquare }],
    [isRent, { name: BadgeName.Rent, asset: Images.iconRentSquare }],
  ];
  return candidates.flatMap(([isEarned, badge]) => (isEarned ? [badge] : []));
}

interface Props {
  book: MagicBook;
  /** The cover's frame, which limits the number of badges. */
  coverSize: CoverSize;
  isIncludeLatest?: boolean;
  /** Size of the cover itself, if it is centred in its frame. */
  rawCoverSize?: CoverSize;
}

/** Badges along the bottom of a cover. */
export const BadgeList = memo(function BadgeList({ book, coverSize, isIncludeLatest = true, rawCoverSize = coverSize }: Props) {
  const conditions = useGetBadgeConditions(book);
  const most = getMaximumBadgeListCount(coverSize);
  const badges = useMemo(() => getBadges(conditions, isIncludeLatest).slice(0, most), [conditions, isIncludeLatest, most]);
  if (!badges.length) return null;

  const round = PixelRatio.roundToNearestPixel;
  const height = round(coverSize.height);
  const top = round(height - BADGE_HEIGHT - round((height - rawCoverSize.height) / 2));
  return (
    <View style={[styles.strip, { top }]}>
      {badges.map((badge, index) => (
        <Badge
          key={badge.name}
          badge={badge}
          endSpacing={index < badges.length - 1 ? index + 1 : 0}
          isWebtoonOrWebnovel={book.layout === ContentsLayoutStyle.WebtoonWebnovel}
          style={[index > 0 && styles.next, index === badges.length - 1 && styles.last]}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  strip: { position: 'absolute', left: 0, flexDirection: 'row', overflow: 'hidden', borderBottomLeftRadius: 4 },
  badge: { overflow: 'hidden' },
  // Each badge overlaps the one before it, so that no cover shows between them.
  next: { marginLeft: -1 },
  // The next badge overlaps only one point of a picture badge. A wider margin would show the cover.
  uncovered: { marginRight: 1 },
  last: { borderTopRightRadius: 4 },
});
