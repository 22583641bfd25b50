/*
 * Lists the book's events beside one icon, or just the first of them while the list is folded.
 */
import { StyleSheet } from 'react-native';
import { Images } from '#/ui/images';
import type { NoticeContext } from '../../page-props';
import { BaseNoticeItem } from './BaseNoticeItem';
import { NoticeRow } from './NoticeRow';

type Props = Pick<NoticeContext, 'contentsNotice' | 'isNeedFoldEvent' | 'isOpenedEvent' | 'onPressEvent' | 'onPressToggle'>;

/** The events that the book takes part in. */
export function EventNoticeItem({ contentsNotice: { events }, isNeedFoldEvent, isOpenedEvent, onPressEvent, onPressToggle }: Props) {
  return (
    <NoticeRow icon={Images.iconNoticeEvent}>
      {(isOpenedEvent ? events : events.slice(0, 1)).map(({ link, title }, index) => (
        <BaseNoticeItem
          key={index}
          index={index}
          isOpened={isOpenedEvent}
          itemStyle={index > 0 && styles.next}
          title={title}
          onPress={onPressEvent(title, link)}
          setToggle={isNeedFoldEvent ? onPressToggle('event') : undefined}
        />
      ))}
    </NoticeRow>
  );
}

const styles = StyleSheet.create({
  next: { marginTop: 10 },
});
