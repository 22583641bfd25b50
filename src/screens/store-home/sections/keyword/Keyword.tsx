import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PlainSection } from '#/models/store-home/sections';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import { TitledSection } from '../kit/TitledSection';
import { useSectionItems } from '../kit/useSectionItems';
import type { ReportSectionHeight, SectionProps } from '../section-props';
import { KeywordItem } from './KeywordItem';

interface Props {
  section: PlainSection<'Keyword'>;
  onLayout: ReportSectionHeight;
  onPress: SectionProps['onPressKeyword'];
  onPressMore: SectionProps['onPressKeywordMore'];
}

export const Keyword = memo(function Keyword({ onLayout, onPress, onPressMore, section: record }: Props) {
  const section = useSectionItems(record);
  const { id, items, layout, moreDetailsPath, title } = section;
  return (
    <TitledSection
      section={section}
      onLayout={onLayout}
      onPressTitle={moreDetailsPath ? () => onPressMore({ headerTitle: title, sectionId: id, url: moreDetailsPath }) : undefined}
    >
      <View style={styles.keywords}>
        {items.map((keyword, index) => (
          <KeywordItem
            key={index}
            index={index}
            keyword={keyword}
            onPress={(url, pressed) =>
              onPress({
                analyticsParams: {
                  ...pressed,
                  headerTitle: title,
                  sectionId: id,
                  sectionLandingUrl: moreDetailsPath,
                  sectionLayout: layout,
                  sectionTitle: title,
                },
                headerTitle: title,
                url,
              })
            }
          />
        ))}
      </View>
    </TitledSection>
  );
});

const styles = StyleSheet.create({
  keywords: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
    paddingBottom: COMMON_SECTION_ITEM_SEPARATOR,
  },
});
