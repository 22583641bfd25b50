import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OnePickItem } from '#/models/store-home/section-items';
import { SectionLayout } from '#/models/store-home/section-layouts';
import { BookCover } from '#/ui/book/BookCover';
import { getVidoDeviCoverSize, ThumbnailRatioType } from '#/ui/book/cover-sizes';
import { useGetProductRestrictionType } from '#/ui/book/product-restriction';
import { Image } from '#/ui/primitives/Image';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

const HEIGHT = 162;
const FRAME = { height: 159, width: 109 };
/** The band cuts off the cover's lower end. */
const COVER_TOP = 19;

/** A book's cover on a band with a blurred copy of it. */
export const OnePickCover = memo(function OnePickCover({ item: { contents } }: { item: OnePickItem }) {
  const { cover, isAdultOnly, originalCoverSize } = contents;
  const restriction = useGetProductRestrictionType({ item: { contents, layout: SectionLayout.OnePick } });
  const { ratioType, ...size } = getVidoDeviCoverSize({ maxCoverSize: FRAME, originalCoverSize: originalCoverSize ?? undefined });
  const fill = useThemeColor(VizeDezoz.bgBase);
  return (
    <View style={styles.band}>
      <Image src={cover.xxlarge} blurRadius={20} isPaled={false} resizeMode="cover" />
      <ThemedView themeColor={VizeDezoz.black} style={styles.dim} />
      <BookCover
        borderRadius={4}
        coverUrl={cover.xxlarge}
        isAdultsOnly={isAdultOnly}
        productRestrictionType={restriction}
        ratioType={ratioType}
        resizeMode={ratioType === ThumbnailRatioType.Basic ? undefined : 'contain'}
        size={size}
        wrapperSize={FRAME}
        wrapperStyle={[styles.frame, ratioType === ThumbnailRatioType.Long && { backgroundColor: fill }]}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  band: { height: HEIGHT, alignItems: 'center', borderTopLeftRadius: 6, borderTopRightRadius: 6, overflow: 'hidden' },
  dim: { ...StyleSheet.absoluteFill, opacity: 0.25 },
  frame: { ...FRAME, alignItems: 'flex-start', borderRadius: 4, justifyContent: 'flex-end', marginTop: COVER_TOP },
});
