import { NavigationRouteContext } from '@react-navigation/native';
import { use, useState } from 'react';
import { useUserIdx } from '#/models/account/useUserIdx';
import { useRefusedText } from '../state/refused-texts';

let drafts: Record<string, string | undefined> = {};

/**
 * The draft on the caller's screen, which survives an error page in place of the input. It starts as the last text that
 * the store refused there, if the user can write.
 */
export function useDraft(canWrite: boolean) {
  const route = use(NavigationRouteContext);
  const userIdx = useUserIdx();
  // An open screen may switch to another comment, and the app to another user.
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
