import { type ComponentProps, memo } from 'react';
import { StyleSheet } from 'react-native';
import type { CoverSize } from '#/api/resource-book';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { BookCover } from './BookCover';
import { getVidoDeviCoverSize, ThumbnailRatioType } from './cover-sizes';
import { QuvoOnlyBadge } from './QuvoOnlyBadge';

type CoverProps = 'coverUrl' | 'isAdultsOnly' | 'productRestrictionType' | 'setBookBeltBottom' | 'setBookBeltSize' | 'setBookCount';

interface Props extends Pick<ComponentProps<typeof BookCover>, CoverProps> {
  frame: CoverSize;
  /** Vertical position of a cover that is lower than its frame. */
  justifyContent?: 'center' | 'flex-end';
  /** Whether the work is exclusive to the store. */
  isExclusive?: boolean;
  originalCoverSize?: CoverSize | null;
}

/** A cover of any proportions, at the left of a frame of the same size on all cards of a list. */
export const FramedCover = memo(function FramedCover({
  frame,
  isExclusive,
  justifyContent = 'flex-end',
  originalCoverSize,
  ...cover
}: Props) {
  const fill = useThemeColor(VizeDezoz.grey100);
  const { ratioType, ...size } = getVidoDeviCoverSize({ maxCoverSize: frame, originalCoverSize: originalCoverSize ?? undefined });
  return (
    <>
      <BookCover
        {...cover}
        borderRadius={4}
        ratioType={ratioType}
        resizeMode={ratioType === ThumbnailRatioType.Basic ? undefined : 'contain'}
        size={size}
        wrapperSize={frame}
        wrapperStyle={[styles.frame, frame, { justifyContent }, ratioType === ThumbnailRatioType.Long && { backgroundColor: fill }]}
      />
      {isExclusive && <QuvoOnlyBadge top={frame.height - size.height} />}
    </>
  );
});

const styles = StyleSheet.create({
  frame: { alignItems: 'flex-start', borderRadius: 4 },
});
