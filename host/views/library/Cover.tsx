/*
 * Draws a book's cover in a frame of fixed proportions. The frame stays the same size when covers
 * are hidden, so the layout around it doesn't move.
 */
import { Image, StyleSheet, Text, View } from 'react-native-web';
import { settings } from '../../modules/settings-manager';
import { localAddress } from '../../network';
import { useValue } from '../../phone/use-value';
import { useColours } from './looks';

/** Covers of the library are available offline too. The user may hide them. */
export function Cover({ url, width }: { url: string; width: number }) {
  const { isBookCoverHiddenOnLibrary } = useValue(settings);
  const { line, soft } = useColours();
  // The height follows from the width: 60 gives 87. The background shows until the picture has
  // loaded.
  return (
    <View style={[styles.frame, { width, height: Math.round(width * 1.45), backgroundColor: line }]}>
      {isBookCoverHiddenOnLibrary ? (
        <Text style={{ color: soft, fontSize: 11 }}>표지 숨김</Text>
      ) : (
        <Image source={{ uri: localAddress(url) }} style={styles.picture} />
      )}
    </View>
  );
}

/**
 * The picture has square corners of its own; the frame's hidden overflow rounds them.
 */
const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', borderRadius: 3, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
