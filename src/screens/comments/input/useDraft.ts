import { NavigationRouteContext } from '@react-navigation/native';
import { use, useState } from 'react';
import { useUserIdx } from '#/models/account/useUserIdx';
import { useRefusedText } from '../state/refused-texts';

let drafts: Record<string, string | undefined> = {};

/**
 * What is being written on the screen around the caller, which an error page may replace meanwhile. It begins with what the
 * store refused there, if the user can write at all.
 */
export function useDraft(canWrite: boolean) {
  const route = use(NavigationRouteContext);
  const userIdx = useUserIdx();
  // An open screen may turn to another comment, and the phone to another user.
  const place = JSON.stringify([userIdx, route?.key, route?.params]);
  const [known, setKnown] = useState(drafts);
  const [refused, replaceRefused] = useRefusedText(userIdx, route?.params ?? {});
  const draft = known[place] ?? ((canWrite && refused) || '');
  const write = (text?: string) => {
    replaceRefused(draft, text ?? '');
    drafts = { ...drafts, [place]: text };
    setKnown(drafts);
  };
  return [draft, write] as const;
}
