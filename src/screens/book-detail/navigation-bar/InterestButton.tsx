/*
 * Draws the two buttons from two sources: the follow status in the props picks labels, images and
 * colours, while the shared values from the header hook drive movement and opacity. The heart's
 * progress does three jobs at once: it fills the heart, slides it aside and fades in the bell. The
 * bell's ringing has its own progress value.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { Animations } from '#/ui/animation/animations';
import { Images } from '#/ui/images';
import { Pressable } from '#/ui/primitives/Pressable';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeConditions } from '#/ui/theme/useColorScheme';
import type { BarFade } from './bar-fade';
import { FadingAnimation } from './FadingAnimation';
import { FadingImage } from './FadingImage';
import { type InterestProps, useHeaderAnimation } from './useHeaderAnimation';

/**
 * Each pair is ordered as the player expects: first over the picture, then over the page. Only the
 * second differs between themes.
 */
const HEART = {
  light: [Animations.interestContentsInterestWhite, Animations.interestContentsInterestBlueWhite],
  dark: [Animations.interestContentsInterestWhite, Animations.interestContentsInterestBlueDark],
} as const;
const BELL = [Animations.interestContentsAlarmOnWhite, Animations.interestContentsAlarmOnBlue] as const;

/** The heart that follows a title, and the bell for its new episodes, which appears once the title is followed. */
export function InterestButton({ fade, ...props }: InterestProps & { fade: BarFade }) {
  const { isNotificationOn, isUserInterestBook } = props.interestBookStatus;
  const { interestButtonRef, notificationProgressRef, onPressAlarmButton, onPressInterestButton } = useHeaderAnimation(props);
  // The heart shifts by 30 at progress 0, which is the bell's width, and by 14 at progress 1.
  // Halfway through, at 0.5, it is at 22.
  const heart = useThemeConditions(HEART.light, HEART.dark);
  // While the bell is hidden, the heart stands next to the share button.
  const heartPlace = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(interestButtonRef.get(), [0, 1], [30, 14]) }],
  }));
  // The bell keeps its place and its press area at opacity 0. A press there follows the title,
  // just as the heart does.
  const bellOpacity = useAnimatedStyle(() => ({ opacity: interestButtonRef.get() }));
  // Without a follow, the still bell uses the blue "on" image. The heart's progress runs before
  // the status changes, so a bell that fades in already looks switched on. Grey appears only for a
  // followed title with notifications off.
  return (
    <View style={styles.row}>
      <Pressable accessibilityLabel="관심 작품" aria-selected={isUserInterestBook} onPress={onPressInterestButton}>
        <Animated.View style={[styles.heart, heartPlace]}>
          <FadingAnimation fade={fade} progress={interestButtonRef} sources={heart} />
        </Animated.View>
      </Pressable>
      <Pressable
        accessibilityLabel="새 회차 알림"
        aria-hidden={!isUserInterestBook}
        aria-selected={isNotificationOn}
        onPress={onPressAlarmButton}
      >
        <Animated.View style={[styles.bell, bellOpacity]}>
          {isNotificationOn ? (
            <FadingAnimation fade={fade} progress={notificationProgressRef} sources={BELL} />
          ) : (
            <FadingImage
              asset={isUserInterestBook ? Images.buttonNotificationOff : Images.buttonNotificationOn}
              themeColor={isUserInterestBook ? VizeDezoz.grey400 : VizeDezoz.blue}
              fade={fade}
              style={styles.stillBell}
            />
          )}
        </Animated.View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  heart: { width: 54, height: 24 },
  bell: { width: 30, height: 24 },
  stillBell: { marginHorizontal: 3 },
});
