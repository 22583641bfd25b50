/*
 * Shows a floating pill with the book's cover, a text and an arrow, and calls onPress when it is
 * tapped. It fades in once after mounting, while its vertical position follows a shared value
 * owned by the parent. Both feed one animated style, so neither the fade nor the movement needs a
 * React render.
 */
import { memo, useEffect } from 'react';
import { type PressableProps, StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Images } from '#/ui/images';
import { CONTINUE_ON_VIEWER_BANNER_HEIGHT } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Image } from '#/ui/primitives/Image';
import { Pressable } from '#/ui/primitives/Pressable';
import { ShadowView } from '#/ui/primitives/ShadowView';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  imageUrl?: string;
  /** Distance from the top of the parent. */
  translateY: SharedValue<number>;
  /**
   * The component is memoized, so a handler that is new on each render of the parent makes it
   * render again.
   */
  onPress: PressableProps['onPress'];
}

/**
 * The shadow falls 12 below the pill. It uses the light value because a plain style needs one
 * colour, not a light and dark pair.
 */
const SHADOW = { shadowColor: VizeDezoz.black.light, shadowOffset: { width: 0, height: 12 }, shadowOpacity: 0.12, shadowRadius: 10 };

/** Opens the e-book viewer where the preview was left. Looks the same in light and dark mode. */
export const ContinueOnViewer = memo(function ContinueOnViewer({ imageUrl, translateY, onPress }: Props) {
  const opacity = useSharedValue(0);
  // The fade starts one frame after mounting, so the pill is first drawn at opacity 0 and then
  // takes 100 ms to appear. The cleanup cancels a frame that is still waiting if the pill is
  // removed before it runs.
  useEffect(() => {
    const frame = requestAnimationFrame(() => opacity.set(withTiming(1, { duration: 100 })));
    return () => cancelAnimationFrame(frame);
  }, [opacity]);
  const place = useAnimatedStyle(() => ({ opacity: opacity.get(), transform: [{ translateY: translateY.get() }] }));
  return (
    <Animated.View style={[styles.place, place]}>
      <Pressable onPress={onPress}>
        <ShadowView pointerEvents="box-only" shadow={SHADOW} style={styles.shadow}>
          <View style={styles.pill}>
            <Image src={imageUrl} style={styles.cover} />
            <ThemedText themeColor={VizeDezoz.black} style={styles.text}>
              뷰어에서 이어보기
            </ThemedText>
            <ThemedImage asset={Images.iconArrowRightBold14} themeColor={VizeDezoz.black} style={styles.arrow} />
          </View>
        </ShadowView>
      </Pressable>
    </Animated.View>
  );
});

/**
 * With top at 0, translateY is the distance from the parent's top edge. The cover's radius is half
 * its side, which makes it a circle.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, alignSelf: 'center' },
  shadow: { height: CONTINUE_ON_VIEWER_BANNER_HEIGHT, borderRadius: 25, backgroundColor: 'transparent' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: CONTINUE_ON_VIEWER_BANNER_HEIGHT,
    paddingLeft: 5,
    paddingRight: 20,
    borderWidth: 1,
    borderRadius: 25,
    borderColor: VizeDezoz.grey300.light,
    backgroundColor: VizeDezoz.grey100.light,
  },
  cover: { width: 40, height: 40, borderRadius: 20 },
  text: { marginLeft: 16, fontSize: 15, fontWeight: FontWeight.SemiBold, lineHeight: 20 },
  arrow: { marginLeft: 2 },
});
