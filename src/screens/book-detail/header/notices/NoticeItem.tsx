import { StyleSheet } from 'react-native';
import { HTMLParser } from '#/ui/html/HTMLParser';
import { Images } from '#/ui/images';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import type { NoticeContext } from '../../page-props';
import { BaseNoticeItem } from './BaseNoticeItem';
import { NoticeRow } from './NoticeRow';

type Props = Pick<NoticeContext, 'contentsNotice' | 'isNeedFoldNotice' | 'isOpenedNotice' | 'onPressNotice' | 'onPressToggle'>;

/** The book's announcements: the first one's title, or all with their messages. */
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
              <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.message}>
                {HTMLParser.parseBoldTag(message)}
              </ThemedText>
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
  message: { marginTop: 4, paddingRight: 36, fontSize: 13, lineHeight: 20 },
});
