import type { Ref } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { ContentsHomeData } from '#/models/book/contents-home-data';
import { HAIRLINE } from '#/ui/layout/hairline';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import type { BookPageProps } from '../page-props';
import { ContentsHomeInfoSkeleton } from '../placeholders/ContentsHomeInfoSkeleton';
import { ExtraInfo } from './info/ExtraInfo';
import { Info } from './info/Info';
import { Notices } from './notices/Notices';
import { ImageHeader } from './pictures/ImageHeader';

type FromPage =
  | 'downloadCouponContext'
  | 'interestCount'
  | 'isPageReady'
  | 'logSwipeEvent'
  | 'noticeContext'
  | 'onPressComment'
  | 'onPressDavavezizi'
  | 'onPressKeywordTag'
  | 'onPressPreview'
  | 'onPressQuvoOnly'
  | 'onPressReadSerial'
  | 'onPressWaitForFree';

interface Props extends Pick<BookPageProps, FromPage>, Pick<ContentsHomeData, 'book' | 'commentCount' | 'keywordInfo' | 'quvoOnlyInfo'> {
  headerRef?: Ref<View>;
  isPreviewButtonAvailable: boolean;
  /** How far the list that holds the header is scrolled; below 0 while it is pulled down. */
  listScrollAnimation: SharedValue<number>;
  readSerialText: string;
  onHeaderLayout(event: LayoutChangeEvent): void;
  onPressCover(): void;
  onPressIntro(): void;
  onPressReview(): void;
}

export function Header({ book, headerRef, isPageReady, listScrollAnimation, logSwipeEvent, noticeContext, ...props }: Props) {
  const isWebtoonOrWebnovel = book.layout === ContentsLayoutStyle.WebtoonWebnovel;
  return (
    <View ref={headerRef} onLayout={props.onHeaderLayout}>
      <ImageHeader book={book} listScrollAnimation={listScrollAnimation} logSwipeEvent={logSwipeEvent} onPressCover={props.onPressCover} />
      {isPageReady ? (
        <ThemedView themeColor={VizeDezoz.bgBase} style={styles.body}>
          <Info
            book={book}
            commentCount={props.commentCount}
            interestCount={props.interestCount}
            keywordInfo={props.keywordInfo}
            logSwipeEvent={logSwipeEvent}
            schedule={noticeContext.contentsNotice.schedule}
            onPressComment={props.onPressComment}
            onPressIntro={props.onPressIntro}
            onPressKeywordTag={props.onPressKeywordTag}
            onPressReview={props.onPressReview}
          />
          <Notices
            fileFormat={book.file.format}
            noticeContext={noticeContext}
            quvoOnlyInfo={props.quvoOnlyInfo}
            style={styles.notices}
            onPressDavavezizi={props.onPressDavavezizi}
            onPressQuvoOnly={props.onPressQuvoOnly}
          />
          <ExtraInfo
            {...props.downloadCouponContext}
            isPreviewButtonAvailable={props.isPreviewButtonAvailable}
            isWebtoonOrWebnovel={isWebtoonOrWebnovel}
            readSerialText={props.readSerialText}
            waitForFree={book.serial?.waitForFree}
            onPressPreview={props.onPressPreview}
            onPressReadSerial={props.onPressReadSerial}
            onPressWaitForFree={props.onPressWaitForFree}
          />
          <EmptyBlock height={book.layout === ContentsLayoutStyle.EBook ? 32 : 26} />
        </ThemedView>
      ) : (
        <ThemedView themeColor={VizeDezoz.bgBase}>
          <ContentsHomeInfoSkeleton />
        </ThemedView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { marginBottom: HAIRLINE, paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING, paddingTop: HAIRLINE },
  notices: { marginTop: 6 },
});
