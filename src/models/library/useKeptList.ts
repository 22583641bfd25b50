import { useState } from 'react';
import { useQuerySelector } from '#/store/useQuerySelector';

/** What was shown last, while there is nothing newer: another list loads, or could not be loaded. Another user sees none of it. */
export function useKeptList<List>(list: List | undefined): List | undefined {
  const userIdx = useQuerySelector('Account', ({ user }) => user?.idx)[0];
  const [kept, setKept] = useState({ list, userIdx });
  if (list && (kept.list !== list || kept.userIdx !== userIdx)) setKept({ list, userIdx });
  return list ?? (kept.userIdx === userIdx ? kept.list : undefined);
}
