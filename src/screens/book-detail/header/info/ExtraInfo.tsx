/*
 * Lays out the row of actions under the book's details. The kind of book selects the first button,
 * then come the coupons, and a serial with free tickets ends the row with their progress.
 */
import { StyleSheet, View } from 'react-native';
import type { WaitForFree } from '#/models/book/magic-book';
import type { BookPageProps } from '../../page-props';
import { CouponInfo } from './CouponInfo';
import { PillButton } from './PillButton';
import { WaitForFreeInfo } from './WaitForFreeInfo';

/**
 * The coupon fields are spread into the props, so the parent passes `hasBenefit`, `couponCount`
 * and the others one by one, not as one object.
 */
type CouponContext = BookPageProps['downloadCouponContext'];

interface Props extends CouponContext, Pick<BookPageProps, 'onPressPreview' | 'onPressReadSerial' | 'onPressWaitForFree'> {
  isPreviewButtonAvailable: boolean;
  isWebtoonOrWebnovel: boolean;
  readSerialText: string;
  waitForFree?: WaitForFree | null;
}

const PreviewButton = ({ onPress }: { onPress(): void }) => <PillButton text="미리보기" onPress={onPress} />;

/** Buttons to read or preview the book, and for its coupons and free tickets. */
export function ExtraInfo({ hasBenefit, isPreviewButtonAvailable, isWebtoonOrWebnovel, waitForFree, ...props }: Props) {
  // Decides the margin only, so that an empty row takes no space. `waitForFree` needn't be tested,
  // since its part also requires `isWebtoonOrWebnovel`. A serial shows the read button even if a
  // preview is available, and coupons alone are enough for the margin of 26.
  const hasButton = isPreviewButtonAvailable || isWebtoonOrWebnovel || hasBenefit;
  return (
    <View testID="extraInfo" style={[styles.row, { marginTop: hasButton ? 26 : 0 }]}>
      {isWebtoonOrWebnovel ? (
        <PillButton isFilled text={props.readSerialText} onPress={props.onPressReadSerial} />
      ) : (
        isPreviewButtonAvailable && <PreviewButton onPress={props.onPressPreview} />
      )}
      {hasBenefit && (
        <CouponInfo couponCount={props.couponCount} isAllDownloaded={props.isAllDownloaded} onPress={props.onPressDownloadCoupon} />
      )}
      {isWebtoonOrWebnovel && waitForFree ? (
        <WaitForFreeInfo
          progress={waitForFree.progress}
          remainingTimeText={waitForFree.remainingTimeText}
          onPress={props.onPressWaitForFree}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
