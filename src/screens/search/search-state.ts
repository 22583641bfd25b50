/** State of the search tab, which shows the landing page, a typing page over it, or the results. */
export interface SearchState {
  keyword: string;
  isTyping: boolean;
  /** Address of the results page, kept while the user types. */
  url: string;
}

export type SearchAction =
  | { type: 'type'; keyword: string }
  /** The search field got the focus. Typing needs a connection. */
  | { type: 'focus'; isOnline: boolean }
  | { type: 'clear'; isOnline: boolean }
  /** The keyboard was put away. */
  | { type: 'rest' }
  | { type: 'show'; keyword: string; url: string }
  /** A book was opened over the search tab. */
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
