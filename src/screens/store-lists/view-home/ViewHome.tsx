import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { generateViewHomeResourceUrl } from '#/addresses/store-page-urls';
import { useApp } from '#/context/AppContext';
import { useRouteParams, useScreenName } from '#/context/route';
import { useView } from '#/models/store-home/useLazyLoadView';
import { SectionNavigationBarSkeleton } from '#/screens/store-home/skeleton/parts';
import { NextVerticalBookSectionSkeleton } from '#/ui/book/VerticalBookSkeleton';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { NoBooks } from '#/ui/lists/NoBooks';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { useNotifyRenderStarted } from '#/ui/screen/render-time';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { VIEW_HOME_MARGIN_TOP, ViewHomeSections } from './ViewHomeSections';

/** Separate screen of store-home sections, opened from a banner or link. */
export function ViewHome() {
  const { landingPath, title } = useRouteParams('ViewHome');
  const { isZelkan } = useApp();
  const { isFailed, isMissing, isThere, refetch, sections, viewId } = useView(generateViewHomeResourceUrl(landingPath, isZelkan));
  useNotifyRenderStarted(useScreenName());

  // Loads the sections when the screen opens, and again after another user signs in.
  useEffect(() => void refetch({ cancelRefetch: false }), [isMissing, refetch]);

  return (
    <ScreenFrame>
      <NavigationBar title={title} />
      {sections.length > 0 && <ViewHomeSections key={viewId} sections={sections} title={title} viewId={viewId} />}
      {isThere && sections.length === 0 && <NoBooks />}
      {isFailed && <NoBooks onRefresh={() => void refetch()} />}
      {!isThere && !isFailed && <ViewHomeSkeleton />}
    </ScreenFrame>
  );
}

const ViewHomeSkeleton = () => (
  <View style={styles.skeleton}>
    <SectionNavigationBarSkeleton />
    <NextVerticalBookSectionSkeleton />
  </View>
);

const styles = StyleSheet.create({
  skeleton: { flex: 1, overflow: 'hidden', paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING, paddingTop: VIEW_HOME_MARGIN_TOP },
});
