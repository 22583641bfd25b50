/*
 * Checks the selection functions against a plain set of ticked ids, and against the books that the
 * removal variables built from a selection would delete.
 */
import { expect, test } from 'vitest';
import { getRemoveLibraryBooksVariables, type LibrarySelection } from '#/models/library/library-tabs';
import { countSelected, isSelected, NOTHING_SELECTED, toggleAll, toggleItem } from './edit-selection';

const IDS = ['1', '2', '3', '4'];

/** Returns the ids that the server would delete. */
function deleted(selection: LibrarySelection): string[] {
  const { bookIds, option } = getRemoveLibraryBooksVariables(selection, []);
  if (option === 'ALL') return IDS;
  // With `INCLUDE` the ids in `bookIds` are deleted. Otherwise the comparison flips, and the ids
  // missing from `bookIds` are deleted.
  return IDS.filter(id => bookIds.includes(id) === (option === 'INCLUDE'));
}

test('counts and deletes exactly the ticked books after any order of presses', () => {
  // The fixed seed repeats the same presses in each run, so a failure can be reproduced.
  let seed = 7;
  const random = (below: number) => (seed = (seed * 48_271) % 2_147_483_647) % below;
  let selection = NOTHING_SELECTED;
  let ticked = new Set<string>();
  for (let step = 0; step < 2000; step += 1) {
    // The draw is 0 to 4. Index 4 lies past the last id and gives `undefined`, which stands for a
    // press on "select all".
    const id = IDS[random(IDS.length + 1)];
    if (id) {
      selection = toggleItem(selection, id, IDS.length);
      // Flips `id` alone: for another item `other === id` is false, so its state stays.
      ticked = new Set(IDS.filter(other => ticked.has(other) !== (other === id)));
    } else {
      selection = toggleAll(selection, IDS.length);
      ticked = new Set(ticked.size === IDS.length ? [] : IDS);
    }
    const expected = IDS.filter(other => ticked.has(other));
    expect(IDS.filter(other => isSelected(selection, other))).toEqual(expected);
    expect(countSelected(selection, IDS.length)).toBe(expected.length);
    if (expected.length > 0) expect(deleted(selection)).toEqual(expected);
  }
});

test('ticking every listed book deletes no unlisted one', () => {
  const listed = IDS.slice(0, -1);
  // The count is 3 while `IDS` holds 4. If the third tick turned into "select all", `4` would be
  // deleted as well.
  const selection = listed.reduce((ticked, id) => toggleItem(ticked, id, listed.length), NOTHING_SELECTED);
  expect(deleted(selection)).toEqual(listed);
});
