/*
 * Keeps the feature flags in one context, starting from built-in defaults that a stored list and
 * then the server's list are laid over. The provider reads storage once on mount and asks the
 * server through a query. A successful answer is merged into the state and written back to storage
 * for the next start. Once a server answer has been applied, isFetched stays true and a late
 * stored list is ignored.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { FlagKey, type FlagListAnswer, type FlagRecord, getFeatureFlagList } from '#/api/feature-flags';
import { QueryKey } from '#/store/QueryKey';
import { Storage } from '#/store/Storage';
import { useQuerySettled } from '#/store/useLazyQuery';
import { useQuerySelector } from '#/store/useQuerySelector';

const STORED_FLAGS = 'FEATURE_FLAG_LIST_ASYNC_STORAGE_KEY';

const defaultFlags = {
  [FlagKey.AppAutoChargeEnabled]: false as boolean,
  [FlagKey.AppSearchTypingPage]: 'A',
  [FlagKey.AppGenerateInviteUrlType]: 'af',
  [FlagKey.AppContentsHomePreview]: 'NONE',
  /** Whether the server has sent flags since the app started. */
  isFetched: false,
};

type FeatureFlagState = typeof defaultFlags;

const flagKeys = Object.values(FlagKey);

function applyFlags(state: FeatureFlagState, flags: FlagRecord[], isFromServer: boolean): FeatureFlagState {
  // A stored list may have any shape. Entries such as null, 7 or a flag without a value drop out
  // here, so the default stays in place for them.
  const known = flags.filter(flag => flagKeys.some(key => key === flag?.flagKey) && flag.flagValue != null);
  // Later spreads win, so a list that holds only app-search-typing-page with 'B' changes that flag
  // and keeps the others. isFetched comes last and never falls back to false.
  return {
    ...state,
    ...Object.fromEntries(known.map(({ flagKey, flagValue }) => [flagKey, flagValue])),
    isFetched: state.isFetched || isFromServer,
  };
}

const FeatureFlagContext = createContext(defaultFlags);

export const useFeatureFlagState = () => useContext(FeatureFlagContext);

/** Requests missing feature flags again, since the app may have started without a network. */
export function useAreFlagsFetched(): boolean {
  const client = useQueryClient();
  const { isFetched } = useFeatureFlagState();
  useEffect(() => {
    // The key must be built from the same flagKeys as the provider's query, or the exact match
    // finds nothing. With cancelRefetch off, a request under way is joined rather than restarted.
    if (!isFetched) void client.refetchQueries({ queryKey: QueryKey.FeatureFlagList(flagKeys), exact: true }, { cancelRefetch: false });
  }, [client, isFetched]);
  return isFetched;
}

function useFeatureFlagList(keys: readonly string[], onSettled: (answer?: FlagListAnswer) => void) {
  const queryKey = QueryKey.FeatureFlagList(keys);
  const query = useQuery({ queryKey, queryFn: context => getFeatureFlagList(context.queryKey[0].params.flagKeys) });
  useQuerySettled<FlagListAnswer>(queryKey, onSettled);
  return query;
}

export function FeatureFlagProvider({ children }: PropsWithChildren) {
  const [flags, setFlags] = useState(defaultFlags);
  const [user] = useQuerySelector('Account', account => account.user);

  const { refetch } = useFeatureFlagList(flagKeys, answer => {
    const list = answer?.data;
    // An unsuccessful answer, or one without a list, leaves both the flags and the stored copy as
    // they were.
    if (!answer?.success || !Array.isArray(list)) return;
    setFlags(current => applyFlags(current, list, true));
    void Storage.setItem(STORED_FLAGS, list);
  });

  useEffect(() => {
    void Storage.getItem<FlagRecord[]>(STORED_FLAGS).then(stored => {
      // Stored flags must not replace the server's, which may have arrived first.
      if (Array.isArray(stored)) setFlags(current => (current.isFetched ? current : applyFlags(current, stored, false)));
    });
  }, []);

  // This also runs on mount, where it joins the query's own first request instead of sending a
  // second one.
  useEffect(() => void refetch({ cancelRefetch: false }), [user, refetch]);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'background') void refetch({ cancelRefetch: false });
    });
    return () => subscription.remove();
  }, [refetch]);

  return <FeatureFlagContext value={flags}>{children}</FeatureFlagContext>;
}
