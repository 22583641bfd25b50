import { useEffect, useReducer, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import type { InstantBook } from '#/api/search';
import { useWindowInfo } from '#/context/WindowInfo';
import { useBackKey } from '#/hooks/useBackKey';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { useUserIdx } from '#/models/account/useUserIdx';
import { followScreen, followUser } from '#/store/late-answers';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { useNetworkConnected } from '#/ui/network-error/useNetworkConnected';
import { useKeyboardHidden } from '#/ui/screen/useKeyboardHidden';
import type { AdultExclude } from './adult-exclude';
import { useHistory } from './recent-keywords/useHistory';
import { LANDING, reduceSearch } from './search-state';
import { getSearchUrl } from './search-url';

interface Options {
  adultExclude: AdultExclude;
  isFocused: boolean;
  screenName: string;
}

export function useSearch({ adultExclude, isFocused, screenName }: Options) {
  const input = useRef<TextInput>(null);
  const [state, dispatch] = useReducer(reduceSearch, LANDING);
  const [isServiceError, setIsServiceError] = useState(false);
  const { isNetworkConnected, retryNetworkCheck } = useNetworkConnected();
  const { isCompactLayout } = useWindowInfo();
  const { history, pushHistory, removeHistory, removeHistoryAll } = useHistory();
  const openBook = useOpenBookContentsHome();
  const once = useOnceAtATime();
  const { keyword, url } = state;
  const isOnline = isNetworkConnected && !isServiceError;

  const checkNetwork = async (): Promise<boolean> => {
    const isConnected = await retryNetworkCheck();
    setIsServiceError(!isConnected);
    return isConnected;
  };

  /** Resumes typing after a network error, if the search field has the focus. */
  const recover = (isConnected: boolean) => {
    setIsServiceError(!isConnected);
    if (isConnected && input.current?.isFocused()) dispatch({ type: 'focus', isOnline: true });
  };

  const show = (searched: string) => {
    input.current?.blur();
    dispatch({ type: 'show', keyword: searched, url: getSearchUrl({ adultExclude, isCompactLayout, keyword: searched }) });
  };

  /**
   * Runs a press after a network check, unless the user or screen changes meanwhile. Further presses during the check
   * are ignored.
   */
  const whenOnline = (act: () => void) =>
    once('press', async () => {
      const isSameUser = followUser();
      const isSameScreen = followScreen();
      if ((await checkNetwork()) && isSameUser() && isSameScreen()) act();
    });

  const search = (report: () => void) =>
    whenOnline(() => {
      if (!keyword) return dispatch({ type: 'leave' });
      report();
      pushHistory(keyword);
      show(keyword);
    });

  const pressRecentKeyword = (recent: string) =>
    whenOnline(() => {
      Analytics.logEvent(screenName, 'select', 'recent_item', { keyword: recent });
      show(recent);
    });

  const removeAllHistory = () => {
    Analytics.logEvent(screenName, 'select', 'reset_recent_list');
    removeHistoryAll();
  };

  const leave = () => {
    input.current?.blur();
    dispatch({ type: 'leave' });
  };

  // A search is cleared when its user signs out. A guest who signs in keeps the results.
  const userIdx = useUserIdx();
  useEffect(() => {
    if (userIdx !== undefined) return () => dispatch({ type: 'leave' });
  }, [userIdx]);

  const rest = () => {
    input.current?.blur();
    dispatch({ type: 'rest' });
  };
  const keepWriting = useKeyboardHidden(rest);

  useBackKey(() => {
    if (!isFocused || !url) return false;
    leave();
    return true;
  }, `${isFocused} ${url}`);

  return {
    ...state,
    history,
    input,
    isServiceError,
    checkNetwork,
    leave,
    pressRecentKeyword,
    recover,
    removeAllHistory,
    removeHistory,
    rest,
    type: (text: string) => dispatch({ type: 'type', keyword: text }),
    focus() {
      keepWriting();
      dispatch({ type: 'focus', isOnline });
    },
    clear() {
      Analytics.logEvent(screenName, 'select', 'reset_keyword');
      input.current?.focus();
      dispatch({ type: 'clear', isOnline });
    },
    cancel() {
      Analytics.logEvent(screenName, 'select', 'cancel');
      leave();
    },
    submit: () => search(() => Analytics.logSearch(keyword)),
    pressShortcut: () => search(() => Analytics.logEvent(screenName, 'select', 'result_shortcut', { keyword })),
    pressBook: ({ authorsInfo, bId, isAdultOnly, title }: InstantBook, index: number) =>
      whenOnline(() => {
        input.current?.blur();
        dispatch({ type: 'openBook' });
        const authorNames = authorsInfo.map(({ name }) => name);
        const item = { authorNames, isAdultOnly, itemId: bId, itemIndex: index, itemName: title, keyword };
        Analytics.logEvent(screenName, 'select', 'instant_item', item);
        openBook({ from: screenName, id: bId, target: 'instant_item' });
      }),
  };
}
