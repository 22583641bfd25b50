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
  /** Id of the section. */
  parentId: Id;
  notificationGroupTitle: string;
  notificationGroupList: NotificationKind[];
}

/** Groups the store's list by section. An entry needs its parent before it: a section, or an item of the latest section. */
export function groupOptOuts(entries: readonly OptOutEntry[]): NotificationGroup[] {
  const groups = new Map<Id, NotificationGroup>();
  let current: NotificationGroup | undefined;
  for (const { id, isEnabled, isSection, name, parentId } of entries) {
    if (isSection) {
      current = { parentId: id, notificationGroupTitle: name, notificationGroupList: [] };
      // A repeated section moves to its new place.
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

/** Switches a kind of notification, and the kinds directly below it. */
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
