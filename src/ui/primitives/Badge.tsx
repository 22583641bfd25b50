/*
 * Draws the picture that belongs to a badge type, with a test id made from the type in lower case,
 * such as `freeBadge`.
 */
import { memo } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import { Images } from '#/ui/images';
import { ThemedImage } from './ThemedImage';

export const BadgeType = { Free: 'Free', Newer: 'Newer', Complete: 'Complete', WaitFree: 'WaitFree' } as const;
export type BadgeType = keyof typeof BadgeType;

const PICTURES = {
  Free: Images.iconFreeRound,
  Newer: Images.iconUpRound,
  Complete: Images.iconCompleteRound,
  WaitFree: Images.iconWaitFreeRound,
};

interface Props {
  type: BadgeType;
  style?: StyleProp<ImageStyle>;
}

/**
 * A value without an entry in `PICTURES` gets the `Complete` picture, while its test id still
 * carries its own name.
 */
export const Badge = memo(function Badge({ type, style }: Props) {
  return <ThemedImage testID={`${type.toLowerCase()}Badge`} asset={PICTURES[type] ?? PICTURES.Complete} style={style} />;
});
