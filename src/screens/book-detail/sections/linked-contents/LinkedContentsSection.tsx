/*
 * Lists the linked items in one box under a section title, with a hairline between neighbours. The
 * verification flag and the press handler pass unchanged to each LinkedContent.
 */
import { Fragment, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContentsHomeSectionTitle, ContentsHomeSectionType } from '#/analytics/names';
import { HAIRLINE } from '#/ui/layout/hairline';
import { COMMON_SECTION_SEPARATOR, COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { SectionNavigationBar } from '#/ui/screen/SectionNavigationBar';
import { VizeDezoz } from '#/ui/theme/colours';
import type { LinkedContentsItem } from '../../page-props';
import { SectionBox } from '../SectionBox';
import { LinkedContent } from './LinkedContent';

interface Props {
  /**
   * The id of each item is its React key, so ids must differ within the list, across books and
   * animations alike. The order given is the order shown.
   */
  linkedContentsList: LinkedContentsItem[];
  isVerifiedAdult: boolean;
  onPress(item: LinkedContentsItem): void;
}

/** Links to other editions of the work and to its animation. */
export const LinkedContentsSection = memo(function LinkedContentsSection({ linkedContentsList, ...row }: Props) {
  return (
    <View style={styles.section}>
      <SectionNavigationBar title={ContentsHomeSectionTitle[ContentsHomeSectionType.LinkedContents]!} />
      <SectionBox>
        {linkedContentsList.map((item, index) => (
          <Fragment key={`linkedContent-${item.id}`}>
            {index > 0 && <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey300} />}
            <LinkedContent item={item} {...row} />
          </Fragment>
        ))}
      </SectionBox>
    </View>
  );
});

const styles = StyleSheet.create({
  section: { paddingBottom: COMMON_SECTION_VERTICAL_SPACING + COMMON_SECTION_SEPARATOR },
});
