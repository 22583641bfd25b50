/*
 * Builds the block of notes about a book under a hairline, or nothing when no note applies. The
 * flags in noticeContext and the presence of quvoOnlyInfo decide which rows appear, and the order
 * in the markup is their order on screen. Notices and events get the whole context, while the
 * other rows are a SingleNotice with an icon and a text.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ContentsHomeData } from '#/models/book/contents-home-data';
import { Images } from '#/ui/images';
import { HAIRLINE } from '#/ui/layout/hairline';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { VizeDezoz } from '#/ui/theme/colours';
import type { BookPageProps } from '../../page-props';
import { EventNoticeItem } from './EventNoticeItem';
import { NoticeItem } from './NoticeItem';
import { SingleNotice } from './NoticeRow';

interface Props extends Pick<BookPageProps, 'noticeContext' | 'onPressDavavezizi' | 'onPressQuvoOnly'> {
  /**
   * Matters only to the text-to-speech row: exactly 'epub' gives "가능", and another format, null or
   * undefined gives "불가".
   */
  fileFormat?: string | null;
  quvoOnlyInfo: ContentsHomeData['quvoOnlyInfo'];
  style?: StyleProp<ViewStyle>;
}

/** Notes about the book, with a row for each kind. */
export function Notices({ fileFormat, noticeContext, onPressDavavezizi, onPressQuvoOnly, quvoOnlyInfo, style }: Props) {
  const { hasEvents, hasNotices, isDavavezizi, isTts } = noticeContext;
  // Without this check the line and an empty container would still be drawn. A new kind of row
  // needs its condition here too, or it stays hidden when it is the only one.
  if (!(hasEvents || hasNotices || isDavavezizi || isTts || quvoOnlyInfo)) return null;
  return (
    <>
      <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey300} style={styles.line} />
      <View testID="bookNotices" style={style}>
        {hasNotices && <NoticeItem {...noticeContext} />}
        {hasEvents && <EventNoticeItem {...noticeContext} />}
        {quvoOnlyInfo ? <SingleNotice icon={Images.iconNoticeQuvoOnly} text={quvoOnlyInfo.title} onPress={onPressQuvoOnly} /> : null}
        {isTts && <SingleNotice icon={Images.iconNoticeTts} text={`이 기기에서 듣기(TTS) ${fileFormat === 'epub' ? '가능' : '불가'}`} />}
        {isDavavezizi && (
          <SingleNotice
            icon={Images.iconNoticeDavavezizi}
            text="셀렉트로 보기"
            themeColor={VizeDezoz.fillSelectText}
            onPress={onPressDavavezizi}
          />
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  line: { marginTop: 14 },
});
