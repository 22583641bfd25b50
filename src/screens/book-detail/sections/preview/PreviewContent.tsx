import { type RefObject, useEffect, useState } from 'react';
import { Dimensions, StyleSheet, View, type ViewProps } from 'react-native';
import { FlagKey } from '#/api/feature-flags';
import type { BookFile } from '#/api/resource-book';
import { useFeatureFlag } from '#/context/useFeatureFlag';
import { useEffectEvent } from '#/hooks/useEffectEvent';
import { COMMON_SECTION_SEPARATOR, COMMON_SECTION_VERTICAL_SPACING, PREVIEW_PLACEHOLDER_HEIGHT } from '#/ui/layout/sizes';
import type { PreviewPageProps } from '../../page-props';
import { PreviewContentSkeleton } from '../../placeholders/PreviewContentSkeleton';
import { useContentWidth } from '../../useContentsHomeScreenSize';
import { PreviewFooter } from './PreviewFooter';
import { PreviewIntro } from './PreviewIntro';
import { PreviewReader } from './PreviewReader';
import { PreviewRefresh, REFRESH_HEIGHT } from './PreviewRefresh';
import { usePreviewImages } from './usePreviewImages';

interface Props extends Pick<PreviewPageProps, 'logPreviewButtonEvent' | 'logPreviewIntroToggleEvent'> {
  bookId: string;
  file: Pick<BookFile, 'comic' | 'webtoon'>;
  intro?: string;
  /** Is given the page that the reader shows. */
  previewPageRef: RefObject<number>;
  setIsContinueOnViewerVisible(isVisible: boolean): void;
  onIntroLayout: ViewProps['onLayout'];
  onLayout: ViewProps['onLayout'];
}

/** The beginning of a book, to be read on its page. */
export function PreviewContent({
  bookId,
  file,
  intro,
  logPreviewButtonEvent,
  logPreviewIntroToggleEvent,
  onIntroLayout,
  onLayout,
  previewPageRef,
  setIsContinueOnViewerVisible,
}: Props) {
  const flag = useFeatureFlag(FlagKey.AppContentsHomePreview);
  const [isCollapsed, setIsCollapsed] = useState(flag === 'A');
  const { hasFailed, images, refresh } = usePreviewImages(bookId);
  const contentWidth = useContentWidth();

  // Known before any picture is there, so that none of them moves the page.
  const contentHeight = images.reduce((sum, { height, width }) => sum + (height / width) * contentWidth, 0);
  const isReady = !hasFailed && contentHeight !== 0;
  const isMoreButtonVisible = isCollapsed && contentHeight > PREVIEW_PLACEHOLDER_HEIGHT;
  const readerHeight = isMoreButtonVisible ? PREVIEW_PLACEHOLDER_HEIGHT : contentHeight;

  const allowContinuing = useEffectEvent(setIsContinueOnViewerVisible);
  useEffect(() => {
    const frame = requestAnimationFrame(() => allowContinuing(isReady && !isMoreButtonVisible));
    return () => cancelAnimationFrame(frame);
  }, [contentHeight, isMoreButtonVisible, isReady]);
  useEffect(() => {
    const listener = Dimensions.addEventListener('change', () => allowContinuing(false));
    return () => listener.remove();
  }, []);

  const showAll = () => {
    logPreviewButtonEvent({ button: 'read_more' });
    setIsCollapsed(false);
    setIsContinueOnViewerVisible(true);
  };
  return (
    <View onLayout={onLayout}>
      <View style={[styles.content, !isReady && { height: hasFailed ? REFRESH_HEIGHT : PREVIEW_PLACEHOLDER_HEIGHT, overflow: 'hidden' }]}>
        {intro ? (
          <PreviewIntro intro={intro} logPreviewIntroToggleEvent={logPreviewIntroToggleEvent} onIntroLayout={onIntroLayout} />
        ) : null}
        <View>
          <PreviewReader
            bookId={bookId}
            images={images}
            style={isReady ? { height: readerHeight, marginTop: COMMON_SECTION_SEPARATOR } : styles.waiting}
            onPage={({ nativeEvent: { page } }) => {
              // The viewer counts the pages of a printed comic from 1.
              previewPageRef.current = file.comic && !file.webtoon ? page + 1 : page;
            }}
          />
          {isReady && <PreviewFooter isMoreButtonVisible={isMoreButtonVisible} onPress={showAll} />}
        </View>
        {hasFailed && <PreviewRefresh onRefresh={refresh} />}
      </View>
      {!isReady && !hasFailed && (
        <View style={styles.skeleton}>
          <PreviewContentSkeleton />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { marginTop: COMMON_SECTION_SEPARATOR, marginBottom: COMMON_SECTION_VERTICAL_SPACING },
  waiting: { height: 0, marginTop: 0 },
  skeleton: { position: 'absolute', top: 0, bottom: COMMON_SECTION_VERTICAL_SPACING, left: 0, right: 0, overflow: 'hidden' },
});
