import { memo } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Logger } from '#/base/Logger';
import { type ImageAsset, Images } from '#/ui/images';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { type ThemeColorPair, VizeDezoz } from '#/ui/theme/colours';

const digits: readonly ImageAsset[] = [
  Images.iconDigitZero,
  Images.iconDigitOne,
  Images.iconDigitTwo,
  Images.iconDigitThree,
  Images.iconDigitFour,
  Images.iconDigitFive,
  Images.iconDigitSix,
  Images.iconDigitSeven,
  Images.iconDigitEight,
  Images.iconDigitNine,
];

function getDigitsList(value: number): number[] {
  if (value < 0) {
    Logger.error('음수는 처리할 수 없습니다', value);
    return [];
  }
  return Array.from(String(value), Number);
}

const Digit = memo(function Digit({ value }: { value: number }) {
  const asset = digits[value];
  return asset ? <ThemedImage asset={asset} /> : null;
});

interface Props {
  num?: number;
  style?: StyleProp<ViewStyle>;
  themeColor?: ThemeColorPair;
}

const NumberBadge = ({ num, style, themeColor, unit }: Props & { themeColor: ThemeColorPair; unit: ImageAsset }) => (
  <ThemedView themeColor={themeColor} style={[styles.badge, style]}>
    {num !== undefined && getDigitsList(num).map((digit, index) => <Digit key={index} value={digit} />)}
    <ThemedImage asset={unit} />
  </ThemedView>
);

/** A badge such as "3화 무료" or "2권 무료", made of pictures. */
export const FreeCountBadge = memo(function FreeCountBadge({
  isWebtoonOrWebnovel,
  num,
  themeColor = VizeDezoz.darkNavy,
  ...props
}: Props & { isWebtoonOrWebnovel?: boolean }) {
  const unit = isWebtoonOrWebnovel ? Images.iconDigitUnitFreeSerial : Images.iconDigitUnitFreeBook;
  return <NumberBadge {...props} num={num || undefined} themeColor={themeColor} unit={unit} />;
});

export const DiscountBadge = memo(function DiscountBadge({ themeColor = VizeDezoz.red, ...props }: Props) {
  return <NumberBadge {...props} themeColor={themeColor} unit={Images.iconDigitPercent} />;
});

const styles = StyleSheet.create({
  badge: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
