import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SearchBanner as Banner } from '#/api/search';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';
import { FontWeight } from '#/ui/primitives/font-style';
import { Image } from '#/ui/primitives/Image';
import { Pressable } from '#/ui/primitives/Pressable';
import { Text } from '#/ui/primitives/Text';
import { VizeDezoz } from '#/ui/theme/colours';

/** The banner keeps its light colours in dark mode, since its pictures are made for a light background. */
export const SearchBanner = memo(function SearchBanner({ banner, onPress }: { banner: Banner; onPress: (banner: Banner) => void }) {
  const { copyright, imageUrl, subTitle, title } = banner;
  return (
    <Pressable style={[styles.place, styles.box]} onPress={() => onPress(banner)}>
      <View style={styles.picture}>
        <Image src={imageUrl} resizeMode="contain" style={styles.image} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.subTitle}>
          {subTitle}
        </Text>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {copyright ? (
          <Text numberOfLines={1} style={styles.copyright}>
            {copyright}
          </Text>
        ) : null}
      </View>
    </Pressable>
  );
});

/** Keeps the banner's place, so that the books below don't move when it comes. */
export const SearchBannerSkeleton = () => (
  <Block height={HEIGHT} radius={RADIUS} themeColor={VizeDezoz.fillSkeletonElevated} style={styles.place} />
);

const HEIGHT = 90;
const RADIUS = 12;

const styles = StyleSheet.create({
  place: { marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING, marginVertical: 20 },
  box: {
    backgroundColor: VizeDezoz.grey100.light,
    borderRadius: RADIUS,
    height: HEIGHT,
    justifyContent: 'center',
    overflow: 'hidden',
    paddingLeft: 20,
  },
  picture: { position: 'absolute', right: 0, top: 0 },
  image: { height: HEIGHT, width: 200 },
  texts: { maxWidth: 240 },
  subTitle: { color: VizeDezoz.fillSecondary.light, fontSize: 13, fontWeight: FontWeight.Regular, lineHeight: 18 },
  title: { color: VizeDezoz.fillPrimary.light, fontSize: 17, fontWeight: FontWeight.Bold, lineHeight: 24 },
  copyright: { color: VizeDezoz.grey500.light, fontSize: 9, lineHeight: 12, marginTop: 2 },
});
