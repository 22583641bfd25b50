/*
 * Checks how the store's flat list becomes sections, and how switching one kind affects its
 * neighbours. Entries are built with short helpers and the resulting groups are printed as
 * strings, so that order, membership and on/off state are compared at once.
 */
import { expect, test } from 'vitest';
import type { OptOutEntry } from '#/api/notification-opt-outs';
import { groupOptOuts, type NotificationGroup, withNotification } from './opt-out-groups';

const section = (id: number): OptOutEntry => ({ id, name: `s${id}`, isSection: true });
/**
 * In an entry `isEnabled` means that the opt-out is active, the reverse of its meaning in a
 * group's item. `type(12, 1, true)` is therefore printed as `-12`.
 */
const type = (id: number, parentId?: number, isOptedOut = false): OptOutEntry => ({ id, name: `t${id}`, parentId, isEnabled: isOptedOut });

/** Lists each group's id and its items. "-" marks notifications that are off. */
const show = (groups: NotificationGroup[]) =>
  groups.map(
    ({ notificationGroupList, parentId }) =>
      `${parentId}: ${notificationGroupList.map(({ id, isEnabled }) => `${isEnabled ? '' : '-'}${id}`).join(' ')}`,
  );

/**
 * Most rows turn on the order of entries: a parent has to come first, and an item can serve as
 * parent only while its section is the latest one.
 */
const CASES: [what: string, entries: OptOutEntry[], groups: string[]][] = [
  ['an opt-out is a notification that is off', [section(1), type(11, 1), type(12, 1, true)], ['1: 11 -12']],
  ['a type below another type belongs to the same section', [section(1), type(11, 1), type(12, 11), type(13, 12)], ['1: 11 12 13']],
  ['sections keep the order of the response, not that of their ids', [section(2), section(1), type(11, 1)], ['2: ', '1: 11']],
  ['a type listed after another section still joins its own', [section(1), section(2), type(11, 1)], ['1: 11', '2: ']],
  ['a type below a type of an earlier section is dropped', [section(1), type(11, 1), section(2), type(12, 11)], ['1: 11', '2: ']],
  ['a type listed before its parent is dropped', [section(1), type(12, 11), type(11, 1)], ['1: 11']],
  ['types before all sections, or without one, are dropped', [type(11), type(12, 1), section(1), type(13)], ['1: ']],
  ['a repeated section replaces the first one', [section(1), type(11, 1), section(2), section(1), type(12, 1)], ['2: ', '1: 12']],
];

test.each(CASES)('%s', (_, entries, groups) => expect(show(groupOptOuts(entries))).toEqual(groups));

// 13 hangs below 12, not 11, so it keeps its state in both calls. The second call starts from the
// same `groups` as the first, which works because `withNotification` returns new objects and
// leaves its input alone.
test('switching a notification also switches those directly below it', () => {
  const groups = groupOptOuts([section(1), type(11, 1), type(12, 11, true), type(13, 12, true), section(2), type(21, 2)]);
  expect(show(withNotification(groups, 1, 11, false))).toEqual(['1: -11 -12 -13', '2: 21']);
  expect(show(withNotification(groups, 1, 11, true))).toEqual(['1: 11 12 -13', '2: 21']);
});
