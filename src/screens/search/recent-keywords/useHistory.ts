/*
 * Keeps the list of recent keywords in React state and in storage. Every change is chained to a
 * promise of the latest list, then shown and written, so calls in quick succession don't lose each
 * other's work. Clearing the storage resets both the promise and the state.
 */
import { useEffect, useRef, useState } from 'react';
import { Storage } from '#/store/Storage';

const HISTORY_KEY = 'RECENT_SEARCH_IN_GENRE';
const MOST_KEYWORDS = 5;
type History = readonly string[];

const read = async (): Promise<History> => (await Storage.getItem<History>(HISTORY_KEY)) ?? [];
/**
 * Compares exactly, so case and spaces matter.
 */
const without = (history: History, keyword: string) => history.filter(entry => entry !== keyword);

/** The keywords that were searched last on this phone, the latest first. */
export function useHistory() {
  const [history, setHistory] = useState<History>([]);
  // Holds the outcome of the last change, even one that is not rendered yet; `history` may lag
  // behind it.
  const latest = useRef<Promise<History>>(undefined);

  useEffect(() => {
    latest.current = read();
    void latest.current.then(setHistory);
    return Storage.cleared.add(() => {
      latest.current = Promise.resolve([]);
      setHistory([]);
    });
  }, []);

  /** Changes run one after the other, so that each builds on the previous list. */
  const change = (edit: (history: History) => History) => {
    // The `read()` serves a change made before the effect has run. The ref is replaced at once,
    // without waiting, so the next call already chains to this one.
    const next = (latest.current ?? read()).then(edit);
    latest.current = next;
    void next.then(list => {
      setHistory(list);
      return Storage.setItem(HISTORY_KEY, list);
    });
  };

  return {
    history,
    // An equal keyword is taken out first, so a repeated search moves to the front and doesn't use
    // up a second place.
    pushHistory: (keyword: string) => change(known => [keyword, ...without(known, keyword)].slice(0, MOST_KEYWORDS)),
    removeHistory: (keyword: string) => change(known => without(known, keyword)),
    removeHistoryAll: () => change(() => []),
  };
}
