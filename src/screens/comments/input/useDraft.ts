import { NavigationRouteContext } from '@react-navigation/native';
import { use, useState } from 'react';
import { useUserIdx } from '#/models/account/useUserIdx';

let drafts: Record<string, string> = {};

/** What is being written on the screen around the caller. An error page may take the caller's place meanwhile. */
export function useDraft() {
  const route = use(NavigationRouteContext);
  // An open screen may turn to another comment, and the phone to another user.
  const place = JSON.stringify([useUserIdx(), route?.key, route?.params]);
  const [known, setKnown] = useState(drafts);
  const write = (text: string) => {
    drafts = { ...drafts, [place]: text };
    setKnown(drafts);
  };
  return [known[place] ?? '', write] as const;
}
