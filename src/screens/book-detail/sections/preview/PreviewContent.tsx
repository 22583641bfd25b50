/*
 * Lays out a book preview: an optional introduction, the pictures in a reader and a footer over
 * their end, with a skeleton on top while the sizes are unknown or a reload part after a failure.
 * The pictures' sizes come from the preview state, and the height of the reader is computed from
 * them before anything is drawn. That height and a feature flag decide whether the preview is cut
 * and gets a button. Callbacks tell the parent how the height changed and whether the preview is
 * fully shown.
 */
import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Dimensions, StyleSheet, View, type ViewProps } from 'react-native';
import { FlagKey } from '#/api/feature-flags';
import type { BookFile } from '#/api/resource-book';
import { useFeatureFlag } from '#/context/useFeatureFlag';
import { useStableCallback } from '#/hooks/useStableCallback';
import { COMMON_SECTION_SEPARATOR, COMMON_SECTION_VERTICAL_SPACING, PREVIEW_PLACEHOLDER_HEIGHT } from '#/ui/layout/sizes';
import type { PreviewPageProps } from '../../page-props';
import { PreviewContentSkeleton } from '../../placeholders/PreviewContentSkeleton';
import { useContentWidth } from '../../useContentsHomeScreenSize';
import { PreviewFooter } from './PreviewFooter';
import { PreviewIntro } from './PreviewIntro';
import { PreviewReader } from './PreviewReader';
import { PreviewRefresh, REFRESH_HEIGHT } from './PreviewRefresh';
import { usePreviewImages } from './usePreviewImages';
import type { PreviewState } from './usePreviewState';

interface Props extends Pick<PreviewPageProps, 'logPreviewButtonEvent' | 'logPreviewIntroToggleEvent'> {
  bookId: string;
  file: Pick<BookFile, 'comic' | 'webtoon'>;
  intro?: string;
  /**
   * Owned by the parent, so the image sizes and what the user has opened survive an unmount of
   * this component.
   */
  preview: PreviewState;
  /** Set to the number of the page visible in the preview. */
  previewPageRef: RefObject<number>;
  setIsContinueOnViewerVisible(isVisible: boolean): void;
  onIntroLayout: ViewProps['onLayout'];
  onLayout: ViewProps['onLayout'];
  /** Called when the pictures are known or have failed to load. The heights are those of the whole component. */
  onSettled?(heightBefore: number, height: number): void;
}

