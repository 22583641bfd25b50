import { useState } from 'react';
import type { SectionGroup } from '#/api/store-home-views';
import { GroupSectionType, type GroupSection } from '#/models/store-home/sections';
import { useSlice } from '#/store/useQuerySelector';

/** Keeps a section's chosen group: at first the server's, or the keyword last chosen in the view. `undefined` without groups. */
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
  // A reloaded page may lack the chosen group.
  return { choose, group: find(chosen) ? chosen : currentActiveGroup };
}
