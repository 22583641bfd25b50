/** What the search tab shows: the landing page, the typing pages over it, or a page of results. */
export interface SearchState {
  keyword: string;
  isTyping: boolean;
  /** Of the page of results; it is kept, though not shown, while the reader types. */
  url: string;
}

export type SearchAction =
  | { type: 'type'; keyword: string }
  /** Offline there is nothing to type for. */
  | { type: 'focus'; isOnline: boolean }
  | { type: 'clear'; isOnline: boolean }
  /** The keyboard was put away. */
  | { type: 'rest' }
  | { type: 'show'; keyword: string; url: string }
  /** A book covers the tab. */
  | { type: 'openBook' }
  | { type: 'leave' };

export const LANDING: SearchState = { keyword: '', isTyping: false, url: '' };

export function reduceSearch(state: SearchState, action: SearchAction): SearchState {
  switch (action.type) {
    case 'type':
      return { ...state, keyword: action.keyword };
    case 'focus':
      return { ...state, isTyping: action.isOnline };
    case 'clear':
      return { ...state, keyword: '', isTyping: action.isOnline };
    case 'rest':
      return state.keyword ? state : LANDING;
    case 'show':
      return { keyword: action.keyword, isTyping: false, url: action.url };
    case 'openBook':
      return { ...state, isTyping: false };
    case 'leave':
      return LANDING;
  }
}