export function PreviewContent({
  bookId,
  file,
  intro,
  logPreviewButtonEvent,
  logPreviewIntroToggleEvent,
  onIntroLayout,
  onLayout,
  onSettled,
  preview,
  previewPageRef,
  setIsContinueOnViewerVisible,
}: Props) {
  const flag = useFeatureFlag(FlagKey.AppContentsHomePreview);
  // Fixed at mount: a flag that changes later can't collapse a preview that is already on screen.
  // The flag must therefore be known before this component is mounted.
  const [startsCollapsed] = useState(flag === 'A');
  const isCollapsed = startsCollapsed && !preview.isWhole;
  const { images, update } = preview;
  const { hasFailed, refresh } = usePreviewImages(bookId, preview);
  const contentWidth = useContentWidth();

  // The height follows from the known sizes, so that the page doesn't move when the pictures load.
  const contentHeight = images.reduce((sum, { height, width }) => sum + (height / width) * contentWidth, 0);
  // The sum is 0 for an empty list, so having no sizes counts as not ready.
  const isReady = !hasFailed && contentHeight !== 0;
  // At exactly the placeholder height nothing would be hidden, so there is no button.
  const isMoreButtonVisible = isCollapsed && contentHeight > PREVIEW_PLACEHOLDER_HEIGHT;
  // Until the sizes are known, the preview is as high as a collapsed one, so that the content below doesn't move.
  const readerHeight = !isReady || isMoreButtonVisible ? PREVIEW_PLACEHOLDER_HEIGHT : contentHeight;

  const isWaiting = !isReady && !hasFailed;
  const box = useRef<View>(null);
  const waitingHeight = useRef<number>(undefined);
  // Measures the root on mount and whenever isWaiting changes. While waiting it just stores the
  // height; once waiting ends, it reports the stored and the new height. After a mount with known
  // sizes nothing is stored yet, so onSettled isn't called.
  const settle = useStableCallback(() => {
    const height = box.current?.getBoundingClientRect().height ?? 0;
    if (!isWaiting && waitingHeight.current !== undefined) onSettled?.(waitingHeight.current, height);
    waitingHeight.current = height;
  });
  // A layout effect measures after the new layout is committed but before it is painted, so the
  // parent can correct its scroll position in time.
  useLayoutEffect(() => settle(), [isWaiting, settle]);

  const allowContinuing = useStableCallback(setIsContinueOnViewerVisible);
  // Waits a frame, and the cleanup cancels a request that a newer state has overtaken.
  // contentHeight is a dependency although the callback doesn't read it: after a change of window
  // size has set the value to false, the new height runs this again and restores it.
  useEffect(() => {
    const frame = requestAnimationFrame(() => allowContinuing(isReady && !isMoreButtonVisible));
    return () => cancelAnimationFrame(frame);
  }, [contentHeight, isMoreButtonVisible, isReady, allowContinuing]);
  useEffect(() => {
    const listener = Dimensions.addEventListener('change', () => allowContinuing(false));
    return () => listener.remove();
  }, [allowContinuing]);

  // Setting isWhole removes the button and gives the reader its full height. The viewer may be
  // offered at once, without waiting for the effect's frame.
  const showAll = () => {
    logPreviewButtonEvent({ button: 'read_more' });
    update({ isWhole: true });
    setIsContinueOnViewerVisible(true);
  };
  // The skeleton is absolute and adds no height, while the reader's wrapper already has the
  // placeholder height. The reader itself stays at 0 until the sizes are known. Page numbers go
  // into a ref, so turning pages causes no render.
  return (
    <View ref={box} onLayout={onLayout}>
      <View style={[styles.content, hasFailed && styles.failed]}>
        {intro ? (
          <PreviewIntro
            intro={intro}
            isOpened={preview.isIntroOpened}
            logPreviewIntroToggleEvent={logPreviewIntroToggleEvent}
            setIsOpened={isIntroOpened => update({ isIntroOpened })}
            onIntroLayout={onIntroLayout}
          />
        ) : null}
        <View style={{ height: readerHeight, marginTop: COMMON_SECTION_SEPARATOR }}>
          <PreviewReader
            bookId={bookId}
            images={images}
            style={{ height: isReady ? readerHeight : 0 }}
            onPage={({ nativeEvent: { page } }) => {
              // The viewer counts the pages of a printed comic from 1.
              previewPageRef.current = file.comic && !file.webtoon ? page + 1 : page;
            }}
          />
          {isReady && <PreviewFooter isMoreButtonVisible={isMoreButtonVisible} onPress={showAll} />}
        </View>
        {hasFailed && <PreviewRefresh onRefresh={refresh} />}
      </View>
      {isWaiting && (
        <View style={styles.skeleton}>
          <PreviewContentSkeleton />
        </View>
      )}
    </View>
  );
}

/**
 * After a failure the wrapper is still as high as the placeholder, so failed clips the box to
 * REFRESH_HEIGHT.
 */
const styles = StyleSheet.create({
  content: { marginTop: COMMON_SECTION_SEPARATOR, marginBottom: COMMON_SECTION_VERTICAL_SPACING },
  failed: { height: REFRESH_HEIGHT, overflow: 'hidden' },
  skeleton: { position: 'absolute', top: 0, bottom: COMMON_SECTION_VERTICAL_SPACING, left: 0, right: 0, overflow: 'hidden' },
});
