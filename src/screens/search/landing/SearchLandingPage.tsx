import { type ComponentProps, memo } from 'react';
import { StyleSheet } from 'react-native';
import type { SearchBanner as Banner } from '#/api/search';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { PressableBackground } from '#/ui/primitives/PressableBackground';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { RecentKeywordSection } from '../recent-keywords/RecentKeywordSection';
import { FrequentlySearchedBooksSection } from './FrequentlySearchedBooksSection';
import { SearchBanner, SearchBannerSkeleton } from './SearchBanner';

interface Props extends ComponentProps<typeof RecentKeywordSection> {
  banner: Banner | null;
  /** Whether the banner's first response is still to come. */
  isBannerAwaited: boolean;
  onPressBanner: (banner: Banner) => void;
  onPressBackground: () => void;
}

/** Shown while the reader neither types nor looks at results. */
export const SearchLandingPage = memo(function SearchLandingPage({
  banner,
  isBannerAwaited,
  onPressBanner,
  onPressBackground,
  ...recentKeywords
}: Props) {
  return (
    // The first tap already counts while the keyboard is open.
    <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <PressableBackground pressEventThrottle={0} style={styles.area} onPress={onPressBackground}>
        <RecentKeywordSection {...recentKeywords} />
        {banner && <SearchBanner banner={banner} onPress={onPressBanner} />}
        {!banner && (isBannerAwaited ? <SearchBannerSkeleton /> : <EmptyBlock height={16} />)}
        <FrequentlySearchedBooksSection />
      </PressableBackground>
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  area: { flexGrow: 1, paddingBottom: 40 },
});
