/*
 * Draws the bar at the top of a screen: a back or close button, a title and an optional item
 * beside them. The button and the item share a row, while the title lies in an absolute layer over
 * the whole bar, so neither of them shifts it. The bar keeps no state; a press on the button goes
 * straight to the navigator. The button and the title also work in another container, which then
 * needs a `zIndex` like the bar's, since the title layer lies at -1.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { isAndroid } from '#/bridges/platform';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING, NAVBAR_HEIGHT, NAVBAR_ICON_WIDTH } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { DOUBLE_TAP_MS, Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { withMemoRef } from '#/ui/primitives/withMemoRef';
import { VizeDezoz, type ThemeColorPair } from '#/ui/theme/colours';

type IconType = 'back-button' | 'close';

interface BackButtonProps {
  /** A colour scheme that is left out uses the primary colour. */
  themeColor?: Partial<ThemeColorPair>;
  /**
   * Changes the picture and the spoken label; both kinds go back in the same way.
   */
  iconType?: IconType;
  style?: StyleProp<ViewStyle>;
}

export const NavigationBarBackButton = withMemoRef<View, BackButtonProps>(function NavigationBarBackButton(
  { themeColor, iconType = 'back-button', style },
  ref,
) {
  // `useNavigation` throws when there is no navigation container above the button.
  const navigation = useNavigation();
  const isClose = iconType === 'close';
  // Another `iconType` is another key, so the button is mounted anew rather than updated, and the
  // ref moves to the new view. The touch area reaches 12 points above and below and 16 to either
  // side.
  return (
    <View key={iconType} ref={ref} style={[styles.button, style]}>
      <Pressable
        accessibilityLabel={isClose ? '닫기' : '뒤로 가기'}
        hitSlop={useHitSlop(12, 16)}
        pressEventThrottle={DOUBLE_TAP_MS}
        onPress={() => navigation.goBack()}
      >
        <ThemedImage
          asset={isClose ? Images.buttonCloseLarge : Images.buttonNavigationBack}
          themeColor={{ ...VizeDezoz.fillPrimary, ...themeColor }}
          style={styles.icon}
        />
      </Pressable>
    </View>
  );
});

interface TitleProps {
  title?: string;
  themeColor?: ThemeColorPair;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** The title is centred in the whole bar, behind its other contents. */
export const NavigationBarTitle = withMemoRef<View, TitleProps>(function NavigationBarTitle(
  { title, themeColor = VizeDezoz.fillPrimary, titleStyle, style },
  ref,
) {
  // The weight is 700 on Android and 600 elsewhere. A `fontWeight` in `titleStyle` wins, as it
  // comes later in the list.
  const fontWeight = isAndroid() ? FontWeight.Bold : FontWeight.SemiBold;
  // The layer is there even when the title is missing or empty, so the ref still gets a view.
  return (
    <View ref={ref} style={[styles.titleLayer, style]}>
      {title ? (
        <ThemedText
          accessibilityRole="header"
          themeColor={themeColor}
          numberOfLines={1}
          ellipsizeMode="middle"
          style={[styles.title, { fontWeight }, titleStyle]}
        >
          {title}
        </ThemedText>
      ) : null}
    </View>
  );
});

interface Props {
  title?: string;
  titleThemeColor?: ThemeColorPair;
  /** Defaults to the title's colour. */
  iconThemeColor?: ThemeColorPair;
  iconType?: IconType;
  isBackButtonVisible?: boolean;
  /**
   * Follows the button directly in the row, where the title takes no space, so the item itself or
   * the bar's `style` has to move it to the right edge.
   */
  RightIcon?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * `titleThemeColor` must stand before `iconThemeColor`, whose default reads it.
 */
export const NavigationBar = memo(function NavigationBar({
  title,
  titleThemeColor = VizeDezoz.fillPrimary,
  iconThemeColor = titleThemeColor,
  iconType,
  isBackButtonVisible = true,
  RightIcon,
  style,
}: Props) {
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={[styles.bar, style]}>
      {isBackButtonVisible && <NavigationBarBackButton themeColor={iconThemeColor} iconType={iconType} />}
      <NavigationBarTitle title={title} themeColor={titleThemeColor} />
      {RightIcon}
    </ThemedView>
  );
});

/**
 * The title grows to the layer's full width and has equal padding on both sides, so a long one is
 * shortened before it runs under the button.
 */
const styles = StyleSheet.create({
  // The `zIndex` keeps the title, which is behind the bar's other contents, in front of the bar's background.
  bar: { flexDirection: 'row', height: NAVBAR_HEIGHT, zIndex: 0 },
  button: { justifyContent: 'center' },
  icon: { marginLeft: COMMON_SECTION_HORIZONTAL_SPACING },
  titleLayer: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: -1,
  },
  title: {
    flexGrow: 1,
    // Keeps the padding of a long title inside the bar.
    flexShrink: 1,
    fontSize: 17,
    lineHeight: 20,
    paddingHorizontal: NAVBAR_ICON_WIDTH * 2,
    paddingTop: 1,
    textAlign: 'center',
  },
});
