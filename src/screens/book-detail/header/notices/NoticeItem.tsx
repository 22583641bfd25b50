/*
 * Lists the book's announcements beside one icon. Folded, it shows the first title alone; open, it
 * shows all of them with their messages as HTML.
 */
import { StyleSheet, View } from 'react-native';
import { HtmlText } from '#/ui/html/HtmlText';
import { Images } from '#/ui/images';
import { VizeDezoz } from '#/ui/theme/colours';
import type { NoticeContext } from '../../page-props';
import { BaseNoticeItem } from './BaseNoticeItem';
import { NoticeRow } from './NoticeRow';

type Props = Pick<NoticeContext, 'contentsNotice' | 'isNeedFoldNotice' | 'isOpenedNotice' | 'onPressNotice' | 'onPressToggle'>;

/** The book's announcements, with their messages. */
export function NoticeItem({ contentsNotice: { notices }, isNeedFoldNotice, isOpenedNotice, onPressNotice, onPressToggle }: Props) {
  return (
    <NoticeRow icon={Images.iconNoticeNormal}>
      {(isOpenedNotice ? notices : notices.slice(0, 1)).map(({ message, title }, index) => (
        <BaseNoticeItem
          key={index}
          index={index}
          isOpened={isOpenedNotice}
          itemStyle={[index > 0 && styles.next, isOpenedNotice && (notices.length === 1 || index < notices.length - 1) && styles.opened]}
          title={title}
          onPress={onPressNotice(!isOpenedNotice)}
          renderBody={() =>
            message ? (
              <View style={styles.message}>
                <HtmlText html={message} themeColor={VizeDezoz.fillTertiary} style={styles.text} />
              </View>
            ) : null
          }
          setToggle={isNeedFoldNotice ? onPressToggle('notice') : undefined}
        />
      ))}
    </NoticeRow>
  );
}

const styles = StyleSheet.create({
  next: { marginTop: 14 },
  opened: { marginBottom: 6 },
  message: { marginTop: 4, paddingRight: 36 },
  text: { fontSize: 13, lineHeight: 20 },
});
