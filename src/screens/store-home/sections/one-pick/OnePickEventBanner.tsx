import { memo } from 'react';
import { PixelRatio, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  containerStyle?: StyleProp<ViewStyle>;
  /** Width of the card's text column. */
  containerWidth: number;
  title: string;
  onPress(): void;
}

/** Width of the margins, padding and icons beside the title. */
const AROUND_TITLE = 92;

export const OnePickEventBanner = memo(function OnePickEventBanner({ containerStyle, containerWidth, onPress, title }: Props) {
  return (
    <Pressable style={containerStyle} onPress={onPress}>
      <ThemedView themeColor={VizeDezoz.babyBlue} style={styles.banner}>
        <View style={styles.left}>
          <ThemedImage asset={Images.iconNoticeOnePick} style={styles.notice} />
          <ThemedText themeColor={VizeDezoz.blue} numberOfLines={1} style={[styles.title, { width: containerWidth - AROUND_TITLE }]}>
            {title}
          </ThemedText>
        </View>
        <ThemedImage asset={Images.iconArrowRightBold14} themeColor={VizeDezoz.grey500} style={styles.arrow} />
      </ThemedView>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', borderRadius: 4, padding: 10 },
  left: { flexDirection: 'row', alignItems: 'center' },
  notice: { marginRight: 4 },
  title: { fontSize: 13, lineHeight: 16, fontWeight: FontWeight.Medium, paddingTop: 1 },
  arrow: { marginRight: -PixelRatio.roundToNearestPixel(3.5) },
});
