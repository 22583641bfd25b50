/*
 * Draws one section of the notification list: a caption, and below it a row with a switch for each
 * kind. The rows keep no state of their own. A press hands the item and its section's id to the
 * parent's callback, and the switch moves once new groups come down as props. A row also looks at
 * the item it hangs under, because a parent that is off locks its children.
 */
import { StyleSheet, View } from 'react-native';
import { MenuType } from '#/models/settings/settings-menu';
import { Images } from '#/ui/images';
import { HAIRLINE } from '#/ui/layout/hairline';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { LandscapeSafeView } from '#/ui/screen/SafeViews';
import { SettingIcon } from '#/ui/settings-menu/SettingIcon';
import { VizeDezoz } from '#/ui/theme/colours';
import type { NotificationGroup, NotificationKind } from './opt-out-groups';
import type { PressedNotification } from './useEventNotificationSettings';

interface GroupProps {
  group: NotificationGroup;
  /**
   * Receives the item as it was when pressed, so `isEnabled` in it is the old value and not the
   * wanted one.
   */
  onPressNotificationSettingItem: (pressed: PressedNotification) => void;
}

export function EventNotificationGroup({ group, onPressNotificationSettingItem }: GroupProps) {
  // This `parentId` is the section's id. An item's own `parentId` may instead name another item,
  // which is why the rows below get both the section's id and a `subParent`. An item directly
  // below the section normally finds no match in the list, so it gets no indent and is never
  // locked.
  const { notificationGroupList, notificationGroupTitle, parentId } = group;
  return (
    <View style={styles.group}>
      <ThemedText accessibilityRole="header" themeColor={VizeDezoz.fillTertiary} style={styles.caption}>
        {notificationGroupTitle}
      </ThemedText>
      <ThemedView themeColor={VizeDezoz.bgBase}>
        {notificationGroupList.map(item => (
          <EventNotificationItem
            key={item.id}
            item={item}
            parentId={parentId}
            subParent={notificationGroupList.find(({ id }) => id === item.parentId)}
            onPressItem={onPressNotificationSettingItem}
          />
        ))}
        <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey300} />
      </ThemedView>
    </View>
  );
}

interface ItemProps {
  item: NotificationKind;
  parentId: NotificationGroup['parentId'];
  /** Parent notification. If it is off, this one is off too. */
  subParent?: NotificationKind;
  onPressItem: GroupProps['onPressNotificationSettingItem'];
}

function EventNotificationItem({ item, parentId, subParent, onPressItem }: ItemProps) {
  // Looks one level up only. With 12 below 11 and 13 below 12, switching 11 off also stores 12 as
  // off, and 13 is then locked by 12 although its own stored value may still be on. An absent
  // parent gives `undefined`, which is not `false`, so the row stays usable.
  const isDisabled = subParent?.isEnabled === false;
  // The stored value of a locked item is hidden, not changed: it shows again when the parent is
  // back on.
  const isOn = item.isEnabled && !isDisabled;
  const themeColor = isDisabled ? VizeDezoz.grey500 : VizeDezoz.fillPrimary;
  return (
    <LandscapeSafeView themeColor={VizeDezoz.bgBase}>
      <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey300} />
      <Pressable
        accessibilityLabel={item.name}
        accessibilityRole="switch"
        aria-checked={isOn}
        disabled={isDisabled}
        onPress={() => onPressItem({ notificationEvent: item, parentId })}
        style={styles.line}
      >
        {subParent && <ThemedImage asset={Images.iconDepth} themeColor={themeColor} style={styles.depth} />}
        <ThemedText themeColor={themeColor} style={styles.name}>
          {item.name}
        </ThemedText>
        {/* The line takes the press: a touched switch would move at once, and back until the store has answered. */}
        <View aria-hidden style={[styles.untouchable, isDisabled && styles.faded]}>
          <SettingIcon type={MenuType.Toggle} value={isOn} disabled={isDisabled} />
        </View>
      </Pressable>
    </LandscapeSafeView>
  );
}

const styles = StyleSheet.create({
  caption: { fontSize: 13, lineHeight: 16, marginBottom: 8, marginHorizontal: 16 },
  depth: { marginRight: 4 },
  faded: { opacity: 0.5 },
  group: { marginBottom: 36 },
  line: { alignItems: 'center', flexDirection: 'row', minHeight: 43, paddingHorizontal: 16, paddingVertical: 3 },
  name: { flex: 1, fontSize: 15, lineHeight: 18 },
  untouchable: { pointerEvents: 'none' },
});
