import { useState } from 'react';
import { useUserIdx } from '#/models/account/useUserIdx';

/** What was shown last, while there is nothing newer: another list loads, or could not be loaded. Another user sees none of it. */
export function useKeptList<List>(list: List | undefined): List | undefined {
  const userIdx = useUserIdx();
  const [kept, setKept] = useState({ list, userIdx });
  if (list && (kept.list !== list || kept.userIdx !== userIdx)) setKept({ list, userIdx });
  return list ?? (kept.userIdx === userIdx ? kept.list : undefined);
}
