/*
 * Draws a blurred, widened copy of a cover as a backdrop, with BookCoverShadow on top. The base
 * colour is grey until the picture has loaded and black afterwards.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BookCoverShadow } from '#/ui/book/BookCover';
import { Image } from '#/ui/primitives/Image';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

export const TopCarouselBookBackground = memo(function TopCarouselBookBackground({ src }: { src?: string }) {
  // Never reset, so the base stays black when src changes later.
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <ThemedView themeColor={isLoaded ? VizeDezoz.black : VizeDezoz.grey300} style={styles.backdrop}>
      <View style={styles.wide}>
        {src ? <Image src={src} blurRadius={40} isPaled={false} resizeMode="cover" onLoad={() => setIsLoaded(true)} /> : null}
      </View>
      <BookCoverShadow />
    </ThemedView>
  );
});

/**
 * The backdrop's hidden overflow cuts off the extra 200 on each side.
 */
const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: 0, width: '100%', height: 217, overflow: 'hidden' },
  // A blurred picture fades out at its sides, so it is wider than the window.
  wide: { position: 'absolute', top: 0, bottom: 0, left: -200, right: -200 },
});
