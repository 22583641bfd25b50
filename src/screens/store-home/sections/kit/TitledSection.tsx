/*
 * Frames a section with a title bar above its content and a fixed space below. The outer view
 * takes its height from useSectionWrapper, which also reports it through onLayout, while
 * ViewableWrapper shows a skeleton in place of the children until the section has loaded and is
 * near the visible area.
 */
import type { ComponentProps, PropsWithChildren } from 'react';
import { View } from 'react-native';
import type { GenreHomeSection } from '#/models/store-home/sections';
import { COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { SectionNavigationBar } from '#/ui/screen/SectionNavigationBar';
import type { ReportSectionHeight } from '../section-props';
import { useSectionWrapper } from './useSectionWrapper';
import { ViewableWrapper } from './ViewableWrapper';

interface Props extends Pick<ComponentProps<typeof SectionNavigationBar>, 'TitleBadge'> {
  /** The section, with items that loaded after the page. */
  section: GenreHomeSection;
  onLayout: ReportSectionHeight;
  /** `undefined` if the title can't be pressed. */
  onPressTitle?: () => void;
}

export function TitledSection({ children, onLayout, onPressTitle, section, TitleBadge }: PropsWithChildren<Props>) {
  // Gets the same section object as ViewableWrapper, so the reserved height and the choice of a
  // skeleton agree on whether items are still late.
  const wrapper = useSectionWrapper(section, onLayout);
  return (
    <View style={wrapper.containerStyle} onLayout={wrapper.onLayout}>
      <SectionNavigationBar title={section.title} TitleBadge={TitleBadge} onPress={onPressTitle} />
      <ViewableWrapper section={section}>{children}</ViewableWrapper>
      <EmptyBlock height={COMMON_SECTION_VERTICAL_SPACING} />
    </View>
  );
}
