/*
 * Draws one pressable banner with a wide picture, a round arrow button at the right end and a
 * background colour. Picture, colours and target path all come from the section's `contents`, and
 * a press reports the path with the section's id and title. The pill, the picture and the button's
 * position are worked out from one banner height, so they follow when it changes.
 */
import { memo } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import type { PlainSection } from '#/models/store-home/sections';
import { Images } from '#/ui/images';
import {
  COMMON_SECTION_HORIZONTAL_SPACING,
  IMAGE_GRADIENT_BANNER_HEIGHT,
  IMAGE_GRADIENT_BANNER_PADDING_BOTTOM,
  IMAGE_GRADIENT_BANNER_PADDING_TOP,
} from '#/ui/layout/sizes';
import { Image } from '#/ui/primitives/Image';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { useThemeConditions } from '#/ui/theme/useColorScheme';
import { useSectionWrapper } from '../kit/useSectionWrapper';
import { ViewableWrapper } from '../kit/ViewableWrapper';
import type { ReportSectionHeight, SectionProps } from '../section-props';

/**
 * The shape that `contents` is cast to. Nothing checks it at run time, which is why the component
 * reads it as `Partial`.
 */
interface Banner {
  landingPath: string;
  bannerBgColor: string;
  bannerImageUrl: string;
  buttonArrowColor: string;
  buttonBgColor: string;
}

interface Props {
  section: PlainSection<'ImageGradientBanner'>;
  onLayout: ReportSectionHeight;
  onPress: SectionProps['onPressImageGradientBanner'];
}

/** A pill-shaped banner that opens a page. Its picture fades into the banner's colour. */
export const ImageGradientBanner = memo(function ImageGradientBanner({ onLayout, onPress, section }: Props) {
  const { contents, id, title } = section;
  // Missing contents become an empty object, so reading the fields can't throw. The colours and
  // the picture are then undefined, and `landingPath` is an empty string.
  const { bannerBgColor, bannerImageUrl, buttonArrowColor, buttonBgColor, landingPath = '' } = (contents ?? {}) as Partial<Banner>;
  const wrapper = useSectionWrapper(section, onLayout);
  // A null in a style array adds nothing, so the border shows in only one of the two theme cases.
  const border = useThemeConditions(null, styles.border);
  // The title isn't drawn anywhere on the banner, so the label is what gives a screen reader its
  // name.
  return (
    <View style={[styles.section, wrapper.containerStyle]} onLayout={wrapper.onLayout}>
      <ViewableWrapper section={section}>
        <Pressable
          accessibilityLabel={title}
          style={[styles.pill, { backgroundColor: bannerBgColor }, border]}
          onPress={() => onPress({ landingPath, sectionId: id, sectionTitle: title })}
        >
          <Image src={bannerImageUrl} style={styles.picture} />
          <View style={[styles.button, { backgroundColor: buttonBgColor }]}>
            <ThemedImage asset={Images.iconArrowRightRegular9} style={[styles.arrow, { tintColor: buttonArrowColor }]} />
          </View>
        </Pressable>
      </ViewableWrapper>
    </View>
  );
});

/**
 * Half of this is the radius, which makes the button a circle. It also centres it: a banner 44
 * high would put the button's top at 12.
 */
const BUTTON_SIZE = 20;
/**
 * Width over height, 8.75, so a height of 40 would make the picture 350 wide. The width doesn't
 * follow the window; the pill cuts off what sticks out.
 */
const PICTURE_RATIO = 1155 / 132;

/**
 * The arrow's margin is rounded to whole device pixels: at a density of 2, 6.75 is 13.5 pixels,
 * which becomes 14 and so a margin of 7.
 */
const styles = StyleSheet.create({
  section: {
    justifyContent: 'center',
    paddingBottom: IMAGE_GRADIENT_BANNER_PADDING_BOTTOM,
    paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
    paddingTop: IMAGE_GRADIENT_BANNER_PADDING_TOP,
  },
  pill: { borderRadius: 100, height: IMAGE_GRADIENT_BANNER_HEIGHT, overflow: 'hidden' },
  border: { borderColor: '#ffffff1A', borderWidth: 1 },
  picture: { borderRadius: 100, height: IMAGE_GRADIENT_BANNER_HEIGHT, width: IMAGE_GRADIENT_BANNER_HEIGHT * PICTURE_RATIO },
  button: {
    borderRadius: BUTTON_SIZE / 2,
    height: BUTTON_SIZE,
    justifyContent: 'center',
    position: 'absolute',
    right: 8,
    top: (IMAGE_GRADIENT_BANNER_HEIGHT - BUTTON_SIZE) / 2,
    width: BUTTON_SIZE,
  },
  arrow: { marginLeft: PixelRatio.roundToNearestPixel(6.75) },
});
