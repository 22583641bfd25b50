/*
 * Draws a whole book page out of placeholders. In the split layout the header stands beside a
 * column that holds the book list, with the preview above it if the flag is set. In a single
 * column the header is on top, and below it comes either the preview or the book list, not both.
 */
import { StyleSheet, View } from 'react-native';
import { makeMutable } from 'react-native-reanimated';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { HAIRLINE } from '#/ui/layout/hairline';
import { COMMON_SECTION_HORIZONTAL_SPACING, NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { NavigationBarBackButton } from '#/ui/screen/NavigationBar';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { getHeaderHeight } from '../header/header-sizes';
import { useHeaderImageOverlayStyle } from '../header/pictures/header-motion';
import { HeaderShade } from '../header/pictures/HeaderShade';
import { useContentsHomeScreenSize, useIsSplitLayout } from '../useContentsHomeScreenSize';
import { usePreviewLayoutFlag } from '../usePreviewLayoutFlag';
import { AnchorTabSkeleton } from './AnchorTabSkeleton';
import { BookListSkeleton } from './BookListSkeleton';
import { ContentsHomeInfoSkeleton } from './ContentsHomeInfoSkeleton';
import { ImageHeaderSkeleton } from './ImageHeaderSkeleton';
import { PreviewContentSkeleton } from './PreviewContentSkeleton';

/**
 * HeaderShade takes a scroll position, but nothing scrolls here, so it gets a constant zero. The
 * value is created once for the module and shared by all mounted skeletons, so it must not be
 * written to.
 */
const atTop = makeMutable(0);

/**
 * The order of the layers matters: the shade is drawn over the picture, and the page-coloured view
 * over both. The back button comes last and is placed absolutely, which keeps it on top and takes
 * no room in the column.
 */
function HeaderSkeleton() {
  const [width] = useContentsHomeScreenSize();
  const { top } = useSafeAreaInsets();
  const infoTop = useHeaderImageOverlayStyle();
  return (
    <View style={{ width }}>
      <View style={{ height: getHeaderHeight(width) }}>
        <ImageHeaderSkeleton />
        <HeaderShade listScrollAnimation={atTop} />
        <ThemedView themeColor={VizeDezoz.bgBase} style={infoTop} />
      </View>
      <ContentsHomeInfoSkeleton />
      <View style={[styles.back, { top }]}>
        <NavigationBarBackButton themeColor={VizeDezoz.white} />
      </View>
    </View>
  );
}

const PreviewSkeleton = () => (
  <>
    <AnchorTabSkeleton style={styles.anchorTab} />
    <PreviewContentSkeleton style={styles.preview} />
  </>
);

export function ContentsHomeSkeleton() {
  const hasPreview = usePreviewLayoutFlag();
  // The split column starts at the top edge of the page, so it needs the inset as padding. In a
  // single column the header already lies above the content.
  const { top } = useSafeAreaInsets();
  const isSplit = useIsSplitLayout();
  const borderColor = useThemeColor(VizeDezoz.grey300);
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={[styles.page, isSplit && styles.columns]}>
      <HeaderSkeleton />
      {isSplit ? (
        <View style={[styles.content, { borderColor, paddingTop: top }]}>
          {hasPreview && <PreviewSkeleton />}
          <BookListSkeleton />
        </View>
      ) : hasPreview ? (
        <PreviewSkeleton />
      ) : (
        <BookListSkeleton />
      )}
    </ThemedView>
  );
}

/**
 * The zero flexGrow of the preview replaces the 1 that PreviewContentSkeleton sets, because the
 * caller's style is applied last there.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  columns: { flexDirection: 'row' },
  content: { flex: 1, borderLeftWidth: HAIRLINE },
  /** The back button, where the loaded page has it. */
  back: { position: 'absolute', height: NAVBAR_HEIGHT, justifyContent: 'center' },
  anchorTab: { marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  preview: { flexGrow: 0 },
});
