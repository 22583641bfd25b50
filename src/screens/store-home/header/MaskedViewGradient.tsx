import MaskedView from '@react-native-masked-view/masked-view';
import { StyleSheet, View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { GENRE_HOME_TAB_SUBTAB_MASKED_VIEW_WIDTH as FADE_WIDTH } from '#/ui/layout/sizes';
import { LinearGradient } from '#/ui/primitives/LinearGradient';
import { FADE_STEPS, type FadeProps } from './fade';

const colors = FADE_STEPS.map(opacity => `rgba(255, 255, 255, ${opacity})`);

/** Fades out the end of a strip on any background. */
export function MaskedViewGradient({ children, height, isFading, visibleWidth }: FadeProps) {
  const { width } = useWindowInfo();
  const mask = (
    <View style={styles.mask}>
      <View style={[styles.solid, { height, width: visibleWidth - (isFading ? FADE_WIDTH : 0) }]} />
      {isFading && <LinearGradient angle={90} colors={colors} style={{ height, width: FADE_WIDTH }} />}
    </View>
  );
  return (
    <MaskedView maskElement={mask} style={{ height, width }}>
      {children}
    </MaskedView>
  );
}

const styles = StyleSheet.create({
  mask: { flex: 1, flexDirection: 'row' },
  solid: { backgroundColor: 'white' },
});
