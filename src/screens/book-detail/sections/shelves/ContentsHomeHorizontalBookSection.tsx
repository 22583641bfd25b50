import { type ComponentProps, memo } from 'react';
import { View, type ViewProps } from 'react-native';
import { HorizontalBookSection } from './HorizontalBookSection';

interface Props extends Omit<ComponentProps<typeof HorizontalBookSection>, 'list'> {
  horizontalSectionList: ComponentProps<typeof HorizontalBookSection>['list'];
  onLayoutHorizontalBookSection?: ViewProps['onLayout'];
}

/** The shelves that lead from a book to others. */
export const ContentsHomeHorizontalBookSection = memo(function ContentsHomeHorizontalBookSection({
  horizontalSectionList,
  onLayoutHorizontalBookSection,
  ...props
}: Props) {
  return (
    <View onLayout={onLayoutHorizontalBookSection}>
      <HorizontalBookSection {...props} list={horizontalSectionList} />
    </View>
  );
});
