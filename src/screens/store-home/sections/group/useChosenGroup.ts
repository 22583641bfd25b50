import { useState } from 'react';
import type { SectionGroup } from '#/api/store-home-views';
import { GroupSectionType, type GroupSection } from '#/models/store-home/sections';
import { useSlice } from '#/store/useQuerySelector';

/**
 * Keeps the group that a section shows: at first the server's, or the keyword last chosen in the view. `undefined` if
 * there are no groups.
 */
export function useChosenGroup({ currentActiveGroup, groups, type }: GroupSection, viewId: number) {
  const lastKeywords = useSlice('LastActiveKeywordGroupMap');
  const find = (wanted?: SectionGroup) => groups.find(({ groupUnit }) => groupUnit.id === wanted?.groupUnit.id);
  const [chosen, setChosen] = useState(
    () => (type === GroupSectionType.Keyword ? find(lastKeywords.read()[viewId]) : undefined) ?? currentActiveGroup,
  );

  const choose = (group: SectionGroup) => {
    setChosen(group);
    if (type === GroupSectionType.Keyword) lastKeywords.write(known => ({ ...known, [viewId]: group }));
  };
  // The chosen group may be missing after the page was reloaded.
  return { choose, group: find(chosen) ? chosen : currentActiveGroup };
}
