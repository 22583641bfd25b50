import type { OptOutEntry } from '#/api/notification-opt-outs';

type Id = OptOutEntry['id'];

export interface NotificationKind {
  id: Id;
  name: string;
  parentId: Id;
  /** Whether the user gets these notifications. */
  isEnabled: boolean;
}

export interface NotificationGroup {
  /** Of the section. */
  parentId: Id;
  notificationGroupTitle: string;
  notificationGroupList: NotificationKind[];
}

/** The store's list by its sections. An entry goes below a section, or an item of the latest section, that came before it. */
export function groupOptOuts(entries: readonly OptOutEntry[]): NotificationGroup[] {
  const groups = new Map<Id, NotificationGroup>();
  let current: NotificationGroup | undefined;
  for (const { id, isEnabled, isSection, name, parentId } of entries) {
    if (isSection) {
      current = { parentId: id, notificationGroupTitle: name, notificationGroupList: [] };
      // A section that comes again also takes its new place.
      groups.delete(id);
      groups.set(id, current);
    } else if (parentId != null) {
      const isBelowItem = current?.notificationGroupList.some(item => item.id === parentId);
      const group = groups.get(parentId) ?? (isBelowItem ? current : undefined);
      group?.notificationGroupList.push({ id, name, parentId, isEnabled: !isEnabled });
    }
  }
  return [...groups.values()];
}

/** A kind of notification turned on or off, and with it the kinds right below it. */
export const withNotification = (groups: readonly NotificationGroup[], groupId: Id, id: Id, isEnabled: boolean): NotificationGroup[] =>
  groups.map(group =>
    group.parentId === groupId
      ? {
          ...group,
          notificationGroupList: group.notificationGroupList.map(item =>
            item.id === id || item.parentId === id ? { ...item, isEnabled } : item,
          ),
        }
      : group,
  );
