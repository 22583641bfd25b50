import { Fragment, memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { buildSettings } from '#/base/settings';
import type { PlainSection } from '#/models/store-home/sections';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VerticalLine } from '#/ui/primitives/VerticalLine';
import { VizeDezoz } from '#/ui/theme/colours';
import { useSectionWrapper } from '../kit/useSectionWrapper';
import type { ReportSectionHeight, SectionProps } from '../section-props';
import { CompanyInfo } from './CompanyInfo';

interface Props {
  section: PlainSection<'Footer'>;
  onLayout: ReportSectionHeight;
  /**
   * Called on each press of the button, with true when the details open and false when they close.
   */
  onPressCompanyInfo: SectionProps['onPressCompanyInfo'];
  onPressCustomerService: SectionProps['onPressCustomerCenter'];
  onPressTermsOfPrivacy: SectionProps['onPressTermsOfPrivacy'];
  onPressTermsOfUse: SectionProps['onPressTermsOfUse'];
}

/**
 * While the details are closed, this 6 and the links' 4 at the top just fill the margin of 10
 * between the button and the links, so their touch areas don't overlap.
 */
const BUTTON_SLOP = 6;
/**
 * Two neighbouring links reach 12 towards each other, less than the 20 that the separator's
 * margins keep between them.
 */
const LINK_SLOP = { bottom: 4, left: 6, right: 6, top: 4 };

export const Footer = memo(function Footer({
  onLayout,
  onPressCompanyInfo,
  onPressCustomerService,
  onPressTermsOfPrivacy,
  onPressTermsOfUse,
  section,
}: Props) {
  const wrapper = useSectionWrapper(section, onLayout);
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => {
    setIsOpen(!isOpen);
    // `isOpen` keeps its old value until the next render, so the new one is worked out again here.
    // Passing `isOpen` itself would report the state before the press.
    onPressCompanyInfo(!isOpen);
  };
  // The order here is the order on screen, and each title is also the key of its link, so titles
  // must differ. `style` is applied after the common text style, which lets the privacy link turn
  // bold.
  const links = [
    { title: '이용약관', onPress: onPressTermsOfUse },
    { title: '개인정보 처리방침', onPress: onPressTermsOfPrivacy, style: styles.privacy },
    { title: '고객센터', onPress: onPressCustomerService },
  ];

  // Opening the details makes the footer taller, so `wrapper.onLayout` runs again with the new
  // height. The wrapper's style comes last and wins over `styles.footer` where both set the same
  // property.
  return (
    <View style={[styles.footer, wrapper.containerStyle]} onLayout={wrapper.onLayout}>
      <Pressable aria-expanded={isOpen} hitSlop={BUTTON_SLOP} style={styles.button} onPress={toggle}>
        <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.buttonText}>
          쿠보(주) 사업자 정보
        </ThemedText>
        <ThemedImage asset={isOpen ? Images.iconArrowUpThin9 : Images.iconArrowDownThin9} themeColor={VizeDezoz.grey500} />
      </Pressable>
      {isOpen && <CompanyInfo />}
      <View style={styles.links}>
        {links.map(({ onPress, style, title }, index) => (
          <Fragment key={title}>
            {index > 0 && <VerticalLine themeColor={VizeDezoz.grey300} style={styles.separator} />}
            <Pressable accessibilityRole="link" hitSlop={LINK_SLOP} onPress={onPress}>
              <ThemedText themeColor={VizeDezoz.grey500} style={[styles.text, style]}>
                {title}
              </ThemedText>
            </Pressable>
          </Fragment>
        ))}
      </View>
      <ThemedText themeColor={VizeDezoz.grey500} style={styles.text}>
        {buildSettings.company.copyright}
      </ThemedText>
    </View>
  );
});

const styles = StyleSheet.create({
  footer: { alignItems: 'center', paddingBottom: 40, paddingHorizontal: 12, paddingTop: 16 },
  button: { alignItems: 'center', flexDirection: 'row', gap: 2, marginBottom: 10 },
  buttonText: { fontSize: 13, fontWeight: FontWeight.Medium },
  links: { alignItems: 'center', flexDirection: 'row', marginBottom: 10 },
  separator: { height: 8, marginHorizontal: 10 },
  text: { fontSize: 12, fontWeight: FontWeight.Medium },
  privacy: { fontWeight: FontWeight.Bold },
});
