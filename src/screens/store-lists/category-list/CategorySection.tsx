/*
 * Shows a category as a pressable heading with its subcategories folded beneath it. Each section
 * holds its own open state, so several can be open at once, and the parent only hears about
 * changes through onToggle. A press on a subcategory is passed up whole, leaving navigation and
 * logging to the parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StoreCategory } from '#/api/categories';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Image } from '#/ui/primitives/Image';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { useColorScheme } from '#/ui/theme/useColorScheme';

/**
 * The children field is optional, so undefined has to be stripped before the element type can be
 * read.
 */
type SubCategory = NonNullable<StoreCategory['children']>[number];

interface Props {
  category: StoreCategory;
  onPressSubCategory: (subCategory: SubCategory) => void;
  onToggle: (isOpen: boolean) => void;
}

/** Top-level category that expands to show its subcategories. */
export function CategorySection({ category: { children, icon, title }, onPressSubCategory, onToggle }: Props) {
  const scheme = useColorScheme();
  const [isOpen, setIsOpen] = useState(false);
  // Both calls use the value from the current render, since setIsOpen doesn't change isOpen within
  // this call. Pressing a closed section therefore stores true and reports true.
  const toggle = () => {
    setIsOpen(!isOpen);
    onToggle(!isOpen);
  };
  // Subcategories are mounted only while the section is open. A category without children still
  // toggles its arrow but shows an empty container, and a missing icon leaves its 28 by 28 space
  // in place, so titles stay aligned.
  return (
    <>
      <Pressable aria-expanded={isOpen} pressEventThrottle={0} style={styles.top} onPress={toggle}>
        <View style={styles.icon}>
          <Image src={icon?.[scheme]?.imageUrl} style={styles.icon} />
        </View>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.title} textBreakStrategy="balanced">
          {title}
        </ThemedText>
        <ThemedImage asset={isOpen ? Images.iconArrowUpBold16 : Images.iconArrowDownBold16} themeColor={VizeDezoz.grey500} />
      </Pressable>
      {isOpen && (
        <View style={styles.children}>
          {children?.map(child => (
            <Pressable key={child.id} style={styles.child} onPress={() => onPressSubCategory(child)}>
              <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.childTitle}>
                {child.title}
              </ThemedText>
            </Pressable>
          ))}
        </View>
      )}
    </>
  );
}

/**
 * The child indent of 56 has to follow the heading: the icon's 28 and the gap of 12 leave 16, so
 * the titles line up if COMMON_SECTION_HORIZONTAL_SPACING is 16.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 56, paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  icon: { width: 28, height: 28 },
  title: { flex: 1, fontSize: 16, lineHeight: 18, fontWeight: FontWeight.Medium },
  children: { marginTop: -4 },
  child: { height: 40, justifyContent: 'center', paddingLeft: 56 },
  childTitle: { fontSize: 15, lineHeight: 18, fontWeight: FontWeight.Regular },
});
