/*
 * Draws the loading skeleton of each section layout, in the order of SectionLayout.
 */
import { View } from 'react-native';
import { SectionLayout } from '#/models/store-home/section-layouts';
import { getSectionSkeleton } from '#/screens/store-home/skeleton/section-skeletons';
import { Group } from '../parts';

export const title = 'Store home: skeletons';

export function Page() {
  return Object.values(SectionLayout).map(layout => {
    // The capital letter matters: JSX would take a lower-case name for a built-in element.
    const Skeleton = getSectionSkeleton(layout);
    return (
      <Group key={layout} title={layout}>
        <View style={{ width: '100%', overflow: 'hidden' }}>
          <Skeleton />
        </View>
      </Group>
    );
  });
}
