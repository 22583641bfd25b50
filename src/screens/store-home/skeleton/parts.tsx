import type { PropsWithChildren, ReactElement } from 'react';
import { PixelRatio, type StyleProp, View, type ViewStyle } from 'react-native';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';

/** A share of a cover's width, for the lines below it. */
export const shareOf = (width: number, share: number) => PixelRatio.roundToNearestPixel(width * share);

export const Row = ({ children, style }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => (
  <View style={[{ flexDirection: 'row' }, style]}>{children}</View>
);

/** So many alike. */
export const repeat = (count: number, draw: (index: number) => ReactElement) => Array.from({ length: count }, (_, index) => draw(index));

export interface SectionSkeletonProps {
  /** False below a section's real title. */
  isVisibleHeader?: boolean;
}

/** Stands for a section's title. */
export const SectionNavigationBarSkeleton = () => <Block width={100} height={20} below={11} style={{ marginTop: 5 }} />;

/** A section's skeleton with its title, inside the margin that sections have at their left. */
export function TitledSkeleton({
  children,
  isVisibleHeader = true,
  style,
}: PropsWithChildren<SectionSkeletonProps & { style?: StyleProp<ViewStyle> }>) {
  return (
    <View style={[{ paddingLeft: COMMON_SECTION_HORIZONTAL_SPACING }, style]}>
      {isVisibleHeader && <SectionNavigationBarSkeleton />}
      {children}
    </View>
  );
}
