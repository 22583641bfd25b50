import type { PropsWithChildren, ReactElement } from 'react';
import { PixelRatio, type StyleProp, View, type ViewStyle } from 'react-native';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';

/** Width of a text line below a cover, as a share of the cover's width. */
export const shareOf = (width: number, share: number) => PixelRatio.roundToNearestPixel(width * share);

export const Row = ({ children, style }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => (
  <View style={[{ flexDirection: 'row' }, style]}>{children}</View>
);

export const repeat = (count: number, draw: (index: number) => ReactElement) => Array.from({ length: count }, (_, index) => draw(index));

export interface SectionSkeletonProps {
  /** False if the section's real title is shown. */
  isVisibleHeader?: boolean;
}

/** Skeleton of a section's title. */
export const SectionNavigationBarSkeleton = () => <Block width={100} height={20} below={11} style={{ marginTop: 5 }} />;

/** Skeleton of a section with its title and left margin. */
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
