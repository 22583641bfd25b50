import type { RefObject } from 'react';
import { type SharedValue, useDerivedValue } from 'react-native-reanimated';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { ANCHOR_TAB_HEIGHT, COMMON_SECTION_SEPARATOR, CONTINUE_ON_VIEWER_BANNER_HEIGHT, NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import type { PreviewPageProps } from '../page-props';
import { ContinueOnViewer } from '../sections/ContinueOnViewer';
import { useIsSplitLayout } from '../useContentsHomeScreenSize';
import { isEBookPage } from './page-rules';
import { usePurchaseBarHeight } from './usePurchaseBarHeight';

interface Props {
  page: PreviewPageProps;
  headerHeight: number;
  introHeight: number;
  previewHeight: number;
  previewPageRef: RefObject<number>;
  /** Offset of the list that holds the preview. */
  scrollOffset: SharedValue<number>;
}

const LEAST_CLEARANCE = 34;

/** Floats at the bottom of the screen, and scrolls away with the end of the preview. */
export function PreviewBanner({ page, headerHeight, introHeight, previewHeight, previewPageRef, scrollOffset }: Props) {
  const { height } = useWindowInfo();
  const { bottom, top } = useSafeAreaInsets();
  const isSplit = useIsSplitLayout();
  const barHeight = usePurchaseBarHeight();
  const clearance = isEBookPage(page) && !isSplit ? barHeight + 10 : bottom || LEAST_CLEARANCE;
  const previewEnd = (isSplit ? ANCHOR_TAB_HEIGHT : headerHeight) + COMMON_SECTION_SEPARATOR + previewHeight;
  const translateY = useDerivedValue(
    () => Math.min(scrollOffset.get(), previewEnd - height) + height - CONTINUE_ON_VIEWER_BANNER_HEIGHT - clearance,
  );

  const onPress = () => {
    const anchor = isSplit ? ANCHOR_TAB_HEIGHT : headerHeight - (ANCHOR_TAB_HEIGHT + NAVBAR_HEIGHT + top);
    const currentPixel = scrollOffset.get() - (anchor + introHeight);
    const totalPixel = previewHeight - introHeight;
    page.logPreviewButtonEvent({
      button: 'continue_in_viewer',
      currentPixel: Math.floor(currentPixel),
      previewProgress: Math.floor((currentPixel / totalPixel) * 100),
      totalPixel: Math.floor(totalPixel),
    });
    page.onPressContinueOnViewer(String(previewPageRef.current));
  };
  return <ContinueOnViewer imageUrl={page.bookData.book.displayCoverUrl} translateY={translateY} onPress={onPress} />;
}
