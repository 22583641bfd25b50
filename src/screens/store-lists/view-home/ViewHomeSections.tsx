import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { useScreenName } from '#/context/route';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { useEffectRef } from '#/hooks/useEffectRef';
import type { GenreHomeSection } from '#/models/store-home/sections';
import { PageSections } from '#/screens/store-home/page/PageSections';
import { useSectionPage } from '#/screens/store-home/page/useSectionPage';
import { useSectionProps } from '#/screens/store-home/section-actions/useSectionProps';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { useNotifyRenderFinishedCallback } from '#/ui/screen/render-time';

/** Space between the navigation bar and the first section. */
export const VIEW_HOME_MARGIN_TOP = 16;

/** Visible area below the navigation bar, relative to the top of the first section. */
function useViewport() {
  const { height, width } = useWindowInfo();
  const bar = useSafeAreaInsets().top + NAVBAR_HEIGHT;
  return useMemo(
    () => ({
      height: Math.max(height, width) - bar,
      lowerThreshold: height - bar - VIEW_HOME_MARGIN_TOP,
      upperThreshold: -VIEW_HOME_MARGIN_TOP,
    }),
    [bar, height, width],
  );
}

interface Props {
  sections: readonly GenreHomeSection[];
  title: string;
  viewId: number;
}

export function ViewHomeSections({ sections, title, viewId }: Props) {
  const screenName = useScreenName();
  const { bottom } = useSafeAreaInsets();
  const viewport = useViewport();
  const isFocused = useIsFocused();
  const sectionProps = useSectionProps(screenName, useEffectRef({ title, viewId }));
  const { logFirstViews, lookAgain, settledEstimates, tellSections, ...page } = useSectionPage({
    isFocused,
    logView: params => Analytics.logEvent(screenName, 'view', 'section_list', { title, viewId, ...params }),
    sections,
    viewId,
    viewport,
  });
  const onLayout = useNotifyRenderFinishedCallback({ key: screenName });

  useEffect(() => {
    lookAgain();
    tellSections();
  }, [lookAgain, tellSections]);
  useEffect(() => logFirstViews('seen'), [logFirstViews, settledEstimates]);

  return (
    <ScrollView
      bounces={false}
      contentContainerStyle={{ paddingBottom: bottom, paddingTop: VIEW_HOME_MARGIN_TOP }}
      overScrollMode="never"
      scrollEventThrottle={16}
      onLayout={onLayout}
      onScroll={({ nativeEvent }) => page.see(nativeEvent.contentOffset.y)}
    >
      <PageSections
        isFocusedSubTab={isFocused}
        scrollEventContext={page.scrollEventContext}
        sectionProps={sectionProps}
        sections={sections}
        updateTopCarouselRef={page.updateTopCarouselRef}
        viewId={viewId}
        viewport={viewport}
        onLayout={page.onSectionsLayout}
      />
    </ScrollView>
  );
}
